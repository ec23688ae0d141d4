import { useRef, useState } from "preact/hooks";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { usePageContext } from "#platform/page_context";
import { UKButton } from "../button";
import { UKDialogRoute } from "../dialog_route";
import { useSingleAction } from "../single_action";
import { hideKeyboard, TextField } from "../text_field";
import css from "./input_alert_view.module.css";
import { CloseGlyph } from "./sheet_frame";

export interface Question {
  title: string;
  /** What is asked for; it ends the hint. */
  subject: string;
  maxLength: number;
  /** Whether the text may be taken; it tells the user when not. */
  check: (text: string, page: PageContext) => Promise<boolean>;
}

/** Asks for one short text. Gives it once it has passed the check, nothing when the user leaves. */
export function showInputAlert(question: Question, page: PageContext): Promise<string | undefined> {
  return UKDialogRoute.show<string>((layer) => <InputAlertView {...question} layer={layer} />, page, {
    background: "rgb(0 0 0 / 54%)",
  });
}

function InputAlertView({ title, subject, maxLength, check, layer }: Question & { layer: Layer<string> }) {
  const page = usePageContext();
  const [text, setText] = useState("");
  const latestText = useRef("");
  const change = (newText: string) => {
    latestText.current = newText;
    setText(newText);
  };
  const { run: save, isRunning: isChecking } = useSingleAction(async () => {
    hideKeyboard(); // what an input method still composes is part of the text, and may make it too long
    const { current } = latestText;
    if (current && (await check(current, page))) layer.close(current);
  });
  return (
    <section class={css.card} onClick={(event) => event.stopPropagation()}>
      <h2 class={css.title}>{title}</h2>
      <CloseGlyph class={css.close} />
      <label class={css.box}>
        <TextField
          value={text}
          onChange={change}
          maxLength={maxLength}
          placeholder={`请输入最多${maxLength}个字的${subject}`}
          autoFocus
          readOnly={isChecking}
        />
      </label>
      <UKButton class={css.save} title="保存" isEnabled={text !== ""} onTap={save} />
    </section>
  );
}

import { useReducer } from "preact/hooks";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { TagView } from "#kit/form/tag_view";
import { CustomIcon } from "#kit/icon";
import { CustomizePicker } from "#kit/picker/customize_picker";
import { px } from "#kit/screen_util";
import { useSingleAction } from "#kit/single_action";
import { TextField } from "#kit/text_field";
import { UKToast } from "#kit/toast";
import { usePageContext } from "#platform/page_context";
import css from "./apply_helper_widget.module.css";
import { answerOf, type ResumeItem } from "./helper_items";

const longestName = 8;

/** One field of the resume. What identifies the user, and is known, can be changed only in the resume itself. */
export function HelperResumeContentView({ item }: { item: ResumeItem }) {
  const { kind, option } = item;
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  const page = usePageContext();
  const isLocked = kind !== "choice" && answerOf(item) !== null;
  const enter = (text: string) => {
    option.locationValue = text;
    redraw();
  };
  const choose = (index: number) => {
    const chosen = item.tags[index];
    if (!chosen) return;
    if (chosen.selected) return UKToast.show("个人资料无法取消选择至少选择一项", page);
    for (const tag of item.tags) tag.selected = tag === chosen;
    if (kind === "choice") option.value = chosen.answerId;
    else option.locationValue = chosen.answerId;
    redraw();
  };
  return (
    <section class={css.item} data-columns={item.tags.length > 2 ? 3 : 2}>
      <h3>{option.title}</h3>
      {isLocked ? (
        <LockedField item={item} />
      ) : kind === "text" ? (
        <label class={css.box}>
          <TextField
            value={option.locationValue ?? ""}
            onChange={enter}
            maxLength={longestName}
            placeholder={option.desc ?? ""}
            label={option.title ?? ""}
          />
        </label>
      ) : kind === "date" ? (
        <Birthday item={item} onChosen={enter} />
      ) : (
        <TagView tags={item.tags} onTap={choose} class={css.tags} chipClass={css.chip} />
      )}
    </section>
  );
}

function LockedField({ item: { kind, option, tags } }: { item: ResumeItem }) {
  const page = usePageContext();
  const explain = () => UKToast.show("请前往个人简历修改", page);
  if (kind === "sex") {
    return (
      <button type="button" class={css.lockedChoice} onClick={explain}>
        {tags.map(({ title, selected }) => (
          <span key={title} data-chosen={selected || undefined}>
            {title}
          </span>
        ))}
      </button>
    );
  }
  return (
    <button type="button" class={`${css.box} ${css.locked}`} onClick={explain}>
      {option.value}
    </button>
  );
}

function Birthday({ item: { option }, onChosen }: { item: ResumeItem; onChosen: (birthday: string) => void }) {
  const page = usePageContext();
  const { run: choose } = useSingleAction(async () => {
    const date = await CustomizePicker.showMonthPicker(page, new Date(1990, 0, 1));
    if (date) onChosen(date.join("-"));
  });
  return (
    <button type="button" class={css.box} data-empty={!option.locationValue || undefined} onClick={choose}>
      <span>{option.locationValue || option.desc}</span>
      <CustomIcon glyph={arrowGlyph} size={px(16)} color="var(--text-secondary)" />
    </button>
  );
}

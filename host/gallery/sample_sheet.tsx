/*
 * Opens a bottom sheet with a given number of text fields and a button that saves. The button
 * hands saveAll to `finish`, and saveAll gives true only if saveAndTell reports "saved". The
 * fields keep their texts to themselves, so `save` gets no arguments.
 */
import type { ComponentProps } from "preact";
import { useState } from "preact/hooks";
import { DialogUtil } from "#kit/dialog_util";
import { BoxedTextField, FieldRow } from "#kit/form/field_row";
import { FinishedButton } from "#kit/form/finished_button";
import { saveAndTell } from "#kit/form/save_and_tell";
import { SheetFrame } from "#kit/form/sheet_frame";
import { useFinish } from "#kit/form/use_finish";
import { type PageContext, usePageContext } from "#platform/page_context";

/**
 * These two are left out because SampleField sets them from its own state, and the options spread
 * after them would override them.
 */
type FieldProps = Omit<ComponentProps<typeof BoxedTextField>, "value" | "onChange">;

/** A field that begins with a text and keeps what is typed. */
export function SampleField({ text = "", ...options }: FieldProps & { text?: string }) {
  const [value, setValue] = useState(text);
  // The options come last, so a caller's placeholder or maxLength replaces the one given here.
  return <BoxedTextField value={value} onChange={setValue} placeholder="请输入" maxLength={60} {...options} />;
}

interface Props {
  save: () => Promise<unknown>;
  rowCount?: number;
}

/** A sheet that stays open until it is saved; closed earlier, it keeps what was typed meanwhile. */
export function showSampleSheet(props: Props, page: PageContext): Promise<unknown> {
  return DialogUtil.showBottomDialog(() => <SampleSheet {...props} />, page, { form: "sample" });
}

function SampleSheet({ save, rowCount = 1 }: Props) {
  const page = usePageContext();
  const finish = useFinish();
  const saveAll = async () => (await saveAndTell(save, page)) === "saved";
  return (
    <SheetFrame
      title="工作经历"
      subtitle="真实的经历更受雇主信任"
      footer={<FinishedButton text="保存" onTap={() => finish(saveAll)} />}
    >
      {Array.from({ length: rowCount }, (_, row) => (
        <FieldRow key={row} label={`经历 ${row + 1}`}>
          <SampleField />
        </FieldRow>
      ))}
    </SheetFrame>
  );
}

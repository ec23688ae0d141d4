import { useEffect, useRef } from "preact/hooks";
import removeGlyph from "#images/iconfont/58894_close_circle.svg?raw";
import { BoxedTextField, ChoiceBox, FieldRow } from "#kit/form/field_row";
import { CustomIcon } from "#kit/icon";
import { parseTimeSlot } from "#kit/picker/time_slot";
import { showTimeSlotPicker } from "#kit/picker/time_slot_picker";
import { px } from "#kit/screen_util";
import { UKKeyboardActions } from "#kit/uk_keyboard_actions";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import type { PartJobEntry } from "./part_job_entry";
import type { PartJobExpNotifier } from "./part_job_exp_notifier";
import css from "./practice_fields.module.css";

interface Props {
  entry: PartJobEntry;
  /** Counts the new entries from 1. */
  number: number;
  notifier: PartJobExpNotifier;
}

/** Company, time and description of one job. */
export function PracticeFields({ entry, number, notifier }: Props) {
  const page = usePageContext();
  useNotifier(entry);
  const { enterpriseName, practiceDesc } = entry.practice;
  const chooseTime = async () => {
    const time = await showTimeSlotPicker("兼职时间", parseTimeSlot(entry.timeText), page);
    if (time) entry.setPartJobTime(time);
  };
  const section = useRef<HTMLElement>(null);
  useEffect(() => {
    if (number > 1) section.current?.scrollIntoView({ block: "nearest", behavior: "smooth" });
  }, []);
  return (
    <section ref={section}>
      {!notifier.edited && (
        <header class={css.header}>
          <h3>经历{number}</h3>
          {number > 1 && (
            <button type="button" onClick={() => notifier.deleteExp(entry)} aria-label={`删除经历${number}`}>
              <CustomIcon glyph={removeGlyph} size={px(18)} color="var(--text-hint)" />
            </button>
          )}
        </header>
      )}
      <FieldRow label="公司名称">
        <BoxedTextField
          value={enterpriseName ?? ""}
          onChange={(text) => entry.change({ enterpriseName: text })}
          maxLength={20}
          placeholder="请输入"
          label="公司名称"
        />
      </FieldRow>
      <FieldRow label="工作时间">
        <ChoiceBox value={entry.timeText} onTap={chooseTime} />
      </FieldRow>
      <FieldRow label="工作描述">
        <UKKeyboardActions>
          <BoxedTextField
            value={practiceDesc ?? ""}
            onChange={(text) => entry.change({ practiceDesc: text })}
            isMultiline
            placeholder="请输入"
            label="工作描述"
          />
        </UKKeyboardActions>
      </FieldRow>
    </section>
  );
}

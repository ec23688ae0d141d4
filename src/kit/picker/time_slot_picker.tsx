import type { PageContext } from "#platform/page_context";
import { findSelecteds, type UKPickerAdapter } from "./picker_selection";
import { type TimeSlot, upToNow } from "./time_slot";
import css from "./time_slot_picker.module.css";
import { UKPicker } from "./uk_picker";

const firstYear = 1990;
const months = Array.from({ length: 12 }, (_, index) => String(index + 1).padStart(2, "0"));

/** Start year and month, end year or "至今", end month. The end is never before the start. */
export function timeSlotAdapter(thisYear: number): UKPickerAdapter<string> {
  const years = Array.from({ length: thisYear - firstYear + 1 }, (_, index) => String(firstYear + index));
  return {
    columns: [
      () => years,
      () => months,
      (startYear) => [upToNow, ...years.slice(years.indexOf(startYear)).reverse()],
      (startYear, startMonth, endYear) => {
        if (endYear === upToNow) return [""];
        return endYear === startYear ? months.slice(months.indexOf(startMonth)) : months;
      },
    ],
  };
}

/** Lets the user choose from when to when; it opens on the given time as far as there is one. */
export function showTimeSlotPicker(
  title: string,
  [startYear, startMonth, endYear, endMonth]: readonly (string | null)[],
  page: PageContext,
): Promise<TimeSlot | undefined> {
  const adapter = timeSlotAdapter(new Date().getFullYear());
  const twoDigits = (month: string | null | undefined) => month?.padStart(2, "0");
  const captions = (
    <div class={css.captions}>
      <span>开始时间</span>
      <span>结束时间</span>
    </div>
  );
  return UKPicker.show(adapter, page, {
    title,
    selecteds: findSelecteds(adapter, [startYear, twoDigits(startMonth), endYear, twoDigits(endMonth)]),
    itemExtent: 34,
    diameterRatio: 1,
    customizedItems: captions,
    class: css.picker,
  }) as Promise<TimeSlot | undefined>;
}

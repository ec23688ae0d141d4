import type { UKPickerAdapter } from "./picker_selection";

const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** Year, month and day, as many days as the month has. */
export function dateAdapter(yearBegin: number, yearEnd: number): UKPickerAdapter<number> {
  return {
    columns: [
      () => range(yearBegin, yearEnd),
      () => range(1, 12),
      (year, month) => range(1, new Date(year, month, 0).getDate()),
    ],
    flex: [3, 2, 2],
  };
}

import type { PageContext } from "#platform/page_context";
import type { UKPickerAdapter } from "./picker_selection";
import { UKPicker } from "./uk_picker";

const steps = Array.from({ length: 20 }, (_, index) => String(50 * (index + 1)));
/** At the same index, the maximum is one step above the minimum. */
const minimums = ["面议", ...steps];
const maximums = ["", ...steps.slice(1), "1000以上"];

/** Keeps the maximum above the minimum; a salary to be negotiated ("面议") has no maximum. */
export const salaryAdapter: UKPickerAdapter<string> = {
  columns: [() => minimums, () => maximums, () => ["元/天"]],
  doSelect(column, [min = 0, max = 0, unit = 0]) {
    if (column === 0) return [min, min === 0 ? 0 : Math.max(min, max), unit];
    if (column === 1) return [min === 0 ? max : Math.min(min, max), max, unit];
    return [min, max, unit];
  },
};

/** Asks for the wanted salary: minimum, maximum and unit. Gives nothing when the user leaves. */
export const StringColumnAlertPicker = {
  showBuildPicker: (page: PageContext) => UKPicker.show(salaryAdapter, page, { title: "期望薪资" }),
};

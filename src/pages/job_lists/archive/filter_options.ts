import type { KeyValue } from "#json/key_value";
import { TownModel } from "./records";

/** One thing to choose in the filter panel. */
export type FilterOption = TownModel | KeyValue;

export function nameOf(option: FilterOption): string {
  return (option instanceof TownModel ? option.areaName : option.value) ?? "";
}

export function isSelected(option: FilterOption): boolean {
  return (option instanceof TownModel ? option.isSelected : option.selected) === true;
}

function select(option: FilterOption, isChosen: boolean): void {
  if (option instanceof TownModel) option.isSelected = isChosen;
  else option.selected = isChosen;
}

/** For lists of which several may be chosen: the first entry, "不限", excludes the others. */
export function toggleOption(options: readonly FilterOption[], index: number): void {
  const chosen = options[index];
  if (!chosen) return;
  const wasSelected = isSelected(chosen);
  for (const [place, option] of options.entries()) if (index === 0 || place === 0) select(option, false);
  select(chosen, !wasSelected);
}

export function chooseOption(options: readonly FilterOption[], index: number): void {
  for (const [place, option] of options.entries()) select(option, place === index);
}

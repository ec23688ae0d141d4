import { KeyValue } from "#json/key_value";
import { bool, boolOrNull, idOrNull, intOrNull, list, record, text, textOrNull } from "#json/record";

export class SecondaryJobsArguments extends record({
  /** The category. */
  classificationId: text,
  /** The sub-category to begin with. */
  secondClassId: text,
  classificationName: text,
}) {}

/** A sub-category: one tab of the page. */
export class ClassifyData extends record({
  classLevel: intOrNull,
  classificationId: idOrNull,
  parentId: idOrNull,
  name: textOrNull,
  classifyDesc: textOrNull,
  logo: textOrNull,
}) {}

export class TownModel extends record({
  areaId: idOrNull,
  townId: idOrNull,
  areaName: text,
  isSelected: bool,
}) {}

const unlimited = "不限";

/** What jobs can be filtered and sorted by; each tab has a copy that holds the user's choices. */
export class SecondaryJobsFilterParamsData extends record({
  areas: list(TownModel),
  sortRules: list(KeyValue),
  clearingForms: list(KeyValue),
  sexValues: list(KeyValue),
  isWeek: boolOrNull,
}) {
  /** Servers that know no such choice still take the parameter. */
  addSexRequire(): void {
    this.sexValues ??= [
      new KeyValue({ key: "", value: unlimited, selected: true }),
      new KeyValue({ key: "1", value: "男生可做", selected: false }),
      new KeyValue({ key: "2", value: "女生可做", selected: false }),
    ];
  }

  /** Begins without limits. */
  resetData(): void {
    const [form] = this.clearingForms ?? [];
    if (form?.value === unlimited) Object.assign(form, { key: "", selected: true });
    const [area] = this.areas ?? [];
    if (area?.areaName === unlimited) area.isSelected = true;
  }

  getSelectedAreas(): string {
    const selected = this.areas?.filter(({ areaId, isSelected }) => isSelected && areaId);
    return selected?.map(({ areaId }) => areaId).join(",") ?? "";
  }

  getSelectedClearForm(): string {
    const selected = this.clearingForms?.filter((form) => form.selected && form.key);
    return selected?.map(({ key }) => key).join(",") ?? "";
  }

  getSelectedSexRequire(): string {
    return this.sexValues?.find(({ selected }) => selected)?.key ?? "";
  }

  copy(): SecondaryJobsFilterParamsData {
    return SecondaryJobsFilterParamsData.fromJson(this.toJson());
  }
}

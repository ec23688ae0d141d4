import {
  jsonToMapWithStringKey,
  jsonToMapWithStringKeyNullable,
  jsonToStringNullable,
  parseJson,
} from "#json/json_safety";
import { any, type Field, id, idOrNull, int, intOrNull, list, object, record, text, textOrNull } from "#json/record";
import { UKColorUtils } from "#kit/color_utils";

export class Param extends record({ name: textOrNull, type: textOrNull, value: textOrNull, key: textOrNull }) {}

/** The look of a special label. */
export class SpecialInfo extends record({
  specialIcon: textOrNull,
  outlineColor: textOrNull,
  baseColor: textOrNull,
}) {}

/** Kinds of `LabelsV2Entity`. */
export const specialLabelType = 5;
export const chipLabelType = 6;

/** A label of a job, in the newer form. */
export class LabelsV2Entity extends record({
  specialType: intOrNull,
  labelId: idOrNull,
  param: list(Param),
  labelStyle: textOrNull,
  specialIcon: textOrNull,
  labelName: textOrNull,
  type: intOrNull,
  specialInfo: object(SpecialInfo),
  weights: intOrNull,
  jumpKey: textOrNull,
}) {}

/** The labels that a job's page shows as chips: one special label first, then the plain ones. */
export function getNewLabelList(labels: readonly LabelsV2Entity[] | null): LabelsV2Entity[] {
  const special = labels?.find(({ type }) => type === specialLabelType);
  const chips = labels?.filter(({ type }) => type === chipLabelType) ?? [];
  return special ? [special, ...chips] : chips;
}

/** The colours of a tag. A tag is shown only when they are valid. */
export class JobTagLabelData extends record({
  icon: textOrNull,
  color: textOrNull,
  background: textOrNull,
  borderColor: textOrNull,
}) {
  static fromJsonString(json: string): JobTagLabelData {
    return JobTagLabelData.fromJson(parseJson(json));
  }

  get parsedColor(): string | null {
    return UKColorUtils.colorFromString(this.color);
  }

  get parsedBackground(): string | null {
    return UKColorUtils.colorFromString(this.background);
  }

  get parsedBorderColor(): string | null {
    return UKColorUtils.colorFromString(this.borderColor);
  }

  get isValid(): boolean {
    return Boolean(this.parsedColor && this.parsedBackground && this.parsedBorderColor);
  }
}

/** A style that is no object, such as the text "{}", is none. */
const labelStyle: Field<JobTagLabelData | null> = (value) =>
  jsonToMapWithStringKeyNullable(value) && JobTagLabelData.fromJson(value);

/** A label of a job as its page shows it, in the older form. */
export class LabelsBean extends record({
  labelId: textOrNull,
  labelName: textOrNull,
  img: textOrNull,
  labelStyle,
  jumpKey: textOrNull,
  param: any,
}) {}

/** A label of a job, in the older form; its style comes as JSON text. */
export class JobTagLabel extends record({ labelId: id, labelName: text, labelStyle: text }) {
  get labelStyleData(): JobTagLabelData | null {
    return this.labelStyle ? JobTagLabelData.fromJsonString(this.labelStyle) : null;
  }
}

/** The older labels of a job by what they tell of. */
export class JobLabelList extends record({
  serviceLabels: list(JobTagLabel),
  descLabels: list(JobTagLabel),
  commentLabels: list(JobTagLabel),
  rpoLabels: list(JobTagLabel),
}) {}

export class JobTagFormList extends record({ value: textOrNull, colourType: intOrNull }) {}

/** Which parameters of a ranking name its board and the job's place on it, by `tagType`. */
const boards: Record<number, { name: string; place: string; title: string }> = {
  2: { name: "schoolName", place: "ranking", title: "校友热推榜" },
  3: { name: "business_area", place: "job_rnk", title: "热推榜" },
  4: { name: "label_name", place: "job_rnk", title: "热推榜" },
};

/** A job's place on a board. */
export class LabelRecommend extends record({
  townId: id,
  tagType: int,
  tagParams: textOrNull,
  icon: textOrNull,
  backgroundColor: textOrNull,
  jumpKey: textOrNull,
  param: textOrNull,
}) {
  get parsedBackgroundColor(): string | null {
    return UKColorUtils.colorFromString(this.backgroundColor);
  }

  /** The place in words; empty when the parameters don't tell it. */
  get rankText(): string {
    const board = boards[this.tagType];
    if (!board) return "";
    const params = jsonToMapWithStringKey(parseJson(this.tagParams));
    const name = jsonToStringNullable(params[board.name]);
    const place = jsonToStringNullable(params[board.place]);
    return name === null || place === null ? "" : `入选「${name}${board.title}」第${place}名`;
  }
}

export class SubwayRankLabel extends record({
  subwayLabels: list(LabelRecommend),
  rankingLabels: list(LabelRecommend),
}) {}

export class LabelRankingAttachParams extends record({ icon: textOrNull, desc: textOrNull }) {}

import type { ComponentProps } from "preact";
import { getNewLabelList, type LabelsBean, type LabelsV2Entity } from "#jobs/label_records";
import { LabelView, LabelViewV2 } from "#jobs/label_view";
import css from "./job_labels.module.css";

interface Props {
  /** The job's labels in their older and their newer form. The newer one wins, even when it is empty. */
  entity: { labels: LabelsBean[] | null; labelInfoList: LabelsV2Entity[] | null };
  /** Of the older form. */
  colors?: ComponentProps<typeof LabelView>["colors"];
  class?: string;
}

/** The job's labels, in as many lines as there is room for. */
export function JobLabels({ entity: { labels, labelInfoList }, colors, class: extra = "" }: Props) {
  if (!labels?.length && !labelInfoList?.length) return null;
  return (
    <div class={`${labelInfoList ? css.newer : css.older} ${extra}`}>
      {labelInfoList
        ? getNewLabelList(labelInfoList).map((label, index) => <LabelViewV2 key={index} label={label} />)
        : labels?.map((label, index) => <LabelView key={index} label={label} colors={colors} />)}
    </div>
  );
}

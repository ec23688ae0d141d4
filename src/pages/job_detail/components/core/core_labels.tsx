import { getNewLabelList } from "../../../../jobs/label_records";
import { LabelView, LabelViewV2 } from "../../../../jobs/label_view";
import type { CoreEntity } from "./core_entity";
import css from "./core_labels.module.css";

/** The job's labels, in as many lines as there is room for. The newer form wins, even when it is empty. */
export function CoreLabels({ entity: { labels, labelInfoList } }: { entity: CoreEntity }) {
  const chips = labelInfoList
    ? getNewLabelList(labelInfoList).map((label, index) => <LabelViewV2 key={index} label={label} />)
    : labels?.map((label, index) => <LabelView key={index} label={label} />);
  if (!chips?.length) return null;
  return <div class={labelInfoList ? css.newer : css.older}>{chips}</div>;
}

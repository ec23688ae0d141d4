import type { ComponentProps } from "preact";
import { getNewLabelList, type LabelsBean, type LabelsV2Entity } from "#jobs/label_records";
import { LabelView, LabelViewV2 } from "#jobs/label_view";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { px } from "#kit/screen_util";

interface Props {
  /** The job's labels in their older and their newer form. The newer one wins, even when it is empty. */
  entity: { labels: LabelsBean[] | null; labelInfoList: LabelsV2Entity[] | null };
  /** Both of the older form. */
  spacing?: string;
  colors?: ComponentProps<typeof LabelView>["colors"];
  class?: string;
}

/** The job's labels in at most three lines, those of the older form in two. */
export function JobLabels({ entity: { labels, labelInfoList }, spacing = px(4), colors, class: extra }: Props) {
  if (!labels?.length && !labelInfoList?.length) return null;
  return labelInfoList ? (
    <MaxLineWrap maxLine={3} spacing={px(4)} runSpacing={px(6)} class={extra}>
      {getNewLabelList(labelInfoList).map((label, index) => (
        <LabelViewV2 key={index} label={label} />
      ))}
    </MaxLineWrap>
  ) : (
    <MaxLineWrap maxLine={2} spacing={spacing} runSpacing={spacing} class={extra}>
      {labels?.map((label, index) => (
        <LabelView key={index} label={label} colors={colors} />
      ))}
    </MaxLineWrap>
  );
}

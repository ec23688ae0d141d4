import { LabelsBean, LabelsV2Entity } from "#jobs/label_records";
import { LabelView } from "#jobs/label_view";
import { list, record, text, textOrNull } from "#json/record";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { px } from "#kit/screen_util";
import { ShowMoreText } from "#kit/show_more_text";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobLabels } from "../job_labels";
import css from "./job_famous_detail.module.css";

export class RequireItem extends record({ key: textOrNull, content: textOrNull }) {}

export class FamousDetailInfoEntity extends record({
  jobDesc: text,
  labels: list(LabelsBean),
  labelInfoList: list(LabelsV2Entity),
  requires: list(RequireItem),
}) {}

const labelColors = { borderColor: "#fff2e5", background: "#fff2e5", color: "#ff8000" };
const requirementColors = { borderColor: "#cccccc", background: "white", color: "#6c6c6c" };

function FamousDetailInfoView({ entity, titleInfo }: ComponentAnalyzeEntity<FamousDetailInfoEntity>) {
  const { jobDesc, requires } = entity;
  return (
    <section class={css.detail}>
      <h2>{titleInfo ? titleInfo.title : "职位详情"}</h2>
      <JobLabels entity={entity} spacing={px(8)} colors={labelColors} class={css.labels} />
      <ShowMoreText text={jobDesc} moreText="展开" maxLines={12} expandable class={css.text} moreClass={css.more} />
      <MaxLineWrap maxLine={2} spacing={px(8)} runSpacing={px(8)} class={css.requirements}>
        {requires?.map(({ content }, index) => (
          <LabelView key={index} label={new LabelsBean({ labelName: content })} colors={requirementColors} />
        ))}
      </MaxLineWrap>
    </section>
  );
}

export const jobFamousDetail: ComponentKind<FamousDetailInfoEntity> = {
  read(widgetInfo) {
    const entity = FamousDetailInfoEntity.fromJson(widgetInfo);
    const { jobDesc, labels, labelInfoList, requires } = entity;
    const names = [...(labelInfoList ?? labels ?? [])].map(({ labelName }) => labelName);
    const words = [jobDesc, ...names, ...(requires ?? []).map(({ content }) => content)];
    return words.some(Boolean) ? entity : null;
  },
  view: FamousDetailInfoView,
  frame: null,
};

import { getNewLabelList, LabelsBean, LabelsV2Entity } from "../../../../jobs/label_records";
import { LabelView, LabelViewV2 } from "../../../../jobs/label_view";
import { list, record, text, textOrNull } from "../../../../json/record";
import { MaxLineWrap } from "../../../../kit/max_line_wrap";
import { ShowMoreText } from "../../../../kit/show_more_text";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_famous_detail.module.css";

export class RequireItem extends record({ key: textOrNull, content: textOrNull }) {}

export class FamousDetailInfoEntity extends record({
  jobDesc: text,
  /** The job's labels in the older form; the newer one wins, even when it is empty. */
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
      <Labels entity={entity} />
      <ShowMoreText text={jobDesc} moreText="展开" maxLines={12} expandable class={css.text} moreClass={css.more} />
      {requires && requires.length > 0 && (
        <MaxLineWrap maxLine={2} spacing={8} runSpacing={8} class={css.requirements}>
          {requires.map(({ content }, index) => (
            <LabelView key={index} label={new LabelsBean({ labelName: content })} colors={requirementColors} />
          ))}
        </MaxLineWrap>
      )}
    </section>
  );
}

function Labels({ entity: { labels, labelInfoList } }: { entity: FamousDetailInfoEntity }) {
  if (!labels?.length && !labelInfoList?.length) return null;
  if (labelInfoList) {
    return (
      <MaxLineWrap maxLine={3} spacing={4} runSpacing={6} class={css.labels}>
        {getNewLabelList(labelInfoList).map((label, index) => (
          <LabelViewV2 key={index} label={label} />
        ))}
      </MaxLineWrap>
    );
  }
  return (
    <MaxLineWrap maxLine={2} spacing={8} runSpacing={8} class={css.labels}>
      {labels?.map((label, index) => (
        <LabelView key={index} label={label} colors={labelColors} />
      ))}
    </MaxLineWrap>
  );
}

export const jobFamousDetail: ComponentKind<FamousDetailInfoEntity> = {
  read: (widgetInfo) => FamousDetailInfoEntity.fromJson(widgetInfo),
  view: FamousDetailInfoView,
};

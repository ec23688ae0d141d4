import { phrases } from "#jobs/phrases";
import { ShowMoreText } from "#kit/show_more_text";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { IconContentEntity } from "../icon_content_entity";
import shared from "../shared.module.css";
import { HealthHint } from "./health_hint";
import css from "./job_require.module.css";
import { JobDetailLocationView } from "./location_view";
import { JobDetailRequireItemView } from "./require_item_view";
import { type DynamicIconContentEntity, JobDetailRequirementEntity } from "./requirement_entity";

interface Requirements {
  /** Plain texts; they win over the conditions. */
  texts: IconContentEntity[];
  conditions: DynamicIconContentEntity[];
}

function JobDetailRequireNormal1ComponentView({ entity: { texts, conditions } }: ComponentAnalyzeEntity<Requirements>) {
  const rows = texts.length > 0 ? texts.map(textRow) : conditions.map(conditionRow);
  return <div class={css.card}>{rows}</div>;
}

function textRow({ icon, name, content }: IconContentEntity, index: number) {
  return (
    <JobDetailRequireItemView key={index} icon={icon} name={name}>
      <p class={`${shared.typed} ${css.text}`}>{content}</p>
    </JobDetailRequireItemView>
  );
}

function conditionRow(condition: DynamicIconContentEntity) {
  const { key, icon, name, strContent } = condition;
  if (key === "location") return <JobDetailLocationView key={key} condition={condition} />;
  return (
    <JobDetailRequireItemView key={key} icon={icon} name={name}>
      {key === "job_requires" ? (
        <RequirementLine elements={condition.listContent ?? []} />
      ) : (
        <ShowMoreText
          text={strContent}
          moreText="更多"
          maxLines={4}
          expandable
          class={css.folded}
          moreClass={css.more}
        />
      )}
    </JobDetailRequireItemView>
  );
}

/** All requirements in a row; a tap on the health certificate explains what that is. */
function RequirementLine({ elements }: { elements: IconContentEntity[] }) {
  const asksForHealth = elements.some(({ key }) => key === "needHealth");
  const texts = elements.flatMap(({ key, content }) => {
    const text = content === unlimited ? [] : content || [];
    if (key !== "needHealth") return text;
    return (
      <span key={key} class={css.health}>
        {text}
        <HealthHint />
      </span>
    );
  });
  return <p class={`${css.phrases} ${asksForHealth ? css.line : ""}`}>{phrases(texts)}</p>;
}

const unlimited = "不限";

const saysSomething = ({ key, strContent, listContent }: DynamicIconContentEntity) =>
  key === "location" ||
  (key === "job_requires" ? listContent?.some(({ content }) => content && content !== unlimited) : strContent !== "");

export const jobRequireNormal1: ComponentKind<Requirements> = {
  read(widgetInfo) {
    const { requires2, dynamicIconList } = JobDetailRequirementEntity.fromJson(widgetInfo);
    const texts = (requires2 ?? []).filter(({ name, content }) => name && content);
    const conditions = requires2?.length ? [] : dynamicIconList.filter(saysSomething);
    return texts.length + conditions.length > 0 ? { texts, conditions } : null;
  },
  view: JobDetailRequireNormal1ComponentView,
};

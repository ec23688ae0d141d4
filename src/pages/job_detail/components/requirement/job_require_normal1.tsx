import { phrases } from "#jobs/phrases";
import { ShowMoreText } from "#kit/show_more_text";
import { ComponentContainer } from "../component_container";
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

function JobDetailRequireNormal1ComponentView({
  entity: { texts, conditions },
  titleInfo,
}: ComponentAnalyzeEntity<Requirements>) {
  const rows = texts.length > 0 ? texts.map(textRow) : conditions.map(conditionRow);
  return (
    <ComponentContainer {...titleInfo}>
      <div class={css.card}>{rows}</div>
    </ComponentContainer>
  );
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
  const healthIndex = elements.findIndex(({ key }) => key === "needHealth");
  if (healthIndex < 0) return <p class={css.phrases}>{phrases(joined(elements))}</p>;
  const before = joined(elements.slice(0, healthIndex));
  const health = joined(elements.slice(healthIndex, healthIndex + 1));
  const after = joined(elements.slice(healthIndex + 1));
  return (
    <p class={`${css.phrases} ${css.line}`}>
      {before && phrases(`${before} | `)}
      <span class={css.health}>
        {health}
        <HealthHint />
      </span>
      {after && phrases(` | ${after}`)}
    </p>
  );
}

const joined = (elements: IconContentEntity[]) =>
  elements.flatMap(({ content }) => (content === "不限" ? [] : content || [])).join(" | ");

const saysSomething = ({ key, strContent, listContent }: DynamicIconContentEntity) =>
  key === "location" || Boolean(key === "job_requires" ? joined(listContent ?? []) : strContent);

export const jobRequireNormal1: ComponentKind<Requirements> = {
  read(widgetInfo) {
    const { requires2, dynamicIconList } = JobDetailRequirementEntity.fromJson(widgetInfo);
    const texts = (requires2 ?? []).filter(({ name, content }) => name && content);
    const conditions = requires2?.length ? [] : dynamicIconList.filter(saysSomething);
    return texts.length + conditions.length > 0 ? { texts, conditions } : null;
  },
  view: JobDetailRequireNormal1ComponentView,
};

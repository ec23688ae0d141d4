import { UKCachedNetworkImage } from "#kit/cached_image";
import { px } from "#kit/screen_util";
import { ComponentContainer } from "../component_container";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { IconContentEntity } from "../icon_content_entity";
import { HealthHint } from "./health_hint";
import css from "./job_require.module.css";
import { JobDetailLocationView } from "./location_view";
import { JobDetailRequireItemView } from "./require_item_view";
import { requirementCell } from "./requirement_cell";
import { type DynamicIconContentEntity, JobDetailRequirementEntity } from "./requirement_entity";

function JobDetailRequireNormal2ComponentView({
  entity: conditions,
  titleInfo,
}: ComponentAnalyzeEntity<DynamicIconContentEntity[]>) {
  return (
    <ComponentContainer {...titleInfo}>
      <div class={css.card}>
        {conditions.map((condition) => (
          <Condition key={condition.key} condition={condition} />
        ))}
      </div>
    </ComponentContainer>
  );
}

function Condition({ condition }: { condition: DynamicIconContentEntity }) {
  const { key, icon, name, strContent, listContent } = condition;
  if (key === "location") return <JobDetailLocationView condition={condition} />;
  if (!listContent?.length) {
    return (
      <JobDetailRequireItemView icon={icon} name={name}>
        <p class={`${css.text} ${css.short}`}>{strContent}</p>
      </JobDetailRequireItemView>
    );
  }
  const cells = listContent.flatMap((element) => cellOf(element, key === "other_requires") ?? []);
  if (cells.length === 0) return null;
  return (
    <JobDetailRequireItemView icon={icon} name={name} isWide>
      <div class={css.grid}>{cells}</div>
    </JobDetailRequireItemView>
  );
}

const withoutWeekend = 1;

function cellOf(element: IconContentEntity, hasName: boolean) {
  const cell = requirementCell(element);
  if (!cell) return null;
  const { key, icon, state } = element;
  return (
    <div key={key} class={css.cell}>
      <div class={css.cellIcon}>
        <UKCachedNetworkImage url={icon} width={px(28)} height={px(28)} fit="fill" />
        {key === "weekDays" && state === withoutWeekend && <span class={css.badge}>不含周末</span>}
      </div>
      {hasName && <div class={css.cellName}>{cell.name}</div>}
      {key === "needHealth" ? (
        <div class={css.cellHealth}>
          {cell.words}
          <HealthHint />
        </div>
      ) : (
        <div class={css.cellWords}>{cell.words}</div>
      )}
    </div>
  );
}

export const jobRequireNormal2: ComponentKind<DynamicIconContentEntity[]> = {
  read: (widgetInfo) => JobDetailRequirementEntity.fromJson(widgetInfo).dynamicIconList,
  view: JobDetailRequireNormal2ComponentView,
};

import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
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
}: ComponentAnalyzeEntity<DynamicIconContentEntity[]>) {
  return (
    <div class={css.card}>
      {conditions.map((condition) => (
        <Condition key={condition.key} condition={condition} />
      ))}
    </div>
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
  return (
    <JobDetailRequireItemView icon={icon} name={name} isWide>
      <div class={css.grid}>{listContent.map((element) => cellOf(element, key === "other_requires"))}</div>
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
        <SmallPicture url={icon} width={px(28)} height={px(28)} fit="fill" />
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

const saysSomething = ({ key, strContent, listContent }: DynamicIconContentEntity) =>
  key === "location" || Boolean(listContent?.length ? listContent.some(requirementCell) : strContent);

export const jobRequireNormal2: ComponentKind<DynamicIconContentEntity[]> = {
  read(widgetInfo) {
    const conditions = JobDetailRequirementEntity.fromJson(widgetInfo).dynamicIconList.filter(saysSomething);
    return conditions.length > 0 ? conditions : null;
  },
  view: JobDetailRequireNormal2ComponentView,
};

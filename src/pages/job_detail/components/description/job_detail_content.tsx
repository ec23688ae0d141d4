import { record, text } from "#json/record";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import shared from "../shared.module.css";
import css from "./job_detail_content.module.css";

export class WorkDetailWorkContentEntity extends record({ content: text }) {}

function WorkDetailWorkContentComponentView({ entity }: ComponentAnalyzeEntity<WorkDetailWorkContentEntity>) {
  return <p class={`${shared.card} ${shared.typed} ${css.content}`}>{entity.content}</p>;
}

export const jobDetailContent: ComponentKind<WorkDetailWorkContentEntity> = {
  read(widgetInfo) {
    const entity = WorkDetailWorkContentEntity.fromJson(widgetInfo);
    return entity.content ? entity : null;
  },
  view: WorkDetailWorkContentComponentView,
  frame: ({ titleInfo }) => titleInfo ?? { title: "职位详情" },
};

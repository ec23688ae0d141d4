import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { JobDetailExpandViewContainer } from "../expand_view_container";
import type { IconContentEntity } from "../icon_content_entity";
import { listOfAny } from "./icon_content_list";
import css from "./job_course.module.css";

const coursesShownAtFirst = 3;

function JobDetailCourseComponentsView({ entity: courses }: ComponentAnalyzeEntity<IconContentEntity[]>) {
  return (
    <JobDetailExpandViewContainer
      expandText="展开"
      isExpanded={courses.length <= coursesShownAtFirst}
      foldedClass={css.folded}
      buttonClass={css.expand}
    >
      <ol class={css.card}>
        {courses.map(({ content }, index) => (
          <li key={index}>
            <span class={css.name}>{content}</span>
          </li>
        ))}
      </ol>
    </JobDetailExpandViewContainer>
  );
}

export const jobCourse: ComponentKind<IconContentEntity[]> = {
  read: listOfAny("content"),
  view: JobDetailCourseComponentsView,
};

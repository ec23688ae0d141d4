/*
 * Renders a course of the student page as a tappable card, with the heading that stands above the
 * first one. The provider wraps both in rows. A card reads its texts from the nested
 * partJobCourse, but its tap opens the job detail page with the partJobId of the course itself.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./boutique_class.module.css";
import type { ResultsBean } from "./records";

/** Stands over the first course. */
export function BoutiqueClassTitle() {
  return <h2 class={css.heading}>精品课程</h2>;
}

interface Props {
  course: ResultsBean;
  /** Its place in the answer that brought it. */
  index: number;
}

/**
 * The index restarts with every answer, so the first course of a second page is tracked as
 * 203610041001 just like the first of all.
 */
export function BoutiqueClassItemView({ course, index }: Props) {
  const page = usePageContext();
  // learnNumber is compared with null below, so a course with 0 learners still shows its count.
  const { partJobId, partJobCourse } = course;
  return (
    <TrackerContainer
      event={{ positionId: `20361004${1001 + index}`, moduleData: course }}
      onTap={() => void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId })}
      class={css.card}
    >
      <UKCachedNetworkImage url={partJobCourse.icon} class={css.cover} />
      <div class={css.texts}>
        <div class={css.name}>{partJobCourse.name}</div>
        <div class={css.subTitle}>{partJobCourse.subTitle}</div>
        <div class={css.bottom}>
          <span class={css.teacher}>{partJobCourse.teacher}</span>
          {partJobCourse.learnNumber !== null && <span>{partJobCourse.learnNumber}人学过</span>}
        </div>
      </div>
    </TrackerContainer>
  );
}

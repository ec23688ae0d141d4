import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import headsetGlyph from "#images/iconfont/58944_headset.svg?raw";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./sign_detail_job_widget.module.css";
import { SignDetailViewModel } from "./sign_detail_view_model";
import { complain } from "./sign_up_actions";

/** The job that the user has applied for, and its employer. */
export function SignDetailJobWidget() {
  const page = usePageContext();
  const viewModel = useProvided(SignDetailViewModel);
  const { partJob, company, salaryRange } = viewModel.signUp;
  if (!partJob) return null;
  return (
    <TrackerContainer
      event={{ positionId: "203310031003", listTag: 1, moduleData: partJob }}
      onTap={() => void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId: partJob.partJobId })}
      class={css.card}
    >
      <div class={css.job}>
        <div class={css.texts}>
          <TrackerContainer event={{ positionId: "203310031001" }} class={css.title}>
            {partJob.title}
          </TrackerContainer>
          <div class={css.salary}>{salaryRange}</div>
        </div>
        <CustomIcon glyph={arrowGlyph} size={du(17)} color="#b0b5bf" />
      </div>
      <div class={css.company}>
        <UKCachedNetworkImage url={company?.logo} class={css.logo} />
        <span class={css.name}>{company?.companyName}</span>
        <TrackerContainer event={{ positionId: "203310031002" }} onTap={() => complain(viewModel)} class={css.complain}>
          <CustomIcon glyph={headsetGlyph} size={du(12)} />
          投诉反馈
        </TrackerContainer>
      </div>
    </TrackerContainer>
  );
}

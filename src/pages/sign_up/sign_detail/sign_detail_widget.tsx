import { useLayoutEffect, useRef } from "preact/hooks";
import { payStatuses } from "#jobs/application_records";
import { useProvided } from "#platform/provide";
import { SignDetailInterview } from "./interview/sign_detail_interview";
import { SignDetailButtonLayout } from "./sign_detail_button_layout";
import { SignDetailJobWidget } from "./sign_detail_job_widget";
import { SignDetailPayWidget } from "./sign_detail_pay_widget";
import { SignDetailStatuWidget } from "./sign_detail_statu_widget";
import { SignDetailViewModel } from "./sign_detail_view_model";
import css from "./sign_detail_widget.module.css";
import { statusOf } from "./sign_up_status";
import { SimilarJobs } from "./similar_jobs";

/** The loaded application over its similar jobs. */
export function SignDetailWidget() {
  const { signUp, similarJobs, startsAtSimilarJobs } = useProvided(SignDetailViewModel);
  const { awaitsInterview, payStatus, isJustPaid, userApplyOrderVO: order } = signUp;
  const scroller = useRef<HTMLDivElement>(null);
  const detail = useRef<HTMLDivElement>(null);
  const job = useRef<HTMLDivElement>(null);
  const hasSimilarJobs = Boolean(similarJobs?.length);
  const scrollPast = (part: HTMLElement | null) => {
    if (scroller.current && part && hasSimilarJobs) scroller.current.scrollTop = part.offsetHeight;
  };

  const showsStatus = !awaitsInterview && !isJustPaid && payStatus !== payStatuses.waiting;
  // Only once there is enough below to scroll to, and unless the user has begun to read.
  useLayoutEffect(() => {
    if (!hasSimilarJobs || scroller.current?.scrollTop) return;
    if (startsAtSimilarJobs) scrollPast(detail.current);
    else if (showsStatus && statusOf(signUp)?.comesFirst) scrollPast(job.current);
  }, [hasSimilarJobs]);

  const hasPaid = payStatus === payStatuses.paid || payStatus === payStatuses.refunded;
  return (
    <div class={css.page}>
      <div ref={scroller} class={css.scroller}>
        <div ref={detail} class={css.detail}>
          <div ref={job} class={css.job}>
            <SignDetailJobWidget />
          </div>
          {awaitsInterview && <SignDetailInterview />}
          {showsStatus && <SignDetailStatuWidget showSimilarJobs={() => scrollPast(detail.current)} />}
          {!awaitsInterview && order && (hasPaid || !showsStatus) && <SignDetailPayWidget order={order} />}
        </div>
        {similarJobs && hasSimilarJobs && <SimilarJobs jobs={similarJobs} />}
      </div>
      <SignDetailButtonLayout />
    </div>
  );
}

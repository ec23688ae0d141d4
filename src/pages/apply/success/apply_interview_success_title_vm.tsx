import { AssetImage } from "#kit/asset_image";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { TrackedButton } from "#tracking/tracker_container";
import { ApplyResultRecommendTitle2 } from "../recommend_titles";
import css from "./apply_interview_success_title_vm.module.css";
import { SuccessTitle } from "./success_title";

/** The outcome of an application whose online interview the user has passed. */
export class ApplyInterviewSuccessTitleVm extends SuccessTitle {
  protected override createChildWidget() {
    return <ApplyInterviewSuccessTitleView title={this} />;
  }
}

function ApplyInterviewSuccessTitleView({ title }: { title: ApplyInterviewSuccessTitleVm }) {
  const { contact } = useNotifier(title);
  const open = useOpening(() => contact.copyContactNo());
  return (
    <>
      <section class={css.outcome}>
        <h1>
          请主动<b>联系商家</b>确认线下面试时间
        </h1>
        <p>
          <AssetImage name="images/apply/fast_interview_success_icon.webp" />
          已报名成功，并通过线上面试
        </p>
        <div class={css.contact}>
          <TrackedButton event={contact.getTrackerEvent()} onTap={open}>
            {contact.getContactText()}
            <span>快速上岗</span>
          </TrackedButton>
        </div>
      </section>
      <ApplyResultRecommendTitle2 />
    </>
  );
}

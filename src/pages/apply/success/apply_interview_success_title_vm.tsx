import { AssetImage } from "#kit/asset_image";
import { useNotifier } from "#platform/change_notifier";
import { NextStep } from "../next_step";
import { ApplyResultRecommendTitle2 } from "../recommend_titles";
import { ResultHeading } from "../result_heading";
import css from "./apply_interview_success_title_vm.module.css";
import { SuccessTitle } from "./success_title";

/** The outcome of an application whose online interview the user has passed. */
export class ApplyInterviewSuccessTitleVm extends SuccessTitle {
  protected override createChildWidget() {
    return <ApplyInterviewSuccessTitleView vm={this} />;
  }
}

function ApplyInterviewSuccessTitleView({ vm }: { vm: ApplyInterviewSuccessTitleVm }) {
  const { contact } = useNotifier(vm);
  return (
    <>
      <ResultHeading
        glyph={null}
        title={
          <>
            请主动<b class={css.employer}>联系商家</b>确认线下面试时间
          </>
        }
        line={
          <>
            <AssetImage name="images/apply/fast_interview_success_icon.webp" class={css.icon} />
            已报名成功，并通过线上面试
          </>
        }
      >
        <div class={css.contact}>
          <NextStep
            text={contact.getContactText()}
            tip="快速上岗"
            event={contact.getTrackerEvent()}
            open={() => contact.copyContactNo()}
          />
        </div>
      </ResultHeading>
      <ApplyResultRecommendTitle2 />
    </>
  );
}

/*
 * Builds the view for an application that depends on an online interview. The interview state
 * lives in the shared `application.bizShowConfig`, not in the view model: `take` stores it there
 * and `onlineInterviewStatus` reads it back. `InterviewHeading` listens to the model and tells
 * apart a state not yet found, an interview not done, and everything else.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { BizShowConfig } from "#jobs/application_records";
import { useNotifier } from "#platform/change_notifier";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { ApplicationPage } from "../application_page";
import { NextStep } from "../next_step";
import { ApplyResultRecommendTitle2 } from "../recommend_titles";
import { ResultHeading } from "../result_heading";
import { ApplicationHead } from "./application_head";
import { FailurePage } from "./failure_page";

/** An application waits for an online interview, or for its result. */
export function InterviewApplyFailurePage() {
  return (
    <ApplicationPage>
      {(application) => <FailurePage createHead={(page) => new ApplyInterviewFailureViewModel(application, page)} />}
    </ApplicationPage>
  );
}

const notDone = -1;
const passed = 1;

class ApplyInterviewFailureViewModel extends ApplicationHead {
  #isReported = false;

  get onlineInterviewStatus(): number | null {
    return this.application.bizShowConfig?.bizData?.onlineInterviewStatus ?? null;
  }

  override async load(): Promise<void> {
    // The exposure is reported on the first load only. The flag is set before the wait below, so a
    // refresh, or a first load that fails, doesn't lead to a second report.
    if (!this.#isReported) {
      const distinctFields = { partJobId: this.application.mainPartJobId };
      HostTrackerPlugin.addExposure({ positionId: "MRV111317050000", distinctFields });
    }
    this.#isReported = true;
    // If this throws, the lines below are skipped: a missing config stays missing, and the heading
    // goes on asking for a refresh.
    await super.load();
    this.application.bizShowConfig ??= new BizShowConfig(); // an answer that names no interview asks for none
    this.safetyNotifyListeners();
  }

  protected override async take(config: BizShowConfig): Promise<void> {
    this.application.bizShowConfig = config;
    // The status is read from the application, so the config must be stored there first.
    const hasPassed = config.bizCode === "applyInterview" && this.onlineInterviewStatus === passed;
    if (hasPassed) await this.openSuccessPage("INTERVIEW_APPLY_SUCCESS");
  }

  interview(): Promise<void> {
    return MrvPageRouter.openInstead(this.page, "ONLINE_INTERVIEW_PAGE", this.applicationIds);
  }

  protected override createChildWidget() {
    return (
      <>
        <InterviewHeading head={this} />
        <ApplyResultRecommendTitle2 />
      </>
    );
  }
}

function InterviewHeading({ head }: { head: ApplyInterviewFailureViewModel }) {
  const { application, onlineInterviewStatus } = useNotifier(head);
  if (!application.bizShowConfig) {
    return <ResultHeading glyph={null} title="还没查到面试状态" line="下拉刷新，看看是否需要完成线上面试" />;
  }
  // Null counts as done here too, since only -1 asks the user for the interview.
  if (onlineInterviewStatus !== notDone) {
    return <ResultHeading glyph={null} title="线上面试已完成" line="等待商家通知面试结果" />;
  }
  return (
    <ResultHeading title="您未完成线上面试" line="提示：完成线上面试才可以商家联系">
      <NextStep
        text="立即线上面试"
        event={head.stepEvent({ onlineInterviewStatus: String(onlineInterviewStatus) })}
        open={() => head.interview()}
      />
    </ResultHeading>
  );
}

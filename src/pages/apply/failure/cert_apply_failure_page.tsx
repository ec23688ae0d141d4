/*
 * Builds the view for an application held up by certification. `CertApplyFailurePage` gives
 * `FailurePage` a factory, so the view model belongs to the page it is drawn in. `take` fills
 * `texts` and `#bizData`, and the getters derive the status from the latter. A passed status leads
 * on to the success page; otherwise `CertificationHeading` listens to the model and shows either a
 * plain refusal or a button that runs `certify`.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { type BizData, type BizShowConfig, TemplateContent } from "#jobs/application_records";
import { useNotifier } from "#platform/change_notifier";
import { ApplicationPage } from "../application_page";
import { NextStep } from "../next_step";
import { ApplyResultRecommendTitle2 } from "../recommend_titles";
import { certificationCode, certificationTexts } from "../records";
import { ResultHeading } from "../result_heading";
import { ApplicationHead } from "./application_head";
import { FailurePage } from "./failure_page";

/** An application waits for the user's certification, or was refused with it. */
export function CertApplyFailurePage() {
  return (
    <ApplicationPage>
      {(application) => <FailurePage createHead={(page) => new ApplyCertFailureViewModel(application, page)} />}
    </ApplicationPage>
  );
}

const passed = 3;
const refused = [2, 4];

/** Names this app to WeChat, where the certification is paid. */
const wechatPayAppId = import.meta.env.VITE_WECHAT_PAY_APP_ID ?? "wx0000000000000000";

class ApplyCertFailureViewModel extends ApplicationHead {
  texts = new TemplateContent();
  #bizData: BizData | null = null;

  get certificationStatus(): number | null {
    return this.#bizData?.certificationStatus ?? null;
  }

  get isRefused(): boolean {
    // An unknown status becomes 0, which is not in the list, so it counts as not refused.
    return refused.includes(this.certificationStatus ?? 0);
  }

  protected override async take(config: BizShowConfig): Promise<void> {
    // A config for another kind of business leaves texts and status as they were.
    if (config.bizCode !== certificationCode) return;
    this.texts = certificationTexts(config, "applyFailed", "applyFailedNotButton") ?? this.texts;
    this.#bizData = config.bizData;
    // The getter reads `#bizData`, so this check has to follow the assignment above.
    if (this.certificationStatus === passed) await this.openSuccessPage("CERT_APPLY_SUCCESS");
  }

  certify(): Promise<void> {
    return MrvPageRouter.openInstead(this.page, "PRO_CERT_PAGE", {
      ...this.applicationIds,
      certificationStatus: this.certificationStatus,
      certificationType: this.#bizData?.certificationType ?? null,
      wxPayAppId: wechatPayAppId,
    });
  }

  protected override createChildWidget() {
    return (
      <>
        <CertificationHeading head={this} />
        <ApplyResultRecommendTitle2 />
      </>
    );
  }
}

function CertificationHeading({ head }: { head: ApplyCertFailureViewModel }) {
  useNotifier(head);
  const { texts, certificationStatus } = head;
  const reason = texts.failedReason ?? "";
  // A refusal, status 2 or 4, gets no button. Any other status, null included, falls through to
  // the step below.
  if (head.isRefused) return <ResultHeading title="认证未通过" line={reason} />;
  return (
    <ResultHeading title="报名未成功" line={reason} isUrgent>
      <NextStep
        text={texts.actionBtnTitle || "去认证"}
        tip={texts.actionBtnTips}
        event={head.stepEvent({ certificationStatus: String(certificationStatus) })}
        open={() => head.certify()}
      />
    </ResultHeading>
  );
}

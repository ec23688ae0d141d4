import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { ApplyResultEntity, BizShowConfig } from "#jobs/application_records";
import type { JsonMap } from "#json/json_safety";
import type { PageContext } from "#platform/page_context";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { ResultHead } from "../result_list_provider";
import { ApplyResultService } from "../service";

/** The outcome of an application that still needs something of the user, as the server knows it. */
export abstract class ApplicationHead extends ResultHead {
  constructor(
    readonly application: ApplyResultEntity,
    protected readonly page: PageContext,
  ) {
    super();
  }

  override async load(): Promise<void> {
    const { mainPartJobApplyId: applyId } = this.application;
    const detail = await ApplyResultService.getApplySuccessTitleData({ applyId: applyId ?? "" });
    if (!detail?.bizShowConfig || this.isDisposed) return;
    await this.take(detail.bizShowConfig);
    this.safetyNotifyListeners();
  }

  /** Takes what the server shows of the application over, and leaves for the success page when all is done. */
  protected abstract take(config: BizShowConfig): void | Promise<void>;

  /** An answer may come when the user already reads a job: the pages change once that is closed. */
  protected async openSuccessPage(jumpKey: "CERT_APPLY_SUCCESS" | "INTERVIEW_APPLY_SUCCESS"): Promise<void> {
    if (!this.page.isShown) {
      await new Promise<void>((resolve) => this.addRemover(this.page.observe({ onPageShow: resolve })));
    }
    await MrvPageRouter.openInstead(this.page, jumpKey, { paramJson: JSON.stringify(this.application) });
  }

  /** Tells that the user sees and taps what leads on from here. */
  stepEvent(status: JsonMap): TrackerEventOptions {
    const partJobId = this.application.mainPartJobId ?? "";
    return { positionId: "MRV110916850000", distinctFields: { partJobId, ...status } };
  }

  /** This application, for a page of the host that does something about it. */
  protected get applicationIds() {
    const { mainPartJobId, mainPartJobApplyId, virtualJobId } = this.application;
    return {
      mainPartJobId: mainPartJobId ?? "",
      mainPartJobApplyId: mainPartJobApplyId ?? "",
      virtualJobId: virtualJobId ?? "",
    };
  }
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { ApplyResultEntity, BizShowConfig } from "#jobs/application_records";
import type { JsonMap } from "#json/json_safety";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { ResultHead } from "../result_list_provider";
import { ApplyResultService } from "../service";

/** The outcome of an application that still needs something of the user, as the server knows it. */
export abstract class ApplicationHead extends ResultHead {
  constructor(
    readonly application: ApplyResultEntity,
    private readonly page: PageContext,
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

  protected async openSuccessPage(jumpKey: string): Promise<void> {
    await this.untilShown();
    return this.openInstead(jumpKey, { paramJson: JSON.stringify(this.application) });
  }

  /** Opens a page that does something about this application, in place of this page. */
  protected openNextStep(jumpKey: string, params: JsonMap = {}): Promise<void> {
    const { mainPartJobId, mainPartJobApplyId, virtualJobId } = this.application;
    return this.openInstead(jumpKey, {
      ...params,
      mainPartJobId: mainPartJobId ?? "",
      mainPartJobApplyId: mainPartJobApplyId ?? "",
      virtualJobId: virtualJobId ?? "",
    });
  }

  /** An answer may come when the user already reads a job: the pages change once that is closed. */
  private async untilShown(): Promise<void> {
    if (this.page.isShown) return;
    await new Promise<void>((resolve) => this.addRemover(this.page.observe({ onPageShow: resolve })));
  }

  private async openInstead(jumpKey: string, params: JsonMap): Promise<void> {
    await this.page.pop().catch(reportError);
    MrvPageRouter.open(jumpKey, params).catch(reportError);
  }
}

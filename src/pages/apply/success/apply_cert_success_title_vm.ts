import type { ApplyResultEntity, TemplateContent } from "#jobs/application_records";
import { certificationTexts } from "../records";
import { ApplyResultTitleVm, type ContactTexts } from "./apply_result_title_vm";

/** The outcome of an application that needed a certification: the server says what to do now. */
export class ApplyCertSuccessTitleVm extends ApplyResultTitleVm {
  #certTexts: TemplateContent | null = null;

  override get isOnline(): boolean {
    return true;
  }

  override get texts(): ContactTexts {
    const { tips = null, actionBtnTitle = null, actionBtnTips = null } = this.#certTexts ?? {};
    return {
      hint: this.#certTexts ? (tips ?? "") : "请及时联系商家入职",
      countdown: "联系倒计时",
      button: actionBtnTitle || "立即联系",
      tip: actionBtnTips || this.refundTip,
    };
  }

  protected override async loadDetail(): Promise<ApplyResultEntity | null> {
    const detail = await super.loadDetail();
    this.#certTexts = certificationTexts(detail?.bizShowConfig ?? null, "applySuccess");
    this.safetyNotifyListeners();
    return detail;
  }
}

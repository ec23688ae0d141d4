import { YYSwitchPlugin } from "#bridge/settings_plugins";
import type { ApplyResultEntity } from "#jobs/application_records";
import type { PageContext } from "#platform/page_context";
import { ResultHead } from "../result_list_provider";
import { ApplyResultService } from "../service";
import { MerchantContact } from "./merchant_contact";

/** What the applicant is told in place of the employer's own name. */
export const merchantWord = "商家";

const enterpriseWechatSwitch = "143";

/** The first row of a page that tells that an application went out: how to reach the employer, and what else to do. */
export abstract class SuccessTitle extends ResultHead {
  readonly contact: MerchantContact;

  constructor(
    /** As the host gave it; the server's answers go into it. */
    readonly resultEntity: ApplyResultEntity,
    protected readonly page: PageContext,
  ) {
    super();
    resultEntity.businessNickname = merchantWord;
    this.contact = new MerchantContact(resultEntity, page);
    this.addRemover(() => this.contact.dispose());
  }

  override load(): Promise<unknown> {
    return this.loadDetail();
  }

  /** Gives the server's answer too; null when there is none. */
  protected async loadDetail(): Promise<ApplyResultEntity | null> {
    const isWechatOn = YYSwitchPlugin.getBoolSwitch(enterpriseWechatSwitch).catch(() => false);
    const { mainPartJobApplyId: applyId } = this.resultEntity;
    const detail = await ApplyResultService.getApplySuccessTitleData({ applyId });
    if (!detail) return null;
    const { mode, autoRefund, contactWay, contactNo, wechatLink, jobWeChatIcon, companyTelephone, needPicture } =
      detail;
    Object.assign(this.resultEntity, {
      mode,
      autoRefund,
      contactWay,
      contactNo,
      wechatLink,
      jobWeChatIcon,
      companyTelephone,
      needPicture,
    });
    this.safetyNotifyListeners();
    this.resultEntity.enterpriseWechat = (await isWechatOn) ? detail.enterpriseWechat : "";
    this.safetyNotifyListeners();
    return detail;
  }
}

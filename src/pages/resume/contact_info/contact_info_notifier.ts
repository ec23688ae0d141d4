import { UKToast } from "#kit/toast";
import type { PageContext } from "#platform/page_context";
import type { MyResumeDetailEntity, OnSaved } from "#profile/records";
import { ResumeService } from "#profile/service";
import { saveChecked } from "#profile/word_check";

/** A WeChat id, or the mobile number that many use in its place. */
const wechatForm = /^([a-z][-\w]{5,19}|1\d{10})$/i;

export const isWechatId = (text: string) => wechatForm.test(text);

/** The contacts as the user is editing them; null while one was never given. */
export class ContactInfoNotifier {
  email: string | null;
  wechat: string | null;
  qq: string | null;

  constructor(
    { email, wechatContact, qqContact }: MyResumeDetailEntity,
    private readonly page: PageContext,
    private readonly onSaved: OnSaved,
  ) {
    this.email = email;
    this.wechat = wechatContact;
    this.qq = qqContact;
  }

  /** Whether the server has taken the contacts; otherwise the user is told why not. */
  async save(): Promise<boolean> {
    const { email, wechat, qq, page } = this;
    if (wechat && !isWechatId(wechat)) {
      UKToast.show("您输入的微信号有误，请检查后再提交", page);
      return false;
    }
    const form = { email, qqContact: qq, wechatContact: wechat };
    const texts = JSON.stringify(Object.values(form));
    const outcome = await saveChecked(texts, () => ResumeService.saveBaseUserInfo(form), page);
    if (outcome === "saved") this.onSaved(form);
    else if (outcome === "lost") this.onSaved();
    return outcome === "saved";
  }
}

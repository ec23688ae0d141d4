import { UKToast } from "#kit/toast";
import type { PageContext } from "#platform/page_context";
import { ResumeService } from "#profile/service";
import { changeResume, userResume } from "#profile/user_resume";
import { saveChecked } from "#profile/word_check";

/** A WeChat id, or the mobile number that many use in its place. */
const wechatForm = /^([a-z][-\w]{5,19}|1\d{10})$/i;

export const isWechatId = (text: string) => wechatForm.test(text);

type Contact = "email" | "qqContact" | "wechatContact";

/** The user's contacts while he edits them; null while one was never given. */
export class ContactInfoNotifier {
  readonly #typed: Partial<Record<Contact, string>> = {};

  constructor(private readonly page: PageContext) {}

  get contacts(): Record<Contact, string | null> {
    const { email = null, qqContact = null, wechatContact = null } = userResume.value ?? {};
    return { email, qqContact, wechatContact, ...this.#typed };
  }

  type(contact: Contact, text: string): void {
    this.#typed[contact] = text;
  }

  /** Whether the server has taken the contacts; otherwise the user is told why not. */
  async save(): Promise<boolean> {
    const { contacts: wish } = this;
    const { wechatContact } = wish;
    if (wechatContact && !isWechatId(wechatContact)) {
      UKToast.show("您输入的微信号有误，请检查后再提交", this.page);
      return false;
    }
    const send = async () => {
      const { contacts } = this;
      await ResumeService.saveBaseUserInfo(contacts);
      return contacts;
    };
    const texts = JSON.stringify(Object.values(wish));
    return (await saveChecked(texts, () => changeResume(wish, send), this.page)) === "saved";
  }
}

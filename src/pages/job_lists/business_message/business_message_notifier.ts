import { NotificationCenter } from "#bridge/notification_center";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { charactersOf } from "#kit/text_limit";
import { UKToast } from "#kit/toast";
import type { PageContext } from "#platform/page_context";
import type { BusinessMessageArguments } from "./records";
import { BusinessMessageService } from "./service";

export const longestMessage = 140;

/** The message as the user is writing it. */
export class BusinessMessageNotifier extends UKSafeChangeNotifier {
  message: string;
  /** A message that was sent before can only be sent again once it has changed. */
  canSubmit = false;

  constructor(
    private readonly pageArguments: BusinessMessageArguments,
    private readonly page: PageContext,
  ) {
    super();
    this.message = pageArguments.message;
  }

  /** What the counter shows. */
  get textLength(): number {
    return Math.min(charactersOf(this.message).length, longestMessage);
  }

  onTextChange(text: string): void {
    this.message = text;
    this.canSubmit = text !== "";
    this.safetyNotifyListeners();
  }

  async submit(): Promise<void> {
    const text = assembleMessage(this.message);
    if (!text) {
      this.onTextChange("");
      UKToast.show("留言不能为空", this.page);
      return;
    }
    const form = { partJobApplyIds: this.pageArguments.jobApplyIds, userRemark: text };
    const submit = async () => {
      await BusinessMessageService.submitMessage(form);
      this.canSubmit = false;
      this.safetyNotifyListeners();
      NotificationCenter.sendEvent("message_submit_success_notification");
    };
    const texts = { isCovered: true, done: "提交留言成功", refused: "提交留言失败" };
    if ((await saveAndTell(submit, this.page, texts)) === "saved") await this.page.pop();
  }
}

/** Blanks at both ends go; line breaks stay as the user set them. */
function assembleMessage(text: string): string {
  return text.replace(/^ +| +$/g, "");
}

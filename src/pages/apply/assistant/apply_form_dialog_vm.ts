import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import { userMessageOf, withStatusWords } from "#http/request_error";
import { jsonToId } from "#json/json_safety";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { saveChecked } from "#profile/word_check";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { type Answered, answerOf, formToSend, formToTrack, type HelperItem, readItems } from "./helper_items";
import type { CompanyVO } from "./records";
import { HelperService } from "./service";

/** From where the form was opened. */
export type HelperFromPage = "APPLY_SUCCESS" | "IM";

const trackingIds = {
  APPLY_SUCCESS: {
    dialog: ["6035", "814629790000"],
    close: ["6036", "814629792363"],
    edit: ["6037", "814629792364"],
    commit: ["6038", "814629792365"],
  },
  IM: {
    dialog: ["6058", "814729860000"],
    close: ["6059", "814729862375"],
    edit: ["6061", "814729862377"],
    commit: ["6060", "814729862376"],
  },
} as const;

/** The forms that are being sent, by application. Whoever opens one again isn't asked once more for what it says. */
const beingSent = new Map<string, Promise<unknown>>();

/** What an employer still wants to know of somebody who has applied, while the user fills it in. */
export class ApplyFormDialogVm extends UKSafeChangeNotifier {
  company: CompanyVO | null = null;
  items: HelperItem[] = [];
  /** What was known when the form came; the rest is asked for. */
  answered: Answered[] = [];
  #unanswered: HelperItem[] = [];
  /** Whether the user wants to change what is known, too. */
  isEditing = false;
  #tracked: Record<string, string> = {};

  constructor(
    readonly applyId: string,
    readonly fromPage: HelperFromPage,
    private readonly page: PageContext,
  ) {
    super();
  }

  /** Everything that the employer wants is known: the user only has to look it over. */
  get allAnsweredMode(): boolean {
    return this.#unanswered.length === 0;
  }

  get displayedItems(): readonly HelperItem[] {
    return this.isEditing ? this.items : this.#unanswered;
  }

  /** Whether there is something to ask. Only a user who wanted the form is told why there is none. */
  async getHelperEntity(isUserInitiated: boolean): Promise<boolean> {
    const tellWhyNot = (reason: string) => {
      if (isUserInitiated && reason && this.page.isInView) HostBridgePlugin.tell("nativeToast", reason);
      return false;
    };
    try {
      const load = async () => {
        await beingSent.get(this.applyId);
        const entity = await HelperService.getHelperList({ applyId: this.applyId });
        this.company = entity?.companyVO ?? null;
        this.#setHelperList(readItems(entity?.resumeOptionVOS ?? []));
      };
      const hasItems = () => this.items.length > 0 || tellWhyNot("暂无需要您填写的信息");
      return (await UKLoadingHUD.during(this.page, load, hasItems)) ?? false;
    } catch (error) {
      reportError(error);
      return tellWhyNot(userMessageOf(error));
    }
  }

  #setHelperList(items: HelperItem[]): void {
    this.items = items;
    this.#unanswered = items.filter((item) => !answerOf(item));
    this.answered = items.map(answerOf).filter((answer) => answer !== null);
    const recruitAssistant = this.allAnsweredMode ? "1" : "0";
    this.#tracked = { ...formToTrack(this.applyId, items), recruitAssistant };
  }

  edit(): void {
    this.isEditing = true;
    this.safetyNotifyListeners();
  }

  /** A tracked part of the form, with what was known when it came. */
  trackerEvent(part: keyof (typeof trackingIds)["IM"]): TrackerEventOptions {
    const [pointId, positionId] = trackingIds[this.fromPage][part];
    if (part === "dialog") return { pointId, positionId };
    return {
      pointId,
      positionId,
      moduleData: { businessId: jsonToId(this.applyId) },
      distinctFields: this.#tracked,
    };
  }

  /** Sends the answers, and tells whether the server has them now. The user is told why not. */
  async checkNameWordAndCommit(): Promise<boolean> {
    const name = this.items.map((item) => (item.kind === "text" ? item.option.locationValue : null)).find(Boolean);
    const save = async () => {
      await HelperService.saveHelperList(formToSend(this.applyId, this.items)).catch(withStatusWords);
      NotificationCenter.sendEvent("im_helper_form_commit_success_notification");
      NotificationCenter.sendEvent("userResumeInfoDidChange");
    };
    const texts = { isCovered: true, done: "", refused: "数据获取异常", lost: "数据获取异常" };
    const saving = name ? saveChecked(name, save, this.page, texts) : saveAndTell(save, this.page, texts);
    const sent = saving.catch(() => {}).finally(() => beingSent.delete(this.applyId));
    beingSent.set(this.applyId, sent);
    return (await saving) === "saved";
  }
}

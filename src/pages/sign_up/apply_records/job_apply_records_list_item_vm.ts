/*
 * Turns one application's record into what its card shows and does. The constructor works
 * everything out once: the status picks the kind of button, and the button decides whether a red
 * dot is possible. Later changes to the record are therefore not seen, so it must be corrected
 * before it comes here. A tap leads either to the contact sheet, which may change the dot, or to
 * the application's page.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import closeGlyph from "#images/iconfont/58894_close_circle.svg?raw";
import checkGlyph from "#images/iconfont/58898_check.svg?raw";
import clockGlyph from "#images/iconfont/58909_clock.svg?raw";
import cancelledGlyph from "#images/iconfont/58947_cancelled.svg?raw";
import reviewedGlyph from "#images/iconfont/58959_reviewed.svg?raw";
import { awaitsPayment } from "#jobs/application_records";
import { ChangeNotifier } from "#platform/change_notifier";
import type { PageContext } from "#platform/page_context";
import { chat, showContactSheet } from "../contact_sheet";
import type { JobApplyRecordsListResultsBean } from "./records";

type ButtonKind = "similar" | "contact" | "pay";
/** The chip's colours: something is to happen, has gone well, or is over. */
type Tone = "pending" | "good" | "over";

/**
 * Binds a status to its look and to the kind of button it calls for. The kind is just a wish: the
 * record can still withhold the button.
 */
interface AdmitStatus {
  text: string;
  glyph: string | null;
  tone: Tone | null;
  button: ButtonKind | null;
}

const evaluated: AdmitStatus = { text: "已评价", glyph: reviewedGlyph, tone: "over", button: "similar" };
const waitEnroll: AdmitStatus = { text: "待录取", glyph: clockGlyph, tone: "pending", button: "contact" };
const enrolled: AdmitStatus = { text: "已录取", glyph: checkGlyph, tone: "good", button: "contact" };
const cancelled: AdmitStatus = { text: "已取消", glyph: cancelledGlyph, tone: "over", button: "similar" };
const unEnrolled: AdmitStatus = { text: "未录取", glyph: closeGlyph, tone: "over", button: "similar" };
const waitPay: AdmitStatus = { text: "待支付", glyph: clockGlyph, tone: "pending", button: "pay" };
const unknown: AdmitStatus = { text: "未知", glyph: null, tone: null, button: null };

/**
 * The groups are flattened into one entry per code, so 25, 30 and 40 all lead to waitEnroll. If a
 * code stood in two groups, the later one would win.
 */
const statuses = new Map<number, AdmitStatus>(
  [
    { status: waitEnroll, secondStatuses: [25, 30, 40] },
    { status: enrolled, secondStatuses: [50, 51, 99, 100] },
    { status: cancelled, secondStatuses: [7, 8] },
    { status: unEnrolled, secondStatuses: [4, 5, 6, 10, 15, 20] },
    { status: waitPay, secondStatuses: [awaitsPayment] },
  ].flatMap(({ status, secondStatuses }) => secondStatuses.map((code) => [code, status] as const)),
);

/**
 * An evaluation is looked at first and hides the progress: secondStatus 25 with evaluationStatus
 * 40 is 已评价, not 待录取. A missing secondStatus is looked up as 0 and ends as unknown, like any code
 * outside the groups.
 */
function statusOf({ evaluationStatus, secondStatus }: JobApplyRecordsListResultsBean): AdmitStatus {
  if (evaluationStatus === 20 || evaluationStatus === 40) return evaluated;
  return statuses.get(secondStatus ?? 0) ?? unknown;
}

/** What the list shows of one application, and what can be done with it there. */
export class JobApplyRecordsListItemVM extends ChangeNotifier {
  readonly title: string;
  readonly salaryText: string;
  readonly placeText: string;
  readonly status: AdmitStatus;
  readonly button: { kind: ButtonKind; title: string } | null;
  readonly showBottomRow: boolean;
  /** Draws the user's eye to an employer who was never contacted. */
  showRedDot: boolean;

  constructor(
    readonly record: JobApplyRecordsListResultsBean,
    readonly isFirstPage: boolean,
    marksNewContacts: boolean,
  ) {
    super();
    const { distance, partJobAddressDetail, companyAccountId } = record;
    this.title = record.partJobTitle ?? "";
    this.salaryText = record.salaryRange ?? "";
    // An empty address falls back just like a missing one. Distance "2km" with no address gives
    // "2km | 不限工作地点".
    this.placeText = `${distance ? `${distance} | ` : ""}${partJobAddressDetail || "不限工作地点"}`;
    // The order matters from here on: #createButton reads the status, and the lines after it read
    // the button.
    this.status = statusOf(record);
    this.button = this.#createButton();
    this.showBottomRow = this.button === null || Boolean(companyAccountId);
    // Compared with false on purpose: null means that the server didn't say, and then no dot is
    // shown. Chats get none either.
    this.showRedDot =
      this.button?.kind === "contact" &&
      marksNewContacts &&
      record.partJobContactWay !== chat &&
      record.userContacted === false;
  }

  get hasEnded(): boolean {
    return this.status.tone === "over";
  }

  #createButton(): JobApplyRecordsListItemVM["button"] {
    const { button: kind } = this.status;
    const { showContact, partJobContactWay } = this.record;
    // Similar jobs are offered whatever showContact says, so this has to come before the check on
    // it.
    if (kind === "similar") return { kind, title: "相似推荐" };
    // Contact and payment need showContact to be true; null counts as a refusal. An unknown status
    // has no kind and ends here too.
    if (!kind || !showContact) return null;
    if (kind === "pay") return { kind, title: "去支付" };
    return { kind, title: partJobContactWay === chat ? "立即沟通" : "联系商家" };
  }

  async tapButton(page: PageContext): Promise<void> {
    // The contact sheet is awaited, so the caller's action lasts until the sheet has answered.
    // Payment has no step of its own here: it opens the application's page, as a tap on the card
    // does.
    if (this.button?.kind === "contact") await this.#contact(page);
    else this.jumpApplyDetail(page, this.button?.kind === "similar");
  }

  /** Opens the application, at its similar jobs if these are what the user wants. */
  jumpApplyDetail(page: PageContext, similar: boolean): void {
    const { partJobApplyId, partJobId } = this.record;
    // At most one of the two scroll flags is true. For a cancelled application, a tap on the card
    // scrolls to the status, while the button 相似推荐 scrolls to the similar jobs. Missing ids go out
    // as empty strings.
    void MrvPageRouter.open(page, "PUSH_USER_PART_JOB_APPLY_DETAIL_PAGE", {
      partJobApplyId: partJobApplyId ?? "",
      partJobId: partJobId ?? "",
      scrollApplyStatus: !similar && this.hasEnded,
      scrollSimlarList: similar,
      isToRecommend: similar,
    });
  }

  async #contact(page: PageContext): Promise<void> {
    const hasContacted = await showContactSheet(page, this.record, "MRV104913191004");
    this.showRedDot = !hasContacted;
    // The dot is a plain field, so the card's button learns of its change only through this call.
    this.notifyListeners();
  }
}

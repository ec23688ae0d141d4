import { NotificationCenter } from "#bridge/notification_center";
import { RequestError, serverErrorText, ToastErrorException } from "#http/request_error";
import { ApplicationFee } from "#jobs/application_fee";
import type { JobEntity } from "#jobs/job_records";
import { fetchRecommendedJobs } from "#jobs/recommended_jobs";
import { type SaveOutcome, saveAndTell } from "#kit/form/save_and_tell";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { SignDetailBean } from "./records";
import { SignDetailService } from "./service";
import { statusOf } from "./sign_up_status";

const failureTexts = { refused: serverErrorText, lost: "Nobnob开小差了，请稍后重试" };

/** Loads one application, and loads it again whenever something has come of it. */
export class SignDetailViewModel extends UKPageViewProvider<SignDetailBean> {
  /** The employer answers, and the user pays, rates and complains on other pages. */
  override isOfTheVisit = true;
  /** Null as long as none are known. */
  similarJobs: JobEntity[] | null = null;

  constructor(
    page: PageContext,
    private readonly partJobApplyId: string,
    /** Whether the user has come for the similar jobs. */
    readonly startsAtSimilarJobs: boolean,
  ) {
    super(page);
  }

  override init(): void {
    super.init();
    for (const event of ["message_submit_success_notification", "apply_pay_notification"] as const) {
      this.addRemover(NotificationCenter.addEventListener(event, () => void this.reloadChanged()));
    }
  }

  /** The loaded application, for what stands on the page; an empty one while there is none. */
  get signUp(): SignDetailBean {
    return this.data ?? new SignDetailBean();
  }

  protected override async onRequest(): Promise<SignDetailBean> {
    const { partJobApplyId } = this;
    const signUp = await SignDetailService.getSignDetail({ partJobApplyId });
    if (!signUp) throw new ToastErrorException(); // no page says that there is no application
    const order = signUp.userApplyOrderVO;
    if (order) (await atMost(aMoment, ApplicationFee.of(partJobApplyId)))?.correct(order);
    if (!signUp.partJob || this.similarJobs?.length) return signUp; // the user may be reading them
    const jobs = this.#loadSimilarJobs(String(signUp.partJobId)).catch(reportError);
    const beginsFurtherDown = this.startsAtSimilarJobs || statusOf(signUp)?.comesFirst;
    if (beginsFurtherDown) await atMost(aMoment, jobs); // there is no scrolling without them
    return signUp;
  }

  async #loadSimilarJobs(partJobId: string): Promise<void> {
    this.similarJobs = (await fetchRecommendedJobs("16", "2", partJobId)) ?? this.similarJobs;
    this.safetyNotifyListeners();
  }

  /** Runs a request behind the loading overlay. Null after a failure, which the user is told, and when he hasn't waited. */
  async ask<T>(request: () => Promise<T>): Promise<T | null> {
    let answer: T | null = null;
    const run = async () => {
      answer = await request();
    };
    const outcome = await saveAndTell(run, this.page, { done: "", isCovered: true, ...failureTexts });
    return outcome === "saved" ? answer : null;
  }

  /** The same for what changes the application. The request gives what to tell the user, "" for nothing. */
  async change(request: () => Promise<string>): Promise<SaveOutcome> {
    let told = "";
    const run = async () => {
      told = await request();
    };
    const outcome = await this.changeAndReload(run, failureTexts);
    if (outcome === "saved") this.toastMsg(told);
    return outcome;
  }

  /** Cancels what still can be: it may be cancelled already, be it for another reason, although the page didn't show it. */
  cancel(isPossible: (signUp: SignDetailBean) => boolean, request: () => Promise<unknown>): Promise<SaveOutcome> {
    return this.change(async () => {
      if (!(await this.makeCurrent())) throw RequestError.lost();
      if (isPossible(this.signUp)) await request();
      return "";
    });
  }
}

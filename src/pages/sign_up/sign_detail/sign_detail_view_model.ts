import { NotificationCenter } from "#bridge/notification_center";
import { serverErrorText, ToastErrorException } from "#http/request_error";
import { payStatuses } from "#jobs/application_records";
import type { JobEntity } from "#jobs/job_records";
import { fetchRecommendedJobs } from "#jobs/recommended_jobs";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { SignDetailBean } from "./records";
import { SignDetailService } from "./service";

const failureTexts = { refused: serverErrorText, lost: "Nobnob开小差了，请稍后重试" };

/** Loads one application, and loads it again whenever something has come of it. */
export class SignDetailViewModel extends UKPageViewProvider<SignDetailBean> {
  /** Null until they are known. */
  similarJobs: JobEntity[] | null = null;
  /** What was loaded is known to be out of date. */
  #hasChanged = false;
  /** It may be: the user has been where the application changes, or a load has failed. */
  #mayHaveChanged = false;

  constructor(
    page: PageContext,
    private readonly partJobApplyId: string,
  ) {
    super(page);
  }

  override init(): void {
    super.init();
    for (const event of ["message_submit_success_notification", "apply_pay_notification"]) {
      this.addRemover(NotificationCenter.addEventListener(event, () => void this.reloadChanged()));
    }
    this.addRemover(this.page.observe({ onPageShow: () => this.#onReturn() }));
  }

  /** The loaded application, for what stands on the page; an empty one while there is none. */
  get signUp(): SignDetailBean {
    return this.data ?? new SignDetailBean();
  }

  protected override async onRequest(): Promise<SignDetailBean> {
    this.#mayHaveChanged = false;
    const signUp = await SignDetailService.getSignDetail({ partJobApplyId: this.partJobApplyId });
    if (!signUp) throw new ToastErrorException(); // no page says that there is no application
    return signUp;
  }

  protected override onPageSuccess(signUp: SignDetailBean): void {
    this.#hasChanged = false;
    super.onPageSuccess(signUp);
    if (signUp.partJob) this.#loadSimilarJobs(String(signUp.partJobId)).catch(reportError);
  }

  async #loadSimilarJobs(partJobId: string): Promise<void> {
    const isNewest = this.beginLoad("similar jobs");
    const jobs = await fetchRecommendedJobs("16", "2", partJobId);
    if (!isNewest() || (jobs.length === 0 && this.similarJobs)) return;
    this.similarJobs = jobs;
    this.safetyNotifyListeners();
  }

  /** Shows what has become of the application, with the page where it is. */
  async reloadChanged(): Promise<void> {
    this.#hasChanged = true;
    await this.onlyRequest();
  }

  /** For pages of the host on which the user may change the application. */
  reloadOnReturn(): void {
    this.#mayHaveChanged = true;
  }

  #onReturn(): void {
    const awaitsPayment = this.data?.payStatus === payStatuses.waiting;
    if (this.#mayHaveChanged || awaitsPayment) void this.onlyRequest();
  }

  /** An application that has changed must not go on offering what it did. */
  protected override async onError(error: unknown): Promise<void> {
    this.#mayHaveChanged = true;
    await super.onError(error);
    if (!this.#hasChanged || !this.data) return;
    this.replaceData(null);
    await this.setErrorTypeState();
  }

  /** Runs a request behind the loading overlay. A failure gives null, and the user is told. */
  async ask<T>(request: () => Promise<T>): Promise<T | null> {
    let answer: T | null = null;
    const run = async () => {
      answer = await request();
    };
    await UKLoadingHUD.during(this.page, () => saveAndTell(run, this.page, { done: "", ...failureTexts }));
    return answer;
  }

  /**
   * The same for what changes the application: the overlay stays until the page no longer offers what it did. The
   * request gives what to tell the user, "" for nothing.
   */
  async change(request: () => Promise<string>): Promise<void> {
    const done = await this.ask(async () => {
      const told = await request();
      await this.reloadChanged();
      return told;
    });
    this.toastMsg(done);
  }
}

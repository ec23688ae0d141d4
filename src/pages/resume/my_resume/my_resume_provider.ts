import { NotificationCenter } from "#bridge/notification_center";
import { unansweredChanges } from "#http/server_state";
import { UKLoadingHUD } from "#kit/loading_hud";
import { RefreshType, UKPageViewProvider } from "#kit/page/page_view_provider";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { cloudResumeScenes } from "#profile/cloud_resume/cloud_resume";
import { CloudResumeSync } from "#profile/cloud_resume/cloud_resume_sync";
import { MyResumeDetailEntity, type ResumeChanges } from "#profile/records";
import { ResumeService } from "#profile/service";
import type { LazySheet } from "./lazy_sheet";
import { MyResumePageViewNotifier } from "./my_resume_page_view_notifier";

/** Events after which the resume has to be fetched again. */
const resumeChanges = ["realNameAuthSuccess", "editJobIntentionSuccess"] as const;

export class MyResumeProvider extends UKPageViewProvider<MyResumeDetailEntity> {
  override needsLogin = true;
  readonly notifier = new MyResumePageViewNotifier();
  readonly cloudResume: CloudResumeSync;
  /** Whether the server may have another resume than the page. */
  #isInDoubt = false;

  constructor(page: PageContext) {
    super(page);
    this.cloudResume = new CloudResumeSync(page, {
      inStepText: "同步成功",
      onChanged: () => this.take(),
      restartScene: cloudResumeScenes.authorizedBanner,
      // Other pages stop offering what the server has by now.
      onFetched: () => NotificationCenter.sendEvent("userResumeInfoDidChange"),
    });
  }

  override init(): void {
    super.init();
    this.cloudResume.init();
    for (const part of [this.notifier, this.cloudResume]) this.addRemover(() => part.dispose());
    for (const event of resumeChanges) this.addRemover(NotificationCenter.addEventListener(event, () => this.take()));
  }

  protected override async onRequest(refreshType: RefreshType): Promise<MyResumeDetailEntity> {
    if (refreshType === RefreshType.first) this.cloudResume.queryAuthorizeStatus();
    const resume = await ResumeService.getResumeDetail();
    // A banner that comes later would push the resume away under the user's finger.
    if (refreshType === RefreshType.first) await atMost(aMoment, this.cloudResume.isKnown);
    return resume;
  }

  protected override showData(resume: MyResumeDetailEntity): void {
    super.showData(resume);
    this.#isInDoubt = unansweredChanges() !== null;
    this.notifier.countTo(resume.resumePercent ?? 0, resume.competitive ?? 0);
  }

  /**
   * Shows what the server has just taken, so that a sheet that opens now has it too, and fetches what follows from it,
   * such as the score. Should that be lost, what was saved stays. Without changes nobody knows what the server has: the
   * answer to a save was lost, or the cloud resume was taken over.
   */
  readonly take = (changes?: ResumeChanges): void => {
    if (changes && this.data) this.data = new MyResumeDetailEntity({ ...this.data, ...changes });
    else this.#isInDoubt = true;
    this.reloadData();
    if (!this.isDisposed && this.state !== "toLogin") void this.onlyRequest();
  };

  /**
   * Opens a sheet that edits the resume. The resume is fetched before when the server may have another one, which the
   * sheet would undo, and when there are no options for it, because an entry that was saved a moment ago has no id yet.
   * Nothing opens when that fails, which the user is told.
   */
  async edit<Options>(
    sheet: LazySheet<Options & { onSaved: MyResumeProvider["take"] }>,
    optionsFor: (resume: MyResumeDetailEntity) => Options | null,
  ): Promise<void> {
    const newest = (isNewest: boolean) => (isNewest && this.data ? optionsFor(this.data) : null);
    const options = newest(!this.#isOld) ?? (await UKLoadingHUD.during(this.page, () => this.#fetchNewest(), newest));
    if (options) await sheet.open({ ...options, onSaved: this.take }, this.page);
  }

  /** A form that was closed while it is saved waits for that itself. */
  get #isOld(): boolean {
    const hasWaitingForm = this.page.overlay.layers.some(({ isAside }) => isAside);
    return this.#isInDoubt || (!hasWaitingForm && unansweredChanges() !== null);
  }

  async #fetchNewest(): Promise<boolean> {
    const before = this.data;
    await unansweredChanges();
    await this.load(RefreshType.pullDown);
    return this.data !== before;
  }

  /** Nothing of the user stays on the screen, also should the host keep the page. */
  protected override observedLogout(): void {
    this.state = "toLogin";
    void this.page.pop();
  }
}

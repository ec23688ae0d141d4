import { NotificationCenter } from "#bridge/notification_center";
import { RequestError } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { RefreshType, UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { cloudResumeScenes } from "#profile/cloud_resume/cloud_resume";
import { CloudResumeSync } from "#profile/cloud_resume/cloud_resume_sync";
import { MyResumeDetailEntity, type ResumeChanges } from "#profile/records";
import { ResumeService } from "#profile/service";
import { MyResumePageViewNotifier } from "./my_resume_page_view_notifier";

/** Events after which the resume has to be fetched again. */
const resumeChanges = ["realNameAuthSuccess", "editJobIntentionSuccess"];

export class MyResumeProvider extends UKPageViewProvider<MyResumeDetailEntity> {
  override needsLogin = true;
  readonly notifier = new MyResumePageViewNotifier();
  readonly cloudResume: CloudResumeSync;

  constructor(page: PageContext) {
    super(page);
    this.cloudResume = new CloudResumeSync(page, {
      inStepText: "同步成功",
      onChanged: this.reload,
      restartScene: cloudResumeScenes.authorizedBanner,
    });
  }

  override init(): void {
    super.init();
    this.cloudResume.init();
    for (const part of [this.notifier, this.cloudResume]) this.addRemover(() => part.dispose());
    for (const event of resumeChanges) this.addRemover(NotificationCenter.addEventListener(event, this.reload));
  }

  protected override async onRequest(refreshType: RefreshType): Promise<MyResumeDetailEntity> {
    // Asked at the same time: a banner that comes later would push the resume away under the user's finger.
    if (refreshType === RefreshType.first) this.cloudResume.queryAuthorizeStatus();
    const resume = await ResumeService.getResumeDetail();
    if (!resume) throw RequestError.lost();
    return resume;
  }

  protected override showData(resume: MyResumeDetailEntity): void {
    super.showData(resume);
    this.notifier.countTo(resume.resumePercent ?? 0, resume.competitive ?? 0);
  }

  /**
   * Shows what the server has just taken, so that a sheet that opens now has it too, and fetches what follows from it,
   * such as the score. Should that be lost, what was saved stays.
   */
  readonly take = (changes: ResumeChanges = {}): void => {
    if (this.data) this.data = new MyResumeDetailEntity({ ...this.data, ...changes });
    this.reloadData();
    void this.reload();
  };

  /**
   * Gives an entry as the server has it. One that was saved a moment ago has no id yet, without which it can't be
   * changed: then the resume is fetched first. Nothing when that fails, which the user is told.
   */
  async identify<Entry>(
    entry: Entry,
    id: number | null,
    find: (resume: MyResumeDetailEntity) => Entry | null | undefined,
  ): Promise<Entry | null | undefined> {
    if (id !== null) return entry;
    const before = this.data;
    await UKLoadingHUD.during(this.page, () => this.load(RefreshType.pullDown));
    return this.data && this.data !== before ? find(this.data) : null;
  }

  /** Fetches the resume after a change, while the page goes on showing the old one. */
  readonly reload = async (): Promise<void> => {
    if (!this.isDisposed && this.state !== "toLogin") await this.onlyRequest();
  };

  /** Nothing of the user stays on the screen: no open sheet and, should the host keep the page, no resume. */
  protected override observedLogout(): void {
    this.state = "toLogin";
    this.page.overlay.closeAll();
    this.page.pop().catch(reportError);
  }
}

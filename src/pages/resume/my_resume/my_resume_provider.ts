import { NotificationCenter } from "#bridge/notification_center";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { authorization } from "#profile/cloud_resume/authorization";
import { CloudResumeSync } from "#profile/cloud_resume/cloud_resume_sync";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import type { MyResumeDetailEntity } from "#profile/records";
import { userResume } from "#profile/user_resume";
import { MyResumePageViewNotifier } from "./my_resume_page_view_notifier";

/** Events after which the resume has to be fetched again. */
const resumeChanges = ["realNameAuthSuccess", "editJobIntentionSuccess"] as const;

export class MyResumeProvider extends UKPageViewProvider<MyResumeDetailEntity> {
  override needsLogin = true;
  readonly notifier = new MyResumePageViewNotifier();
  readonly cloudResume: CloudResumeSync;
  #stopFollowing: Remover | null = null;

  constructor(page: PageContext) {
    super(page);
    this.cloudResume = new CloudResumeSync(page, {
      inStepText: "同步成功",
      onChanged: () => userResume.refresh(),
      restartScene: cloudResumeScenes.authorizedBanner,
      // Other pages stop offering what the server has by now.
      onFetched: () => NotificationCenter.sendEvent("userResumeInfoDidChange"),
    });
  }

  override init(): void {
    super.init();
    this.cloudResume.init();
    for (const part of [this.notifier, this.cloudResume]) this.addRemover(() => part.dispose());
    for (const event of resumeChanges) {
      this.addRemover(NotificationCenter.addEventListener(event, () => userResume.refresh()));
    }
    this.addRemover(authorization.follow(this.page));
    this.addRemover(userResume.addListener(() => this.#showNewest()));
  }

  /** What is known already shows at once; the newest follows. */
  protected override async onRequest(): Promise<MyResumeDetailEntity | null> {
    const asked = userResume.value ?? userResume.load();
    this.#stopFollowing ??= this.addRemover(userResume.follow(this.page));
    await asked;
    // A banner that comes later would push the resume away under the user's finger.
    await atMost(aMoment, authorization.current().catch(reportError));
    return userResume.value ?? null;
  }

  #showNewest(): void {
    const { value } = userResume;
    if (value && value !== this.data && this.state !== "onLoading") this.showData(value);
  }

  /** What is on the screen keeps itself true. */
  override renew(): void {
    if (!this.data) super.renew();
  }

  protected override showData(resume: MyResumeDetailEntity): void {
    super.showData(resume);
    this.notifier.countTo(resume.resumePercent ?? 0, resume.competitive ?? 0);
  }

  /** Nothing of the user stays on the screen, also should the host keep the page. */
  protected override observedLogout(): void {
    this.state = "toLogin";
    void this.page.pop();
  }
}

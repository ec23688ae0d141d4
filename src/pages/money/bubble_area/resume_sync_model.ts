import type { PageContext } from "#platform/page_context";
import { startAuthorization } from "#profile/cloud_resume/cloud_resume";
import { CloudResumeSync } from "#profile/cloud_resume/cloud_resume_sync";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";

/** Has the user authorise the cloud resume, which pays coins, whatever it says. */
export class ResumeSyncModel extends CloudResumeSync {
  constructor(page: PageContext, onSynced: () => void) {
    super(page, { inStepText: "同步成功", onChanged: onSynced, restartScene: cloudResumeScenes.authorizedBanner });
  }

  /** Only users who have Alipay are offered these coins. */
  goResumeAuthorization(): Promise<void> {
    return this.startAuthorize(cloudResumeScenes.coins, startAuthorization);
  }

  protected override takeOver(): () => unknown {
    return this.endInStep();
  }
}

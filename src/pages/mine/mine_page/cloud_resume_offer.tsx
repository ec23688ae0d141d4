import { AssetImage } from "#kit/asset_image";
import { DialogUtil, useClose } from "#kit/dialog_util";
import { getAppVersion } from "#platform/package_info";
import type { PageContext } from "#platform/page_context";
import { preferences } from "#platform/preferences";
import { CloudResumeSync } from "#profile/cloud_resume/cloud_resume_sync";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./cloud_resume_offer.module.css";

/** Where the module keeps the version of the app that has made the offer last. */
const offeredVersion = "AuthorizeCurrentVersionKey";

/** Fills the resume of a user from the Alipay cloud resume, in one tap. */
export class CloudResumeOffer extends CloudResumeSync {
  constructor(
    private readonly tab: PageContext,
    onChanged: () => void,
  ) {
    super(tab, { inStepText: "信息同步成功", onChanged, restartScene: cloudResumeScenes.mineOffer });
  }

  /**
   * Makes the offer once in each version of the app. It covers nothing: it waits for a visit on which the user does
   * nothing else.
   */
  async show(isStillWanted: () => boolean): Promise<void> {
    const version = await getAppVersion();
    const isFree = isStillWanted() && this.tab.isShown && !this.tab.overlay.takesBack;
    if (!isFree || preferences.get(offeredVersion) === version) return;
    preferences.set(offeredVersion, version);
    if (preferences.get(offeredVersion) !== version) return; // it would come up at every visit
    const authorize = () => this.startAuthorize(cloudResumeScenes.mineOffer);
    await DialogUtil.showBottomDialog(() => <MineAuthorizeAlertView onConfirm={authorize} />, this.tab);
  }
}

const advantages = [
  { icon: "images/mine/mine_authorize_alert_edit.png", text: "简历免手填" },
  { icon: "images/mine/mine_authorize_alert_trust.png", text: "更受雇主信任" },
  { icon: "images/mine/mine_authorize_alert_protect.png", text: "优先推荐" },
];

const confirmEvent = { positionId: "814216061416", remark: JSON.stringify({ cloudResumeScene: "1" }) };

function MineAuthorizeAlertView({ onConfirm }: { onConfirm: () => unknown }) {
  const close = useClose();
  const confirm = () => {
    close();
    onConfirm();
  };
  return (
    <section class={css.panel}>
      <AssetImage class={css.logo} name="images/mine/mine_authorize_alert_logo.png" />
      <h2>支付宝一键完善简历</h2>
      <ul>
        {advantages.map(({ icon, text }) => (
          <li key={text}>
            <AssetImage name={icon} />
            {text}
          </li>
        ))}
      </ul>
      <TrackedButton event={confirmEvent} onTap={confirm} class={css.confirm}>
        <AssetImage name="images/mine/mine_authorize_alert_zfb.png" />
        一键完善
      </TrackedButton>
      <TrackedButton event={{ positionId: "814216061417" }} onTap={() => close()} class={css.close} aria-label="关闭">
        <AssetImage name="images/mine/mine_authorize_alert_close.png" />
      </TrackedButton>
    </section>
  );
}

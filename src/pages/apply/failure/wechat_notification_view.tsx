/*
 * Draws the offer of WeChat notices. `WechatNotificationView` holds whether it was closed, and
 * `Offer` decides from the page's loading state and the known binding whether to show anything. It
 * needs a `UKPageViewProvider` provided above it.
 */
import { useState } from "preact/hooks";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { assetUrl } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { useKnown } from "#kit/known";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { du } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { openWechatNotification, wechatBinding } from "#profile/wechat_notices";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import css from "./wechat_notification_view.module.css";

const fade = { backgroundImage: `url("${assetUrl("images/apply/bg_wechat_notification_white.png")}")` };
const card = { backgroundImage: `url("${assetUrl("images/apply/bg_wechat_notification.webp")}")` };

/** Offers notices by WeChat at the bottom of a page, until the user has them or closes the offer. */
export function WechatNotificationView() {
  // This is local state, so a page that is opened anew makes the offer again.
  const [isClosed, setClosed] = useState(false);
  return isClosed ? null : <Offer close={() => setClosed(true)} />;
}

function Offer({ close }: { close: () => void }) {
  const page = usePageContext();
  const isLoading = useNotifier(useProvided(UKPageViewProvider), ({ state }) => state === "onLoading");
  const { value: isBound, hasFailed } = useKnown(wechatBinding);
  const open = useOpening(() => openWechatNotification(page));
  // While the binding is still being looked up, nothing shows, so a user who already has the
  // notices doesn't see the offer flash by. If the lookup failed and left no value, the offer does
  // show. The check stands below the hooks because they must run in the same order on each render.
  if (isLoading || isBound || (isBound === undefined && !hasFailed)) return null;
  return (
    <TrackerContainer event={{ positionId: "822228650000" }} class={css.bar} style={fade}>
      <div class={css.card} style={card}>
        <p>
          <b>开启微信提醒</b>
          不错过重要求职消息！
        </p>
        <TrackerContainer event={{ positionId: "822228652230" }} onTap={open} class={css.button}>
          立即开启
        </TrackerContainer>
        <TrackedButton event={{ positionId: "822228652231" }} onTap={close} class={css.close} aria-label="关闭">
          <CustomIcon glyph={closeGlyph} size={du(16)} />
        </TrackedButton>
      </div>
    </TrackerContainer>
  );
}

import { useEffect, useState } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { HostPushSwitchPlugin } from "#bridge/push_plugins";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import { AssetImage } from "./asset_image";
import { CustomIcon } from "./icon";
import { Known, useAnswer, useKnown } from "./known";
import { usePlaceAbove } from "./page/place_above";
import css from "./push_tips_widget.module.css";
import { px } from "./screen_util";
import { useHostAction } from "./single_action";

interface Props {
  /** By which the host knows the banner's text. */
  acmKey: "PUSH_GUIDE_VIEW_ACM_OTHER" | "PUSH_GUIDE_VIEW_ACM_FOUND";
  /** By which the host decides whether this place shows the banner. */
  tipsKey:
    | "PUSH_GUIDE_VIEW_FOUND"
    | "PUSH_GUIDE_VIEW_FOUND_PUBLIC_WELFARE"
    | "PUSH_GUIDE_VIEW_MINE_APPLY_RECORD"
    | "PUSH_GUIDE_VIEW_MINE"
    | "PUSH_GUIDE_VIEW_MINE_COLLECT"
    | "PUSH_GUIDE_VIEW_IM_SYSTEM";
  /** Dark ones lie over the page's content, light ones above it. */
  isDark?: boolean;
}

/** Whether the host finds that a place should show the banner. An answer that doesn't say so changes nothing. */
function findOut(tipsKey: Props["tipsKey"]): Known<boolean> {
  const ask = async () => (await HostPushSwitchPlugin.getPushTipsVisible(tipsKey)) ?? known.value ?? false;
  const known: Known<boolean> = new Known(ask, { isOfUser: false });
  return known;
}

/** Asks the user to switch notifications on, for as long as the host finds that it should. */
export function PushTipsWidget({ acmKey, tipsKey, isDark = false }: Props) {
  const page = usePageContext();
  const tips = useKnown(useOwned(() => findOut(tipsKey)));
  const isVisible = useAnswer(tips) ?? null;
  const place = usePlaceAbove(!isDark && isVisible);
  const [content, setContent] = useState("开启消息通知，避免错过报名最新进度");
  useEffect(() => {
    const showContent = async () => setContent((await HostPushSwitchPlugin.getAcmContent(acmKey)) ?? content);
    void showContent();
    return NotificationCenter.addEventListener("NotifyStatusDidChange", () => void tips.refresh());
  }, []);

  const { run: openSettings } = useHostAction(async () => {
    await HostPushSwitchPlugin.goPushSetting(page);
    await tips.refresh();
  });
  const close = () => {
    place.close();
    tips.set(false);
    HostPushSwitchPlugin.close(tipsKey);
  };
  const banner = (
    <div class={`${css.banner} ${isDark ? css.dark : ""}`} style={{ visibility: isVisible ? undefined : "hidden" }}>
      <AssetImage class={css.icon} name="images/permission/push_tips_icon.png" />
      <span class={css.content}>{content}</span>
      <TrackerContainer class={css.button} event={{ positionId: "817213700000", remark: tipsKey }} onTap={openSettings}>
        <AssetImage name="images/permission/push_tips_button_icon.png" alt="开启" />
      </TrackerContainer>
      <TrackedButton
        class={css.close}
        event={{ positionId: "817213710000", remark: tipsKey }}
        onTap={close}
        aria-label="关闭"
      >
        <CustomIcon glyph={closeGlyph} size={px(16)} />
      </TrackedButton>
    </div>
  );
  return isDark ? isVisible && banner : place.around(banner);
}

/*
 * Shows up to two tips in a carousel above the page, each with a button to switch notices on and
 * one to close the tip. A check runs on mount, when the app comes to the foreground while this
 * page is shown, and after a visit to the host's push settings. Each check goes through `findTips`
 * and puts its answer into `tips`, which the drawing reads. Checks can overlap, so they share a
 * counter, and an answer overtaken by a newer check or by a close is dropped.
 */
import { useEffect, useRef, useState } from "preact/hooks";
import { HostPushSwitchPlugin } from "#bridge/push_plugins";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { AssetImage, assetUrl } from "#kit/asset_image";
import { Carousel } from "#kit/carousel";
import { CustomIcon } from "#kit/icon";
import { usePlaceAbove } from "#kit/page/place_above";
import { px } from "#kit/screen_util";
import { useHostAction } from "#kit/single_action";
import { reportError } from "#platform/errors";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { openWechatNotification, wechatBinding } from "#profile/wechat_notices";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./notice_tip_banner_view.module.css";

const guideKey = "PUSH_GUIDE_VIEW_APPLY_SUCCESS";
const contentKey = "PUSH_GUIDE_VIEW_ACM_OTHER";
const turnTime = 5000;

interface NoticeItemModel {
  text: string;
  icon: string;
  buttonEvent: TrackerEventOptions;
  closeEvent: TrackerEventOptions;
}

const systemTip: NoticeItemModel = {
  text: "开启消息通知，不错过重要求职消息！",
  icon: "images/apply/apply_system_notice_tip_icon.png",
  buttonEvent: { positionId: "814614901292", pointId: "1393" },
  closeEvent: { positionId: "814614901293", pointId: "1394" },
};
const wechatTip: NoticeItemModel = {
  text: "开启微信提醒，不错过重要求职消息！",
  icon: "images/apply/apply_wechat_notice_tip_icon.png",
  buttonEvent: { positionId: "814628732239", pointId: "5584" },
  closeEvent: { positionId: "814628732240", pointId: "5585" },
};
const ground = { backgroundImage: `url("${assetUrl("images/apply/apply_bg_notice_tip_icon.png")}")` };

/** Asks the user to switch on the notices that still are off: those of the system, those by WeChat. */
export function NoticeTipBannerView() {
  const page = usePageContext();
  // Null until the first answer is in, which `usePlaceAbove` gets to see as null rather than
  // false. An empty list means that there is nothing to ask for.
  const [tips, setTips] = useState<NoticeItemModel[] | null>(null);
  // A copy for this banner, because `findTips` writes the host's text into it and `systemTip` is
  // shared by the module. The object stays the same from check to check, so `close` can find it by
  // identity.
  const [pushTip] = useState({ ...systemTip });
  const place = usePlaceAbove(tips && tips.length > 0);
  const latestCheck = useRef(0);

  const check = async () => {
    const number = ++latestCheck.current;
    const found = await findTips(pushTip);
    // A null answer keeps the tips on the screen. If there are none yet, it becomes an empty list,
    // so the state doesn't stay null.
    if (number === latestCheck.current) setTips((before) => found ?? before ?? []);
  };
  useEffect(() => void check(), []);
  usePageObserver({ onForeground: () => page.isShown && void check() });

  const { run: open } = useHostAction(async (tip: NoticeItemModel) => {
    if (tip === wechatTip) return openWechatNotification(page);
    await HostPushSwitchPlugin.goPushSetting(page);
    await check();
  });
  const close = (tip: NoticeItemModel) => {
    // Example: check 3 is waiting when the user closes a tip. The counter goes to 4, and the
    // answer of check 3 no longer matches.
    latestCheck.current++; // an answer under way would bring the tip back
    const others = tips?.filter((other) => other !== tip) ?? [];
    if (others.length === 0) place.close();
    setTips(others);
    // The same key that `findTips` asks with. The host is told of a closed system tip, while
    // closing the WeChat tip changes just the list here.
    if (tip !== wechatTip) HostPushSwitchPlugin.close(guideKey);
  };
  if (!tips?.length) return place.around(<div class={css.place} />);
  return place.around(
    <div class={`${css.place} ${css.banner}`} style={ground}>
      <Carousel axis="y" autoplayDelay={turnTime} class={css.tips}>
        {tips.map((tip) => (
          <div key={tip.icon} class={css.tip}>
            <AssetImage name={tip.icon} />
            <span class={css.text}>{tip.text}</span>
            <TrackerContainer event={tip.buttonEvent} onTap={() => open(tip)} class={css.button}>
              立即开启
            </TrackerContainer>
            <TrackedButton event={tip.closeEvent} onTap={() => close(tip)} class={css.close} aria-label="关闭">
              <CustomIcon glyph={closeGlyph} size={px(16)} />
            </TrackedButton>
          </div>
        ))}
      </Carousel>
    </div>,
  );
}

/** What can't be learnt counts as switched off. Null when the host's answer has no sense. */
async function findTips(pushTip: NoticeItemModel): Promise<NoticeItemModel[] | null> {
  const unknown = (error: unknown) => {
    reportError(error);
    return null;
  };
  const [text, isPushWanted] = await Promise.all([
    HostPushSwitchPlugin.getAcmContent(contentKey).catch(unknown),
    HostPushSwitchPlugin.getPushTipsVisible(guideKey).catch(unknown),
    wechatBinding.refresh(),
  ]);
  if (text !== null) pushTip.text = text;
  // The host answered, but with no value. That differs from null, which `unknown` gives after a
  // failed call.
  if (isPushWanted === undefined) return null;
  // Both true and null lead to the tip: with a failed call and no WeChat binding the result is
  // `[pushTip, wechatTip]`.
  const tips = isPushWanted === false ? [] : [pushTip];
  return wechatBinding.value ? tips : [...tips, wechatTip];
}

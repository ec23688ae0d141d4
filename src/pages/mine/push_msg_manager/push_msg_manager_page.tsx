/*
 * Lays out the message settings: the system's notice switch, the message types, the WeChat notices
 * and the ways of announcing. The values live in the shared switchGroups, pushState and
 * wechatBinding, which the page reads through useKnown, so a change made in message_settings comes
 * back as a new render. The host's status event is fed into takeSystemState, and once the messages
 * group is there, the page tells the others of it and lets PushGuides decide on a guide.
 */
import { useEffect, useState } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { HostPushMsgManagerPlugin } from "#bridge/push_plugins";
import { useKnown } from "#kit/known";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { useHostAction } from "#kit/single_action";
import { UKSwitch } from "#kit/switch";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { aMoment } from "#platform/time";
import { wechatBinding } from "#profile/wechat_notices";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import { RetryRow } from "../retry_row";
import { findGroup, pushState, switchGroups, takeSystemState, tellSwitches } from "./message_settings";
import { MsgItemWidget } from "./msg_item_widget";
import { PushGuides } from "./push_guides";
import css from "./push_msg_manager_page.module.css";
import { configTypes, type MsgDataNet } from "./records";
import { WechatNotificationSwitchView } from "./wechat_notification_switch_view";

const systemEvent = { positionId: "815511870000" };

/** Which messages the user gets, and how. */
export function PushMsgManagerPage() {
  const page = usePageContext();
  const guides = useOwned((page) => new PushGuides(page));
  const settings = useKnown(switchGroups);
  const wechat = useKnown(wechatBinding);
  // A state not yet known is drawn as off.
  const isOn = useKnown(pushState).value?.isOn === true;
  const { value: groups } = settings;
  useEffect(
    () =>
      NotificationCenter.addEventListener("NotifyStatusDidChange", (_, { isOpen, subOperateSucc }) =>
        takeSystemState(isOpen, subOperateSucc),
      ),
    [],
  );
  // Runs again when groups is another array, as after takeSystemState, which sets a copy. A single
  // switch sets the same array again and sends its own event. The returned remover drops a guide
  // still waiting out its delay when the groups change or the page goes.
  useEffect(() => {
    if (!findGroup(groups, configTypes.messages)) return;
    tellSwitches(groups ?? []);
    return guides.decideSoon();
  }, [groups]);

  // Nobody switches what may be another user's.
  const isAwaited = !groups && !settings.hasFailed;
  useEffect(() => (isAwaited ? UKLoadingHUD.show(page) : undefined), [isAwaited]);
  const [hasWaited, setHasWaited] = useState(false);
  // Limits how long the last group is held back for the WeChat answer.
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), aMoment);
    return () => clearTimeout(timer);
  }, []);
  // The announcement switches stay hidden until the binding is known, has failed or the moment has
  // passed, whichever comes first.
  const isWechatAwaited = !hasWaited && wechat.value === undefined && !wechat.hasFailed;

  // The tap changes no value here; it only opens the system's settings. The switch moves once
  // pushState does, for instance through NotifyStatusDidChange.
  const { run: openSystemSettings } = useHostAction(() => {
    HostTrackerPlugin.addClick(systemEvent);
    return HostPushMsgManagerPlugin.goAppPushSet(page);
  });
  const loadAgain = () => {
    settings.forget();
    void settings.refresh();
  };
  return (
    <PageFrame bar={<UKNavigationBar title="消息管理" />}>
      <p class={css.caption}>系统消息设置</p>
      <TrackerContainer event={systemEvent} class={css.row}>
        <b class={css.texts}>接收消息通知</b>
        <span ref={guides.anchors.system}>
          <UKSwitch isOn={isOn} label="接收消息通知" onChange={openSystemSettings} />
        </span>
      </TrackerContainer>
      <p class={css.hint}>请在设备的"设置"-"通知"功能中，打开允许通知。</p>
      <p class={css.caption}>接收通知消息类型</p>
      <Switches of={findGroup(groups, configTypes.messages)} guides={guides} />
      {settings.hasFailed && <RetryRow what="消息设置" onRetry={loadAgain} />}
      {!isAwaited && <WechatNotificationSwitchView />}
      {!isWechatAwaited && (
        <Switches of={findGroup(groups, configTypes.announcement)} caption="消息提示方式" guides={guides} />
      )}
    </PageFrame>
  );
}

function Switches({ of: group, caption, guides }: { of?: MsgDataNet; caption?: string; guides: PushGuides }) {
  // A missing or empty group draws nothing, so its caption never stands alone.
  if (!group?.content?.length) return null;
  return (
    <>
      {caption && <p class={css.caption}>{caption}</p>}
      {group.content.map((item, index) => (
        <MsgItemWidget key={index} group={group} item={item} guides={guides} />
      ))}
    </>
  );
}

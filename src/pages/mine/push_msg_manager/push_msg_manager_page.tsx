import { HostPushMsgManagerPlugin } from "#bridge/permission_plugins";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { useHostAction } from "#kit/single_action";
import { UKSwitch } from "#kit/switch";
import { useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import { RetryRow } from "../retry_row";
import { MsgItemWidget } from "./msg_item_widget";
import { PlatformMsgNotifier } from "./platform_msg_notifier";
import { PushGuides } from "./push_guides";
import css from "./push_msg_manager_page.module.css";
import { WechatNotificationNotifier } from "./wechat_notification_notifier";
import { WechatNotificationSwitchView } from "./wechat_notification_switch_view";

const systemEvent = { positionId: "815511870000" };

/** Which messages the user gets, and how. */
export function PushMsgManagerPage() {
  const page = usePageContext();
  const notifier = useOwned((page) => new PlatformMsgNotifier(page));
  const wechat = useOwned((page) => new WechatNotificationNotifier(page));
  const guides = useOwned((page) => new PushGuides(page, notifier));
  useNotifier(notifier);
  const queryBindInfo = () => void wechat.queryBindInfo();
  usePageObserver({ onPageShow: queryBindInfo, onForeground: () => isIOS() && page.isShown && queryBindInfo() });
  const { run: openSystemSettings } = useHostAction(() => {
    HostTrackerPlugin.addClick(systemEvent);
    return HostPushMsgManagerPlugin.goAppPushSet(page);
  });
  const loadAgain = () => {
    void notifier.load();
    queryBindInfo();
  };

  const { messages, announcement, pushState } = notifier;
  const hasFailed = useNotifier(wechat, (notices) => notices.hasFailed) || notifier.hasFailed;
  const isWechatAwaited = useNotifier(wechat, ({ isAwaited }) => isAwaited);
  return (
    <PageFrame bar={<UKNavigationBar title="消息管理" />}>
      <p class={css.caption}>系统消息设置</p>
      <TrackerContainer event={systemEvent} class={css.row}>
        <b class={css.texts}>接收消息通知</b>
        <span ref={guides.anchors.system}>
          <UKSwitch isOn={pushState.isOn} label="接收消息通知" onChange={openSystemSettings} />
        </span>
      </TrackerContainer>
      <p class={css.hint}>请在设备的"设置"-"通知"功能中，打开允许通知。</p>
      <p class={css.caption}>接收通知消息类型</p>
      {messages?.content?.map((item, index) => (
        <MsgItemWidget key={index} notifier={notifier} group={messages} item={item} guides={guides} />
      ))}
      {hasFailed && <RetryRow what="消息设置" onRetry={loadAgain} />}
      {(messages || notifier.hasFailed) && <WechatNotificationSwitchView notifier={wechat} />}
      {!isWechatAwaited && announcement && Boolean(announcement.content?.length) && (
        <>
          <p class={css.caption}>消息提示方式</p>
          {announcement.content?.map((item, index) => (
            <MsgItemWidget key={index} notifier={notifier} group={announcement} item={item} guides={guides} />
          ))}
        </>
      )}
    </PageFrame>
  );
}

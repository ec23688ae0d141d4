import { AssetImage } from "#kit/asset_image";
import { useOpening } from "#kit/single_action";
import { UKSwitch } from "#kit/switch";
import { UKDialog } from "#kit/uk_dialog";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./push_msg_manager_page.module.css";
import type { WechatNotificationNotifier } from "./wechat_notification_notifier";

/** Notices by WeChat: binds an account, changes it, or ends them. */
export function WechatNotificationSwitchView({ notifier }: { notifier: WechatNotificationNotifier }) {
  const page = usePageContext();
  const isBound = useNotifier(notifier, ({ bindState }) => bindState);
  const bind = useOpening(() => notifier.openWechatNotification());
  if (isBound === null) return null;

  const askBeforeClosing = () => {
    void UKDialog.show(
      {
        title: "友情提示",
        message: "关闭微信通知后，将无法使用微信接收面试通知等重要消息，确定要关闭吗？",
        confirmTitle: "确定",
        confirmEvent: { positionId: "815528772245" },
        onConfirm: () => void notifier.closeWechatNotification(),
        cancelTitle: "点错了",
        cancelEvent: { positionId: "815528772244" },
      },
      page,
    );
    HostTrackerPlugin.addExposure({ positionId: "815528770000" });
  };
  const change = (isOn: boolean) => {
    if (isOn) void bind();
    else askBeforeClosing();
  };
  return (
    <>
      <p class={css.caption}>微信通知设置</p>
      <div class={`${css.row} ${css.wechat}`}>
        <div class={css.texts}>
          <b>
            微信通知
            {isBound && (
              <TrackerContainer class={css.rebind} event={{ positionId: "815528762243" }} onTap={bind}>
                <AssetImage name="images/mine/wechat_switch.png" />
                更换接收通知微信
              </TrackerContainer>
            )}
          </b>
          <small>
            {isBound ? "已开启，您可以在微信公众号接收重要消息提醒" : "在微信上接收面试、入职通知等重要信息"}
          </small>
        </div>
        <UKSwitch event={{ positionId: "815528760000" }} isOn={isBound} label="微信通知" onChange={change} />
      </div>
      {isBound && <p class={css.hint}>如需修改接收通知的微信号，请跳转后重新扫描二维码</p>}
    </>
  );
}

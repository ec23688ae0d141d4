import { AssetImage } from "#kit/asset_image";
import { saveAndTell } from "#kit/form/save_and_tell";
import { useAnswer } from "#kit/known";
import { isLogin, toLogin } from "#kit/login";
import { useOpening } from "#kit/single_action";
import { UKSwitch } from "#kit/switch";
import { UKDialog } from "#kit/uk_dialog";
import { type PageContext, usePageContext } from "#platform/page_context";
import { openWechatNotification, wechatBinding } from "#profile/wechat_notices";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./push_msg_manager_page.module.css";
import { PlatformMsgService } from "./service";

/** Notices by WeChat: binds an account, changes it, or ends them. */
export function WechatNotificationSwitchView() {
  const page = usePageContext();
  const isBound = useAnswer(wechatBinding);
  const bind = useOpening(async () => ((await isLogin()) ? openWechatNotification(page) : toLogin(page)));
  if (isBound === undefined) return null;

  const askBeforeClosing = () => {
    void UKDialog.show(
      {
        title: "友情提示",
        message: "关闭微信通知后，将无法使用微信接收面试通知等重要消息，确定要关闭吗？",
        confirmTitle: "确定",
        confirmEvent: { positionId: "815528772245" },
        onConfirm: () => void closeWechatNotification(page),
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

async function closeWechatNotification(page: PageContext): Promise<void> {
  const refused = "关闭失败，请稍后重试";
  const outcome = await saveAndTell(PlatformMsgService.closeWechatNotice, page, { done: "", refused, lost: refused });
  if (outcome === "saved") wechatBinding.set(false);
}

import { useEffect } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { serverErrorText } from "#http/request_error";
import closeGlyph from "#images/iconfont/58924_close_circle_filled.svg?raw";
import { jsonToInt, jsonToString } from "#json/json_safety";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { UKToast } from "#kit/toast";
import { usePageContext } from "#platform/page_context";
import css from "./apply_outcome.module.css";
import type { VirtualInvitationNotifier } from "./virtual_invitation_notifier";

/** Says how an application for the front card went; then the card leaves. */
export function useApplyOutcome(notifier: VirtualInvitationNotifier): void {
  const page = usePageContext();
  useEffect(() => {
    const views = {
      apply_partJob_success_notification: () => <SuccessToast />,
      apply_partJob_fail_notification: (reason: string) => <FailToast reason={reason || serverErrorText} />,
    };
    const removers = Object.entries(views).map(([event, view]) =>
      NotificationCenter.addEventListener(event, (_, params) => {
        const partJobId = jsonToInt(params.partJobId);
        if (partJobId !== notifier.currentPartJobId) return;
        UKToast.showCustomToast(view(jsonToString(params.errorMsg)), page);
        notifier.leaveSoon(partJobId);
      }),
    );
    return () => {
      for (const remove of removers) remove();
    };
  }, [notifier]);
}

function SuccessToast() {
  return (
    <div class={css.toast}>
      <div class={css.title}>
        <AssetImage name="images/partJob/virtual_invitation/icon_success.webp" class={css.icon} />
        报名成功
      </div>
      可在页面右上角「我的报名」查看进度
    </div>
  );
}

function FailToast({ reason }: { reason: string }) {
  return (
    <div class={css.toast}>
      <div class={css.title}>
        <CustomIcon glyph={closeGlyph} size={px(20)} />
        报名失败
      </div>
      {reason}
    </div>
  );
}

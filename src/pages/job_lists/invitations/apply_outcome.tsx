import type { ComponentChild } from "preact";
import { useEffect } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { serverErrorText } from "#http/request_error";
import closeGlyph from "#images/iconfont/58924_close_circle_filled.svg?raw";
import { jsonToId } from "#json/json_safety";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { UKToast } from "#kit/toast";
import { together } from "#platform/listen";
import { usePageContext } from "#platform/page_context";
import css from "./apply_outcome.module.css";
import type { VirtualInvitationNotifier } from "./virtual_invitation_notifier";

/** Says how an application for the front card went; then the card leaves. */
export function useApplyOutcome(notifier: VirtualInvitationNotifier): void {
  const page = usePageContext();
  useEffect(() => {
    const tell = (partJobId: string, title: string, icon: ComponentChild, text: string) => {
      if (jsonToId(partJobId) !== notifier.currentPartJobId) return;
      const toast = (
        <div class={css.toast}>
          <div class={css.title}>
            {icon}
            {title}
          </div>
          {text}
        </div>
      );
      UKToast.showCustomToast(toast, page);
      notifier.leaveSoon(notifier.currentPartJobId);
    };
    const success = <AssetImage name="images/partJob/virtual_invitation/icon_success.webp" class={css.icon} />;
    const failure = <CustomIcon glyph={closeGlyph} size={px(20)} />;
    return together(
      NotificationCenter.addEventListener("apply_partJob_success_notification", (_, { partJobId }) =>
        tell(partJobId, "报名成功", success, "可在页面右上角「我的报名」查看进度"),
      ),
      NotificationCenter.addEventListener("apply_partJob_fail_notification", (_, { partJobId, errorMsg }) => {
        // Whoever has tapped twice has applied, although the second application is refused.
        if (!notifier.frontCard.isLeaving) tell(partJobId, "报名失败", failure, errorMsg || serverErrorText);
      }),
    );
  }, [notifier]);
}

/*
 * Shows what will be looked at before an account is cancelled and asks the user to accept the
 * notice. The list of checks comes from a value shared by the whole module, while the acceptance
 * belongs to the page and starts unset each time. Applying without acceptance only shows a toast.
 * With it, `checkEnableLogoff` takes over, from the server's check through the choice of reasons
 * to the next page.
 */
import { useState } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { Known, told, useKnown } from "#kit/known";
import { usePageArguments } from "#kit/page/page_arguments";
import { useSingleAction } from "#kit/single_action";
import { UKToast } from "#kit/toast";
import { usePageContext } from "#platform/page_context";
import { RetryRow } from "../retry_row";
import { webPageAddresses } from "../web_pages";
import { checkEnableLogoff } from "./check_enable_logoff";
import css from "./logoff.module.css";
import { LogoffFrame } from "./logoff_frame";
import { LogoffRemindArguments } from "./records";
import { LogoffService } from "./service";

/**
 * Made once for the module and not per page, so every opening of the page works with the same
 * value, and a retry refreshes that one.
 */
const logoffMessage = new Known(() => told(LogoffService.getLogoffMessage()), { isLasting: true });

/** Cancelling the account, first step: what will be looked at, and the notice to accept. */
export function LogoffRemindPage() {
  const page = usePageContext();
  // The argument `LOG_OFF` carries the phone number. It may be null, which `checkEnableLogoff`
  // answers with a toast before it asks the server.
  const { LOG_OFF: phoneNum } = usePageArguments(LogoffRemindArguments);
  const [isAccepted, setAccepted] = useState(false);
  const { value: message, hasFailed } = useKnown(logoffMessage);
  const { run: apply } = useSingleAction(() => {
    // Returning the promise lets `useSingleAction` follow the whole course, and not just the tap.
    // Errors are reported and shown inside, so none need catching here.
    if (isAccepted) return checkEnableLogoff(phoneNum, page);
    UKToast.show("请先勾选账号注销须知", page);
  });
  const openNotice = () => {
    void MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl: webPageAddresses.logoffNotice() });
  };
  // Before the message has come, the optional chain leaves the list empty. Categories are numbered
  // from one, so index 0 shows as 1. The button changes its look until the notice is accepted but
  // keeps its handler, since the tap is what brings up the reminder.
  return (
    <LogoffFrame notice="Nobnob感谢您一直以来的陪伴！注销账号前，我们需要对以下信息进行审核，以保证您的账号安全。">
      <div class={css.categories}>
        {message?.categoryList?.map((category, index) => (
          <div key={index} class={css.numbered}>
            <i>{index + 1}</i>
            {category}
          </div>
        ))}
        {hasFailed && <RetryRow what="审核内容" onRetry={() => logoffMessage.refresh()} />}
      </div>
      <p class={css.hint}>可在“我的&gt;&gt;反馈”页面点击“在线咨询”进入在线客服会话页咨询客服。</p>
      <div class={css.privacy}>
        <button
          type="button"
          role="checkbox"
          aria-checked={isAccepted}
          aria-label="同意账号注销须知"
          onClick={() => setAccepted(!isAccepted)}
        >
          <AssetImage name={`images/mine/icon_privacy_${isAccepted ? "check" : "uncheck"}.png`} />
        </button>
        <p>
          {"申请注销即表示自愿放弃账号内所有虚拟资产并同意\n"}
          <button type="button" class={css.link} onClick={openNotice}>
            《账号注销须知》
          </button>
        </p>
      </div>
      <UKButton
        event={{ positionId: "828920710000" }}
        onTap={apply}
        class={`${css.action} ${isAccepted ? "" : css.unready}`}
        title="已知风险，申请注销"
      />
    </LogoffFrame>
  );
}

import { HostNavigationPlugin } from "#bridge/page_plugins";
import { AssetImage, assetUrl } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { useOpening } from "#kit/single_action";
import css from "./logoff.module.css";
import { LogoffResultArguments } from "./records";

const background = `white url("${assetUrl("images/mine/logoff_result_top_bg.webp")}") top / 100% auto no-repeat`;

/** Cancelling the account, the end: it is gone, or why it can't go. */
export function LogoffResultPage() {
  const { isLogoffSuccess, failMsg } = usePageArguments(LogoffResultArguments);
  const leave = useOpening(isLogoffSuccess ? HostNavigationPlugin.popRoot : HostNavigationPlugin.popPage);
  return (
    <PageFrame bar={<UKNavigationBar title="账号注销" background="transparent" />} background={background}>
      <div class={css.page}>
        <section class={css.result}>
          <AssetImage name={`images/mine/logoff_${isLogoffSuccess ? "success" : "fail"}.webp`} />
          <h2>{isLogoffSuccess ? "您已注销成功" : "抱歉，无法注销"}</h2>
          {isLogoffSuccess ? (
            <p class={css.farewell}>
              希望这段相遇能为您带来美好回忆，任何时候我们都将继续为您提供优质兼职与服务。江湖再见啦！
            </p>
          ) : (
            <div class={css.failure}>
              <div class={css.numbered}>
                <i>1</i>
                <span>{failMsg}</span>
                <small>未通过</small>
              </div>
              <p class={css.hint}>
                为保障您的权益以及流程的完整性。请联系客服咨询或7日后再申请注销；可在“我的&gt;&gt;反馈”页面点击“在线咨询”进入在线客服会话页咨询客服。
              </p>
            </div>
          )}
        </section>
        <div class={css.end}>
          <UKButton class={css.action} title="我知道了" onTap={leave} />
        </div>
      </div>
    </PageFrame>
  );
}

/*
 * Draws the bar of the page: a back button, and two pills that show coins and cash and open the
 * pages behind them. The amounts and the login state are shared facts, so the pills change with
 * them and need no new load of the page. Going back passes through the page component, which may
 * first ask the user to stay.
 */
import { assets } from "#activity/accounts";
import { openWebPage } from "#activity/open_web_page";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { Amount } from "#kit/amount";
import { AssetImage } from "#kit/asset_image";
import { BackButton } from "#kit/back_button";
import { useKnown } from "#kit/known";
import { loginState } from "#kit/login";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import css from "./activity_navigator.module.css";

/** The page's bar: the way back, and once the page is there the user's coins and cash. */
export function ActivityNavigator() {
  const provider = useProvided(MakeMoneyProvider);
  // In any other state only the pills are missing. The back button stays, so the user can leave a
  // page that isn't there yet.
  const isLoaded = useNotifier(provider, ({ state }) => state === "onNormal");
  return (
    <header class={css.bar}>
      <BackButton onBack={() => void provider.pageComponent.showExitDialog()} />
      {isLoaded && <Assets />}
    </header>
  );
}

/**
 * Being a component of its own, it follows the amounts only while the pills are shown.
 */
function Assets() {
  const page = usePageContext();
  const provider = useProvided(MakeMoneyProvider);
  // Only a plain false counts: while the login state is still unknown, nobody is told to log in.
  const isLoggedOut = useKnown(loginState).value === false;
  const account = useNotifier(assets).value;
  // An account not yet known gives "–金币", one without the amount "0金币", and 120 coins give
  // "120金币".
  const textOf = (amount: "coinAmount" | "totalMoney", unit: string) =>
    isLoggedOut ? "请先登录" : `${account === undefined ? "–" : (account?.[amount] ?? 0)}${unit}`;
  const open = useOpening((action: () => unknown) => provider.afterLoginDoAction(action));
  return (
    <>
      <TrackerContainer
        event={{ positionId: "MRV101711590000" }}
        class={css.pill}
        onTap={() => open(() => MrvPageRouter.open(page, "POINT_GOLD_COIN_ACCOUNT"))}
      >
        <AssetImage name="images/makeMoney/icon_tool_bar_coin.png" class={css.icon} />
        <span class={css.amount}>
          <Amount text={textOf("coinAmount", "金币")} room={88} />
        </span>
        <span class={css.exchange}>兑换</span>
      </TrackerContainer>
      <TrackerContainer
        event={{ positionId: "MRV101711600000" }}
        class={css.pill}
        onTap={() => open(() => openWebPage(HostMineInfoPlugin.getVelqWithdrawUrl(), provider.page))}
      >
        <AssetImage name="images/activity/navigator/icon_red_bag.png" class={css.icon} />
        <span class={css.amount}>
          <Amount text={textOf("totalMoney", "元")} room={79} />
        </span>
        <span class={css.withdraw}>提现</span>
      </TrackerContainer>
    </>
  );
}

import { coinBalance } from "#activity/accounts";
import type { PlainJumpKey } from "#bridge/jumps";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AssetImage } from "#kit/asset_image";
import { loginState, toLogin } from "#kit/login";
import { du } from "#kit/screen_util";
import { useHostAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import type { CoinMallContentProvider } from "./coin_mall_content_provider";
import css from "./coin_top_view.module.css";
import { RaffleMachine } from "./raffle/raffle_machine";
import { raffleOfUser } from "./raffle/raffle_of_user";
import { useUncovered } from "./use_uncovered";

/** For a tap that leads elsewhere. */
function useOpen() {
  const page = usePageContext();
  return (jumpKey: PlainJumpKey) => () => void MrvPageRouter.open(page, jumpKey);
}

/** What stands above the goods: the user's coins, orders and prizes, and the raffle; or the way to log in. */
export function CoinTopView({ provider }: { provider: CoinMallContentProvider }) {
  const { isRaffleShow, topAreaHeight } = provider;
  const { value: isLogined } = useNotifier(loginState);
  const { value: raffle } = useNotifier(raffleOfUser);
  return (
    <section class={css.top} style={{ height: du(topAreaHeight) }}>
      <TopPicture provider={provider} />
      {isLogined ? (
        <div class={css.content}>
          <Entries />
          <CoinRow />
          {isRaffleShow && raffle && <RaffleMachine entity={raffle} />}
        </div>
      ) : (
        <LoginOffer />
      )}
    </section>
  );
}

/** Stands behind the bar as well, or the user's coins would shine through its title on their way up. */
export function TopPicture({ provider }: { provider: CoinMallContentProvider }) {
  const isRaffleShow = useNotifier(provider, (mall) => mall.isRaffleShow);
  const { value: isLogined } = useNotifier(loginState);
  const picture = !isLogined ? "top_logout_bg" : isRaffleShow ? "raffle_top_bg" : "top_bg";
  return (
    <div class={css.background} data-guest={!isLogined || undefined} data-grows>
      <AssetImage name={`images/coin_mall/coin_mall_${picture}.webp`} />
    </div>
  );
}

function LoginOffer() {
  const page = usePageContext();
  const { run: login } = useHostAction(() => toLogin(page));
  return (
    <div class={css.loginOffer}>
      <p>登录可兑换商品和现金</p>
      <button type="button" class={css.login} onClick={login}>
        立即登录
      </button>
    </div>
  );
}

function Entries() {
  const open = useOpen();
  const canExpose = useUncovered();
  return (
    <div class={css.entries}>
      <TrackedButton event={{ positionId: "827719480000" }} canExpose={canExpose} onTap={open("ME_ORDER_LIST_PAGE")}>
        <AssetImage name="images/coin_mall/my_order_enter_icon.png" />
        我的订单
      </TrackedButton>
      <i />
      <TrackedButton event={{ positionId: "827720160000" }} canExpose={canExpose} onTap={open("USER_MINE_AWARD_PAGE")}>
        <AssetImage name="images/coin_mall/my_prize_enter_icon.png" />
        我的奖品
      </TrackedButton>
    </div>
  );
}

function CoinRow() {
  const open = useOpen();
  const canExpose = useUncovered();
  const { value: coinCount } = useNotifier(coinBalance);
  const text = coinCount === undefined ? "--" : String(coinCount ?? 0);
  return (
    <TrackerContainer
      event={{ positionId: "827719490000" }}
      canExpose={canExpose}
      onTap={open("USER_ZELVO_PAGE")}
      class={css.coinRow}
    >
      <AssetImage name="images/coin_mall/coin_mall_coin_icon.png" class={css.coin} />
      <b style={{ "--length": text.length }}>{text}</b>
      <AssetImage name="images/coin_mall/coin_mall_guide_icon.png" class={css.guide} />
      <TrackedButton
        event={{ positionId: "827719500000" }}
        canExpose={canExpose}
        onTap={open("POINT_GOLD_COIN_ACCOUNT")}
        class={css.exchange}
      >
        兑换现金
      </TrackedButton>
    </TrackerContainer>
  );
}

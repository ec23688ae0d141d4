import { openWebPage } from "#activity/open_web_page";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?url";
import { jsonToDouble } from "#json/json_safety";
import { CustomIcon } from "#kit/icon";
import { usePageContext } from "#platform/page_context";
import css from "./assets_views.module.css";
import { Entry } from "./entry";
import { useMine } from "./mine_base_provider";
import card from "./mine_page.module.css";

/** Android's card: wages, red packet and coins. Wages are for those who have some. */
export function MineAssetsView() {
  const page = usePageContext();
  const isShown = useMine((tab) => tab.switches.hasAssets);
  const assets = useMine((tab) => (tab.isLoginState ? tab.data.assets : undefined));
  const incomeMoney = useMine((tab) => (tab.isLoginState ? tab.data.earnings?.incomeMoney : null));
  if (!isShown) return null;
  return (
    <section class={`${card.card} ${css.assets}`}>
      <header class={css.header}>
        <h2 class={card.title}>我的资产</h2>
        <Entry
          class={css.withdraw}
          positionId="814216021413"
          onOpen={() => openWebPage(HostMineInfoPlugin.getVelqWithdrawUrl(), page)}
          needsLogin
        >
          去提现
          <CustomIcon glyph={arrowGlyph} size="10px" />
        </Entry>
      </header>
      <div class={css.columns}>
        {jsonToDouble(incomeMoney) > 0 && (
          <Entry
            class={css.column}
            positionId="814216021410"
            onOpen={() => openWebPage(HostMineInfoPlugin.getVelqUrl(), page)}
            needsLogin
          >
            <strong>{incomeMoney}</strong>
            工资收入（元）
          </Entry>
        )}
        <Entry class={css.column} positionId="814216021411" jumpKey="POINT_RED_PACKAGE_ACCOUNT" needsLogin>
          <strong>{assets?.money ?? "0"}</strong>
          红包（元）
        </Entry>
        <Entry class={css.column} positionId="814216021412" jumpKey="POINT_GOLD_COIN_ACCOUNT" needsLogin>
          <strong>{assets?.coinAmount ?? "0"}</strong>
          <span>
            金币<small>兑红包</small>
          </span>
        </Entry>
      </div>
    </section>
  );
}

/** The card of iOS: wages only. */
export function MineWagesView() {
  const page = usePageContext();
  const isShown = useMine((tab) => tab.switches.hasAssets);
  const money = useMine((tab) => (tab.isLoginState ? tab.data.earnings?.money : null));
  if (!isShown) return null;
  return (
    <section class={`${card.card} ${css.assets}`}>
      <h2 class={card.title}>我的资产</h2>
      <div class={css.wages}>
        <strong>{money ?? "0"}</strong>
        工资收入（元）
        <Entry
          class={css.withdrawButton}
          positionId="814216021410"
          onOpen={() => openWebPage(HostMineInfoPlugin.getVelqWithdrawUrl(), page)}
          needsLogin
        >
          提现
        </Entry>
      </div>
    </section>
  );
}

import { assets } from "#activity/accounts";
import { openWebPage } from "#activity/open_web_page";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { jsonToDouble } from "#json/json_safety";
import { Amount } from "#kit/amount";
import { CustomIcon } from "#kit/icon";
import { useFact } from "#kit/known";
import { usePlaceAbove } from "#kit/page/place_above";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import css from "./assets_views.module.css";
import { Entry } from "./entry";
import { earnings, switches } from "./facts";
import { useFigure } from "./mine_base_provider";
import card from "./mine_page.module.css";

/** Android's card: wages, red packet and coins. Wages are for those who have some. */
export function MineAssetsView() {
  const page = usePageContext();
  const isShown = useFact(switches)?.hasAssets === true;
  const place = usePlaceAbove(isShown);
  const incomeMoney = useFigure(earnings, (account) => account.incomeMoney);
  const money = useFigure(assets, (account) => account.money);
  const coinAmount = useFigure(assets, (account) => account.coinAmount);
  if (!isShown) return null;
  return place.around(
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
          <CustomIcon glyph={arrowGlyph} size={px(10)} />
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
            <strong>
              <Amount text={incomeMoney} room={103} />
            </strong>
            工资收入（元）
          </Entry>
        )}
        <Entry class={css.column} positionId="814216021411" jumpKey="POINT_RED_PACKAGE_ACCOUNT" needsLogin>
          <strong>
            <Amount text={money} room={103} />
          </strong>
          红包（元）
        </Entry>
        <Entry class={css.column} positionId="814216021412" jumpKey="POINT_GOLD_COIN_ACCOUNT" needsLogin>
          <strong>
            <Amount text={coinAmount} room={103} />
          </strong>
          <span>
            金币<small>兑红包</small>
          </span>
        </Entry>
      </div>
    </section>,
  );
}

/** The card of iOS: wages only. */
export function MineWagesView() {
  const page = usePageContext();
  const isShown = useFact(switches)?.hasAssets === true;
  const place = usePlaceAbove(isShown);
  const money = useFigure(earnings, (account) => account.money);
  if (!isShown) return null;
  return place.around(
    <section class={`${card.card} ${css.assets}`}>
      <h2 class={card.title}>我的资产</h2>
      <div class={css.wages}>
        <strong>
          <Amount text={money} room={106} />
        </strong>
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
    </section>,
  );
}

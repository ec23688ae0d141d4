import { AssetImage } from "#kit/asset_image";
import { useFact, useKnown } from "#kit/known";
import { loginState } from "#kit/login";
import { useOpening } from "#kit/single_action";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import { jobCoins } from "../modules";
import css from "./job_list.module.css";

/** Opens the white card of the jobs and says what they still pay today. */
export function MakeMoneyJobListHeadWidget() {
  const provider = useProvided(MakeMoneyProvider);
  const isLoggedOut = useKnown(loginState).value === false;
  const todayGetCoin = useFact(jobCoins)?.remainingCoins ?? 0;
  const login = useOpening(() => provider.toLogin());
  return (
    <div
      class={css.head}
      ref={(element) => {
        provider.jobList.head = element;
      }}
    >
      <h2 class={css.caption}>查看职位领金币</h2>
      {isLoggedOut ? (
        <TrackerContainer class={css.login} onTap={login}>
          <AssetImage name="images/makeMoney/icon_tool_bar_coin.png" />
          登录领金币
        </TrackerContainer>
      ) : (
        <span class={css.today}>今日还可领{todayGetCoin}金币</span>
      )}
    </div>
  );
}

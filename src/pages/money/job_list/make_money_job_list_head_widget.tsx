import { AssetImage } from "#kit/asset_image";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import css from "./job_list.module.css";

/** Opens the white card of the jobs and says what they still pay today. */
export function MakeMoneyJobListHeadWidget() {
  const provider = useProvided(MakeMoneyProvider);
  const { jobList, navigator } = provider;
  const notLogin = useNotifier(navigator, (user) => user.notLogin);
  const todayGetCoin = useNotifier(jobList, ({ coins }) => coins?.remainingCoins);
  const login = useOpening(() => provider.toLogin());
  return (
    <div
      class={css.head}
      ref={(element) => {
        jobList.head = element;
      }}
    >
      <h2 class={css.caption}>查看职位领金币</h2>
      {notLogin ? (
        <TrackerContainer class={css.login} onTap={login}>
          <AssetImage name="images/makeMoney/icon_tool_bar_coin.png" />
          登录领金币
        </TrackerContainer>
      ) : (
        todayGetCoin !== undefined && <span class={css.today}>今日还可领{todayGetCoin}金币</span>
      )}
    </div>
  );
}

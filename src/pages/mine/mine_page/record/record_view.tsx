import { jsonToInt } from "#json/json_safety";
import { Entry } from "../entry";
import { useMine } from "../mine_base_provider";
import card from "../mine_page.module.css";
import css from "./record_view.module.css";
import { ResumeCard } from "./resume_card";

/** The user's applications, counted by their state, and the resume. */
export function MineRecordView() {
  const isLogin = useMine((tab) => tab.isLoginState);
  const account = useMine((tab) => tab.data.account);
  const statistics = useMine((tab) => tab.data.earnings?.userApplyStatistics);
  const { toAcceptCount, alreadyAcceptCount, finishCount } = statistics ?? {};
  const allCount = [toAcceptCount, alreadyAcceptCount, finishCount].reduce<number>(
    (sum, count) => sum + jsonToInt(count),
    0,
  );
  const counters = [
    { label: "全部报名", count: allCount, positionId: "814212761397" },
    { label: "待录取", count: toAcceptCount, positionId: "814212761398" },
    { label: "已录取", count: alreadyAcceptCount, positionId: "814212761399" },
    { label: "已结束", count: finishCount, positionId: "814212761400" },
  ];
  return (
    <section class={`${card.card} ${css.record}`}>
      <div class={css.counters}>
        {counters.map(({ label, count, positionId }, selectedIndex) => (
          <Entry
            key={label}
            class={css.counter}
            positionId={positionId}
            jumpKey="USER_JOB_APPLY_RECORD_LIST"
            params={{ selectedIndex }}
            needsLogin
          >
            <strong class={card.figure}>{isLogin ? count || "0" : "0"}</strong>
            {label}
          </Entry>
        ))}
      </div>
      {isLogin && account && account.resumePercent !== null && (
        <ResumeCard account={account} resumePercent={account.resumePercent} />
      )}
    </section>
  );
}

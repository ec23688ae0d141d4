import type { UserApplyStatistics } from "#bridge/account_info";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { jsonToInt } from "#json/json_safety";
import { Amount } from "#kit/amount";
import { useProvided } from "#platform/provide";
import { RetryRow } from "../../retry_row";
import { Entry } from "../entry";
import { MineBaseProvider, useFigure, useMine } from "../mine_base_provider";
import card from "../mine_page.module.css";
import css from "./record_view.module.css";
import { ResumeCard, ResumeCardRoom } from "./resume_card";

/** The user's applications, counted by their state, and the resume. */
export function MineRecordView() {
  const tab = useProvided(MineBaseProvider);
  const isLogin = useMine((tab) => tab.isLoginState);
  const lacksUser = useMine((tab) => tab.lacksUser);
  const account = useMine((tab) => tab.data.account);
  const isLaidOut = useMine((tab) => tab.isLaidOut);
  const statistics = (read: (counts: Partial<UserApplyStatistics>) => string | null | undefined) =>
    useFigure("earnings", ({ userApplyStatistics }) => read(userApplyStatistics ?? {}));
  const counters = [
    { label: "全部报名", count: statistics(allCount), positionId: "814212761397" },
    { label: "待录取", count: statistics((counts) => counts.toAcceptCount), positionId: "814212761398" },
    { label: "已录取", count: statistics((counts) => counts.alreadyAcceptCount), positionId: "814212761399" },
    { label: "已结束", count: statistics((counts) => counts.finishCount), positionId: "814212761400" },
  ];
  return (
    <section class={`${card.card} ${css.record}`}>
      <div class={css.counters}>
        {counters.map(({ label, count, positionId }, selectedIndex) => (
          <Entry
            key={label}
            class={css.counter}
            positionId={positionId}
            onOpen={() => MrvPageRouter.open(tab.page, "USER_JOB_APPLY_RECORD_LIST", { selectedIndex })}
            needsLogin
          >
            <strong class={card.figure}>
              <Amount text={count} room={84} />
            </strong>
            {label}
          </Entry>
        ))}
      </div>
      {lacksUser && <RetryRow what="个人信息" onRetry={() => tab.refreshInfo()} />}
      {isLogin && account && account.resumePercent !== null && (
        <ResumeCard account={account} resumePercent={account.resumePercent} />
      )}
      {isLogin && !account && !lacksUser && isLaidOut && <ResumeCardRoom />}
    </section>
  );
}

/** Those that the other counters show, which is less than the server counts. */
function allCount({ toAcceptCount, alreadyAcceptCount, finishCount }: Partial<UserApplyStatistics>): string {
  return String(jsonToInt(toAcceptCount) + jsonToInt(alreadyAcceptCount) + jsonToInt(finishCount));
}

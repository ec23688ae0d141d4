import { assets } from "#activity/accounts";
import type { UserApplyStatistics } from "#bridge/account_info";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { jsonToInt } from "#json/json_safety";
import { Amount } from "#kit/amount";
import { useFact } from "#kit/known";
import { loginState } from "#kit/login";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { RetryRow } from "../../retry_row";
import { Entry } from "../entry";
import { account, earnings } from "../facts";
import { MineBaseProvider, useFigure, useMine } from "../mine_base_provider";
import card from "../mine_page.module.css";
import css from "./record_view.module.css";
import { ResumeCard, ResumeCardRoom } from "./resume_card";

/** The user's applications, counted by their state, and the resume. */
export function MineRecordView() {
  const tab = useProvided(MineBaseProvider);
  const isLogin = useFact(loginState);
  const user = useFact(account);
  const isMissing = [account, earnings, assets].map((fact) => useNotifier(fact).hasFailed).includes(true);
  const isLaidOut = useMine((tab) => tab.isLaidOut);
  const statistics = (read: (counts: Partial<UserApplyStatistics>) => string | null | undefined) =>
    useFigure(earnings, ({ userApplyStatistics }) => read(userApplyStatistics ?? {}));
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
      {isLogin && isMissing && <RetryRow what="个人信息" onRetry={() => tab.loadAgain()} />}
      {user && user.resumePercent !== null && <ResumeCard account={user} resumePercent={user.resumePercent} />}
      {isLogin && user === undefined && !isMissing && isLaidOut && <ResumeCardRoom />}
    </section>
  );
}

/** Those that the other counters show, which is less than the server counts. */
function allCount({ toAcceptCount, alreadyAcceptCount, finishCount }: Partial<UserApplyStatistics>): string {
  return String(jsonToInt(toAcceptCount) + jsonToInt(alreadyAcceptCount) + jsonToInt(finishCount));
}

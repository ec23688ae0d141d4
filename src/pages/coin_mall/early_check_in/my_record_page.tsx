/*
 * Shows what the user has staked and won: a summary on top and the single movements below it. The
 * two load apart, the summary through a value held by the module and the rows page by page through
 * the list's provider. They meet in the provider's request, which also asks again for a summary
 * that has failed.
 */
import topPicture from "#images/activity/bg_my_record.svg?inline";
import { Known, useKnown } from "#kit/known";
import { UKListView } from "#kit/list/list_view";
import { UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import css from "./my_record_page.module.css";
import type { PunchGradeVOsBean } from "./records";
import { ClockEarlyService, cardPunchId } from "./service";

/** The coins that the user has staked and won in the early check-in. */
export function MyRecordPage() {
  return (
    <UKListView
      create={(page) => new MyRecordPageProvider(page)}
      frame={(rows) => (
        <PageFrame
          bar={<UKNavigationBar title="我的战绩" titleColor="white" background="transparent" />}
          background={`#fff9eb url("${topPicture}") top / 100% auto no-repeat`}
          icons="light"
        >
          <div class={css.page}>
            <p class={css.hint}>每日打卡成功获得的金币将会实时打入您的账户中</p>
            <Summary />
            <section class={css.rows}>{rows}</section>
          </div>
        </PageFrame>
      )}
    />
  );
}

/**
 * Held by the module and not by a component, so that the summary view and the list's provider
 * share one value and the provider can see whether it has failed.
 */
const knownSummary = new Known(() => ClockEarlyService.getMyRecordDetail({ cardPunchId }));

function Summary() {
  const { value: summary } = useKnown(knownSummary);
  const figures = [
    ["当前金币数(个)", summary?.coinAmount],
    ["累计获得(个)", summary?.greenBeanGet],
    ["成功打卡(天)", summary?.punchSuccessDays],
  ] as const;
  // Two kinds of gaps look different: without a summary each figure reads --, while a figure
  // missing from a loaded summary reads 0.
  return (
    <dl class={css.summary}>
      {figures.map(([label, figure]) => (
        <div key={label}>
          <dd>{summary ? (figure ?? 0) : "--"}</dd>
          <dt>{label}</dt>
        </div>
      ))}
    </dl>
  );
}

class MyRecordPageProvider extends UKListViewProvider {
  override enablePullDown = false;
  override isOfTheVisit = true; // as the summary above the rows

  protected override async onRequest() {
    if (knownSummary.hasFailed) void knownSummary.refresh(); // whoever asks for lost rows misses it, too
    const { pageNum, pageSize } = this;
    const page = await ClockEarlyService.getMyRecordList({ cardPunchId, pageNum, pageSize });
    const items = (page?.results ?? []).map((movement) => new ViewRow(Movement, { movement }));
    // A missing answer yields no rows and counts as the last page.
    return { items, isEnd: page?.isEnd ?? true };
  }
}

const staked = 1;

function Movement({ movement: { type, createTime, greenBeanCount } }: { movement: PunchGradeVOsBean }) {
  // Any type but 1 counts as won, also a missing one: a count of 500 reads -500金币 for type 1 and
  // +500金币 otherwise.
  const isStaked = type === staked;
  return (
    <div class={css.row}>
      <div>
        <b>{isStaked ? "参与挑战" : "打卡成功"}</b>
        <small>{createTime}</small>
      </div>
      <b>{`${isStaked ? "-" : "+"}${greenBeanCount ?? 0}金币`}</b>
    </div>
  );
}

import { useEffect, useState } from "preact/hooks";
import { type JsonMap, jsonToDoubleNullable } from "#json/json_safety";
import { useAutoRefresh } from "#kit/auto_refresh";
import { UKHostErrorPage } from "#kit/host_error_page";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { Provide, useOwned } from "#platform/provide";
import { JobDetailView } from "./job_detail_view";
import { JobDetailPageView } from "./pager/job_detail_page_view";
import type { WorkDetailPageEntity } from "./records";
import css from "./work_detail_page.module.css";
import { readPageData, WorkDetailPageProvider } from "./work_detail_page_provider";

/** One job with everything about it, or the jobs of a list to swipe through. */
export function WorkDetailPage({ option: { params } }: { option: { params: JsonMap } }) {
  const [pageEntity] = useState(() => readPageData(params));
  return pageEntity ? (
    <JobPages params={params} pageEntity={pageEntity} />
  ) : (
    <UKHostErrorPage message="职位加载失败,点击返回" />
  );
}

function JobPages({ params, pageEntity }: { params: JsonMap; pageEntity: WorkDetailPageEntity }) {
  const page = usePageContext();
  const provider = useOwned(() => new WorkDetailPageProvider(params, pageEntity, page));
  // Everything that isn't needed for the first look begins after it.
  useEffect(() => provider.init(), [provider]);
  useAutoRefresh(() => provider.timeToRefresh());
  return (
    <Provide of={provider}>
      <div class={css.page} style={statusBarStyle(params)}>
        {provider.hasPager ? <JobDetailPageView provider={provider} /> : <SingleJob provider={provider} />}
      </div>
    </Provide>
  );
}

/** The host may say how much of this page its status bar takes; without that the bar's usual height holds. */
function statusBarStyle({ statusBarHeight }: JsonMap): string | undefined {
  const height = jsonToDoubleNullable(statusBarHeight);
  return height === null ? undefined : `--status-bar-height: ${height}px`;
}

function SingleJob({ provider }: { provider: WorkDetailPageProvider }) {
  const { entity } = useNotifier(provider.jobs.current);
  return entity && <JobDetailView pageEntity={entity} isInView />;
}

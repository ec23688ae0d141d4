import { useAutoRefresh } from "#kit/auto_refresh";
import { UKHostErrorPage } from "#kit/host_error_page";
import { UKLoadingHUD } from "#kit/loading_hud";
import { usePageArguments } from "#kit/page/page_arguments";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { Provide, useOwned } from "#platform/provide";
import { JobDetailView } from "./job_detail_view";
import { JobDetailPageView } from "./pager/job_detail_page_view";
import { WorkDetailArguments } from "./records";
import css from "./work_detail_page.module.css";
import { WorkDetailPageProvider } from "./work_detail_page_provider";

/** One job with everything about it, or the jobs of a list to swipe through. */
export function WorkDetailPage() {
  const pageArguments = usePageArguments(WorkDetailArguments);
  const provider = useOwned((page) => new WorkDetailPageProvider(pageArguments, page));
  useAutoRefresh(() => provider.timeToRefresh());
  return (
    <Provide of={provider}>
      <div class={css.page} style={statusBarStyle(pageArguments)}>
        {provider.hasPager ? <JobDetailPageView provider={provider} /> : <SingleJob provider={provider} />}
      </div>
    </Provide>
  );
}

/** The host may say how much of this page its status bar takes; without that the bar's usual height holds. */
function statusBarStyle({ statusBarHeight }: WorkDetailArguments): string | undefined {
  return statusBarHeight === null ? undefined : `--status-bar-height: ${statusBarHeight}px`;
}

function SingleJob({ provider }: { provider: WorkDetailPageProvider }) {
  const page = usePageContext();
  const job = useNotifier(provider.jobs.current);
  if (job.entity) return <JobDetailView pageEntity={job.entity} isInView />;
  const refresh = () => provider.refreshJobDetail(job);
  const load = () => void UKLoadingHUD.during(page, refresh, () => {});
  return <UKHostErrorPage message="职位加载失败,点击返回" retry={job.partJobId ? load : undefined} />;
}

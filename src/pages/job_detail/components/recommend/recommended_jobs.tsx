import { useSingleAction } from "#kit/single_action";
import { ErrorBoundary } from "#platform/error_boundary";
import { reportError } from "#platform/errors";
import { useGradual } from "../../gradual";
import { RecommendedJobCard } from "./job_recommend_item";
import type { RecommendNotifier } from "./recommend_notifier";
import css from "./recommended_jobs.module.css";

/** What stands under the tabs of the recommendations: jobs, or why there are none. */
export function RecommendedJobs({ recommendations }: { recommendations: RecommendNotifier }) {
  const { jobs, hasFailed, listNumber } = recommendations;
  // Later lists stand at once, or the page would shrink under the user.
  const drawn = useGradual(jobs?.length ?? 0);
  if (!jobs) return <p class={css.loading}>数据加载中...</p>;
  if (hasFailed) return <FailureNotice recommendations={recommendations} />;
  if (jobs.length === 0) return <p class={css.notice}>暂无数据~</p>;
  return (
    <div key={listNumber}>
      {jobs.slice(0, drawn).map((job, index) => (
        <ErrorBoundary key={index} onError={reportError} fallback={() => null}>
          <RecommendedJobCard job={job} index={index} others={jobs} />
        </ErrorBoundary>
      ))}
    </div>
  );
}

function FailureNotice({ recommendations }: { recommendations: RecommendNotifier }) {
  const { run: retry, isRunning } = useSingleAction(() => recommendations.getRecommendListData());
  return (
    <button type="button" class={css.notice} onClick={() => void retry()}>
      {isRunning ? "数据加载中..." : "加载失败，点击重试"}
    </button>
  );
}

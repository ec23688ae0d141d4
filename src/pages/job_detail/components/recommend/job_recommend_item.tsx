import { useMemo, useState } from "preact/hooks";
import { MrvPageRouter } from "../../../../bridge/mrv_page_router";
import { CommonJobItemView } from "../../../../jobs/common_job_item_view";
import { DefaultJobItemViewModel } from "../../../../jobs/default_job_item_view_model";
import type { JobEntity } from "../../../../jobs/job_records";
import { useProvided } from "../../../../platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_recommend_item.module.css";
import type { RecommendedJob } from "./recommended_job";

const positionId = "MRV101110851000";

function RecommendItemView({ entity: { job, index, retry } }: ComponentAnalyzeEntity<RecommendedJob>) {
  if (job) return <RecommendedJobCard job={job} index={index} />;
  return retry ? <FailureNotice retry={retry} /> : <p class={css.notice}>暂无数据~</p>;
}

/** The next load's rows take its place, however that one ends. */
function FailureNotice({ retry }: { retry: () => void }) {
  const [isRetrying, setRetrying] = useState(false);
  if (isRetrying) return <p class={css.notice}>数据加载中...</p>;
  const tap = () => {
    setRetrying(true);
    retry();
  };
  return (
    <button type="button" class={css.notice} onClick={tap}>
      加载失败，点击重试
    </button>
  );
}

/** A tap opens the job together with all others that are recommended, to swipe through. */
function RecommendedJobCard({ job, index }: { job: JobEntity; index: number }) {
  const page = useProvided(WorkDetailPageNotifier);
  const viewModel = useMemo(() => {
    const card = new DefaultJobItemViewModel(job, {
      positionId,
      distinctFields: { index, listIndex: page.selectedTabIndex },
      remark: remarkOf(job, page),
    });
    card.onTap = () => {
      const { partJobId } = job;
      const partJobList = JSON.stringify(page.partJobList);
      void MrvPageRouter.open("USER_PART_JOB_DETAIL_PAGE", { partJobId, partJobList });
    };
    return card;
  }, [job]);
  return <CommonJobItemView viewModel={viewModel} />;
}

/** Jobs that the operator promotes are told apart, with the page that they were seen on. */
function remarkOf({ specialJobType }: JobEntity, { trackerEntity }: WorkDetailPageNotifier): string | null {
  if (specialJobType !== 1) return null;
  return JSON.stringify({ pagePartJobId: trackerEntity.businessId, specialJobType: "1" });
}

/** Its rows are made by the job's notifier, and not by the server. */
export const jobRecommendItem: ComponentKind<RecommendedJob> = { read: () => null, view: RecommendItemView };

import { useMemo } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { CommonJobItemView } from "#jobs/common_job_item_view";
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import { JobEntity } from "#jobs/job_records";
import { useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import type { ComponentKind } from "../component_manager";

const positionId = "MRV101110851000";

interface Props {
  job: JobEntity;
  /** The job's place among the recommendations, from 0. */
  index: number;
  /** All jobs that are recommended with it. */
  others: JobEntity[];
}

/** A tap opens the job together with all others that are recommended, to swipe through. */
export function RecommendedJobCard({ job, index, others }: Props) {
  const detail = useProvided(WorkDetailPageNotifier);
  const viewModel = useMemo(() => {
    const card = new DefaultJobItemViewModel(job, {
      positionId,
      distinctFields: { index, listIndex: detail.selectedTabIndex },
      remark: remarkOf(job, detail),
    });
    card.onTap = (page) => {
      const partJobList = JSON.stringify(others.map(({ partJobId }) => String(partJobId)));
      void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId: job.partJobId, partJobList });
    };
    return card;
  }, [job]);
  return <CommonJobItemView viewModel={viewModel} />;
}

/** Jobs that the operator promotes are told apart, with the page that they were seen on. */
function remarkOf({ isVirtual }: JobEntity, { trackerEntity }: WorkDetailPageNotifier): string | null {
  if (!isVirtual) return null;
  return JSON.stringify({ pagePartJobId: trackerEntity.businessId, specialJobType: "1" });
}

/** A job that the server itself has put on the page. */
export const jobRecommendItem: ComponentKind<JobEntity> = {
  read: (widgetInfo) => JobEntity.fromJson(widgetInfo),
  view: ({ entity }) => <RecommendedJobCard job={entity} index={0} others={[entity]} />,
  frame: null,
};

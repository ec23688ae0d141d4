import { useEffect, useLayoutEffect } from "preact/hooks";
import { NotificationCenter } from "../../bridge/notification_center";
import { useNotifier } from "../../platform/change_notifier";
import { Provide, useOwned } from "../../platform/provide";
import { FamousEnterprisesPage, NormalDetailPage, SliverDetailPage } from "./detail_pages";
import { H5DetailPage } from "./h5_detail_page";
import type { WorkDetailPageEntity } from "./records";
import { WorkDetailPageNotifier } from "./work_detail_page_notifier";

interface Props {
  pageEntity: WorkDetailPageEntity;
  /** False for a neighbour that waits beside the screen. */
  isInView: boolean;
}

/** The page of one job, in the variant that its data asks for. */
export function JobDetailView({ pageEntity, isInView }: Props) {
  const job = useOwned(() => new WorkDetailPageNotifier(pageEntity));
  useLayoutEffect(() => job.takeGlobalData(pageEntity.globalData), [pageEntity]);
  useEffect(() => {
    job.init();
    NotificationCenter.sendEvent("frameDrawFinish");
  }, [job]);
  useEffect(() => job.setInView(isInView), [isInView]);

  return (
    <Provide of={job}>
      <PageVariant job={job} pageEntity={pageEntity} />
    </Provide>
  );
}

function PageVariant({ job, pageEntity }: { job: WorkDetailPageNotifier; pageEntity: WorkDetailPageEntity }) {
  const { title, pageType } = pageEntity.pageInfo;
  const { qualityUrl } = useNotifier(job, ({ globalDataBean }) => globalDataBean);
  const listData = useNotifier(job, (notifier) => notifier.listData);
  if (qualityUrl) return <H5DetailPage job={job} />;
  if (pageType === 2) return <NormalDetailPage job={job} title={title} color="white" />;
  if (pageType !== 3) return <NormalDetailPage job={job} title={title} />;
  const isFamous = listData[0]?.componentCode === "job_famous_core";
  return isFamous ? <FamousEnterprisesPage job={job} title={title} /> : <SliverDetailPage job={job} title={title} />;
}

import { useEffect, useLayoutEffect, useState } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { useNotifier } from "#platform/change_notifier";
import { Provide, useOwned } from "#platform/provide";
import { FamousEnterprisesPage, NormalDetailPage, SliverDetailPage } from "./detail_pages";
import { H5DetailPage } from "./h5_detail_page";
import { underBarPage, type WorkDetailPageEntity } from "./records";
import { WorkDetailPageNotifier } from "./work_detail_page_notifier";

interface Props {
  pageEntity: WorkDetailPageEntity;
  /** False for a neighbour that waits beside the screen. */
  isInView: boolean;
}

/** The page of one job, in the variant that its data asks for. */
export function JobDetailView({ pageEntity, isInView }: Props) {
  // A refresh brings new global data; the page itself stays as the user reads it.
  const [shownEntity] = useState(pageEntity);
  const job = useOwned(() => new WorkDetailPageNotifier(pageEntity, isInView));
  useLayoutEffect(() => job.takeGlobalData(pageEntity.globalData), [pageEntity]);
  useEffect(() => NotificationCenter.sendEvent("frameDrawFinish"), [job]);
  useEffect(() => job.setInView(isInView), [isInView]);

  return (
    <Provide of={job}>
      <PageVariant job={job} pageEntity={shownEntity} />
    </Provide>
  );
}

interface VariantProps {
  job: WorkDetailPageNotifier;
  pageEntity: WorkDetailPageEntity;
}

function PageVariant({ job, pageEntity: { pageInfo, globalData } }: VariantProps) {
  const { title, pageType } = pageInfo;
  const listData = useNotifier(job, (notifier) => notifier.listData);
  if (globalData.qualityUrl) return <H5DetailPage job={job} globalData={globalData} />;
  if (pageType === 2) return <NormalDetailPage job={job} title={title} color="white" />;
  if (pageType !== underBarPage) return <NormalDetailPage job={job} title={title} />;
  const isFamous = listData[0]?.componentCode === "job_famous_core";
  return isFamous ? <FamousEnterprisesPage job={job} title={title} /> : <SliverDetailPage job={job} title={title} />;
}

import { useNotifier } from "../../platform/change_notifier";
import { ErrorBoundary } from "../../platform/error_boundary";
import { reportError } from "../../platform/errors";
import { usePageContext } from "../../platform/page_context";
import { Provide, useOwned } from "../../platform/provide";
import { type ComponentItem, ComponentManager } from "./components/component_manager";
import { loadFurtherComponents } from "./components/component_table";
import { VideoOptionNotifier } from "./components/header/video_option_notifier";
import css from "./job_detail_view.module.css";
import type { WorkDetailPageEntity } from "./records";
import { WorkDetailPageNotifier } from "./work_detail_page_notifier";

interface Props {
  pageEntity: WorkDetailPageEntity;
  /** False for a neighbour that waits beside the screen. */
  isInView: boolean;
}

/** The page of one job. */
export function JobDetailView({ pageEntity, isInView }: Props) {
  const page = usePageContext();
  const videos = useOwned(() => new VideoOptionNotifier(page));
  const job = useOwned(() => {
    const notifier = new WorkDetailPageNotifier(pageEntity);
    notifier.addRemover(ComponentManager.addListener(() => notifier.assembleListData()));
    notifier.assembleListData();
    if (!ComponentManager.isComplete) loadFurtherComponents().catch(reportError);
    return notifier;
  });
  job.isInView = isInView;
  useNotifier(job);
  return (
    <Provide of={job}>
      <Provide of={videos}>
        <div class={css.list}>
          {job.listData.map((item) => (
            <Component key={item.id} item={item} />
          ))}
        </div>
      </Provide>
    </Provide>
  );
}

function Component({ item }: { item: ComponentItem }) {
  const View = item.kind?.view;
  if (!View) return null;
  return (
    <ErrorBoundary onError={reportError} fallback={() => null}>
      <View {...item} />
    </ErrorBoundary>
  );
}

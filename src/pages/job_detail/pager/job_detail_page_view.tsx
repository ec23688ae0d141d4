import type { RefObject } from "preact";
import { useEffect, useLayoutEffect, useRef, useState } from "preact/hooks";
import { AssetImage } from "../../../kit/asset_image";
import { UKNavigationBar } from "../../../kit/navigation_bar";
import { useNotifier } from "../../../platform/change_notifier";
import { listen } from "../../../platform/listen";
import { JobDetailView } from "../job_detail_view";
import type { WorkDetailPageProvider } from "../work_detail_page_provider";
import css from "./job_detail_page_view.module.css";
import type { JobPageViewItemEntity } from "./job_detail_switch_notifier";
import { JobSwitchTipsView } from "./job_switch_tips_view";

/** So long after the last movement the pages rest, and there is time to make the next neighbour. */
const restingTime = 150;
const swipeDistance = 60;

/**
 * The jobs of a list side by side. The browser itself scrolls them and snaps to them, so that the swipe is smooth
 * whatever the scripts do. Only the job in view and its neighbours exist.
 */
export function JobDetailPageView({ provider }: { provider: WorkDetailPageProvider }) {
  const { jobs, tips } = provider;
  const { items, currentIndex } = useNotifier(jobs);
  const pager = useRef<HTMLDivElement>(null);
  const restingIndex = useSwipes(pager, provider);
  const isNear = (index: number) => restingIndex !== null && Math.abs(index - restingIndex) <= 1;
  return (
    <>
      <div class={css.pager} ref={pager} data-pager>
        {items.map((item, index) => (
          <div key={index} class={css.page}>
            {(index === currentIndex || isNear(index)) && (
              <JobPage item={item} isInView={index === currentIndex} load={() => void jobs.requestJobDetail(index)} />
            )}
          </div>
        ))}
      </div>
      {tips && <JobSwitchTipsView tips={tips} pager={pager} />}
    </>
  );
}

/** Follows the user from job to job; gives the index of the job at which the pages last came to rest. */
function useSwipes(pager: RefObject<HTMLElement | null>, { jobs, tips }: WorkDetailPageProvider): number | null {
  const [restingIndex, setRestingIndex] = useState<number | null>(null);

  useLayoutEffect(() => {
    const element = pager.current;
    if (element) element.scrollLeft = jobs.currentIndex * element.clientWidth;
  }, []);

  useEffect(() => {
    const element = pager.current;
    if (!element) return;
    const rest = () => setRestingIndex(jobs.currentIndex);
    let timer = setTimeout(rest, restingTime);
    const follow = () => {
      clearTimeout(timer);
      timer = setTimeout(rest, restingTime);
      const index = Math.round(element.scrollLeft / element.clientWidth);
      if (index === jobs.currentIndex) return;
      tips?.noteSwipe();
      jobs.onPageChanged(index);
    };
    let startX = 0;
    const removers = [
      listen(element, "scroll", follow),
      listen(element, "touchstart", ({ touches }) => {
        startX = touches[0]?.clientX ?? 0;
      }),
      listen(element, "touchend", ({ changedTouches }) => {
        if (startX - (changedTouches[0]?.clientX ?? startX) > swipeDistance) jobs.onSwipeForward();
      }),
    ];
    return () => {
      clearTimeout(timer);
      for (const remove of removers) remove();
    };
  }, []);
  return restingIndex;
}

interface JobPageProps {
  item: JobPageViewItemEntity;
  isInView: boolean;
  load: () => void;
}

function JobPage({ item, isInView, load }: JobPageProps) {
  const { entity, hasFailed } = useNotifier(item);
  if (entity) return <JobDetailView pageEntity={entity} isInView={isInView} />;
  return (
    <div class={css.state}>
      <UKNavigationBar />
      {hasFailed ? (
        <div class={css.notice}>
          <AssetImage name="images/UIKit/empty_no_network.png" />
          <button type="button" onClick={load}>
            加载失败，点击重试
          </button>
        </div>
      ) : (
        <div class={css.notice}>加载中...</div>
      )}
    </div>
  );
}

import type { RefObject } from "preact";
import { useEffect, useLayoutEffect, useRef, useState } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageSwipes } from "#kit/page_swipes";
import { useStatusBarIcons } from "#kit/status_bar_icons";
import { useNotifier } from "#platform/change_notifier";
import { idle } from "#platform/lazy_code";
import { useListen } from "#platform/listen";
import { JobDetailView } from "../job_detail_view";
import type { WorkDetailPageProvider } from "../work_detail_page_provider";
import css from "./job_detail_page_view.module.css";
import type { JobPageViewItemEntity } from "./job_detail_switch_notifier";
import { JobSwitchTipsView } from "./job_switch_tips_view";

const swipeDistance = 60;

/**
 * The jobs of a list side by side. The browser itself scrolls them and snaps to them, so that the swipe is smooth
 * whatever the scripts do. Only the job in view and its neighbours exist.
 */
export function JobDetailPageView({ provider }: { provider: WorkDetailPageProvider }) {
  const { jobs, tips } = provider;
  useNotifier(jobs, ({ items }) => items.length);
  const pager = useRef<HTMLDivElement>(null);
  // The first job doesn't wait for those beside it.
  const [reach, setReach] = useState(0);
  useEffect(() => void idle().then(() => setReach(1)), []);
  const restIndex = useSwipes(pager, provider);

  return (
    <>
      <div class={css.pager} ref={pager} data-pager>
        {/* It ends with the next job: however strong a swipe is, it gets no further. */}
        {jobs.items.slice(0, restIndex + 2).map((item, index) => (
          <div key={index} class={css.page}>
            {Math.abs(index - restIndex) <= reach && (
              <JobPage item={item} isInView={index === restIndex} load={() => void jobs.requestJobDetail(index)} />
            )}
          </div>
        ))}
      </div>
      {tips && <JobSwitchTipsView tips={tips} pager={pager} />}
    </>
  );
}

/**
 * Follows the user from job to job, and gives the one at which the pager rests. Pages are drawn around that one:
 * drawn while the pager moves, they make parts of the screen flash up blank.
 */
function useSwipes(pager: RefObject<HTMLElement | null>, { jobs, tips }: WorkDetailPageProvider): number {
  const [restIndex, setRestIndex] = useState(jobs.currentIndex);
  useLayoutEffect(() => {
    const element = pager.current;
    if (element) element.scrollLeft = jobs.currentIndex * element.clientWidth;
  }, []);

  usePageSwipes(pager, () => setRestIndex(jobs.currentIndex));
  useListen(pager, "scroll", () => {
    const { scrollLeft = 0, clientWidth = 1 } = pager.current ?? {};
    const index = Math.round(scrollLeft / clientWidth);
    if (index === jobs.currentIndex) return;
    tips?.noteSwipe();
    jobs.onPageChanged(index);
  });

  const startX = useRef(0);
  useListen(pager, "touchstart", ({ touches: [finger] }) => {
    startX.current = finger?.clientX ?? 0;
  });
  useListen(pager, "touchend", ({ changedTouches: [finger] }) => {
    if (finger && startX.current - finger.clientX > swipeDistance) jobs.onSwipeForward();
  });
  return restIndex;
}

interface JobPageProps {
  item: JobPageViewItemEntity;
  isInView: boolean;
  load: () => void;
}

function JobPage({ item, isInView, load }: JobPageProps) {
  const { entity, hasFailed } = useNotifier(item);
  if (entity) return <JobDetailView pageEntity={entity} isInView={isInView} />;
  return <MissingJob isInView={isInView} retry={hasFailed ? load : null} />;
}

/** Stands where a job is still to come, or could not be loaded. */
function MissingJob({ isInView, retry }: { isInView: boolean; retry: (() => void) | null }) {
  useStatusBarIcons(isInView ? "dark" : null);
  return (
    <div class={css.missing}>
      <UKNavigationBar />
      {retry ? (
        <div class={css.notice}>
          <AssetImage name="images/UIKit/empty_no_network.png" />
          <button type="button" onClick={retry}>
            加载失败，点击重试
          </button>
        </div>
      ) : (
        <div class={css.notice}>加载中...</div>
      )}
    </div>
  );
}

/*
 * Lays pictures and videos out as pages and turns them on a timer when no video is among them. An
 * effect starts the timer after the first render, and each tick reads the pager's real scroll
 * position, so a swipe in between is taken into account. The timer's id sits in a ref that `turn`,
 * a tap on a picture and the unmount cleanup all reach through `stopTurning`; once stopped, it
 * isn't started again.
 */
import { useEffect, useRef } from "preact/hooks";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { usePageSwipes } from "#kit/page_swipes";
import type { ImageEntity } from "../image_entity";
import shared from "../shared.module.css";
import { JobVideo } from "../video/job_video";
import css from "./image_page_view.module.css";

const turnInterval = 4000;

interface Props {
  mediaList: ImageEntity[];
  /** Gives the pages their proportions. */
  class?: string;
}

/** Pictures and videos to swipe through. Pictures alone turn by themselves until the user takes over. */
export function ImagePageView({ mediaList, class: extra = "" }: Props) {
  // Only a null address is dropped; a video stays even without a cover.
  const pages = mediaList.filter(({ imageUrl, videoUrl }) => videoUrl || imageUrl !== null);
  const pager = useRef<HTMLDivElement>(null);
  usePageSwipes(pager);
  const timer = useRef(0);
  const stopTurning = () => clearInterval(timer.current);

  const turn = () => {
    const { scrollLeft = 0, clientWidth = 0 } = pager.current ?? {};
    // With four pages 375 wide and a scroll of 375, `next` is 2 and the pager goes to 750; at the
    // next tick `next` is 3, which isn't below 3, and the timer stops.
    const next = Math.round(scrollLeft / clientWidth) + 1;
    // The last page is left to the user.
    if (next < pages.length - 1) pager.current?.scrollTo({ left: next * clientWidth, behavior: "smooth" });
    else stopTurning();
  };
  useEffect(() => {
    if (pages.some(({ videoUrl }) => videoUrl)) return;
    timer.current = window.setInterval(turn, turnInterval);
    return stopTurning;
  }, []);

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (pages.length === 0) return null;
  return (
    <div ref={pager} class={`${css.pager} ${extra}`} onClick={(event) => event.stopPropagation()}>
      {pages.map(({ imageUrl, videoUrl }, index) =>
        videoUrl ? (
          <JobVideo key={index} videoUrl={videoUrl} coverUrl={imageUrl} class={shared.page} />
        ) : (
          <UKCachedNetworkImage key={index} url={imageUrl} fit="fill" class={shared.page} onTap={stopTurning} />
        ),
      )}
    </div>
  );
}

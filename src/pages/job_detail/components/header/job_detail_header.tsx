/*
 * Shows a job's top pictures and videos as a pager, with a page counter once there is more than
 * one. `read` takes the list from `TopAreaEntity.media`, which has already dropped entries without
 * an address and cut the list to one when the header is no banner. `HeaderComponent` draws that
 * list in order and attaches the pager's ref, and `HeaderIndicator` derives its number from the
 * scroll position of the same element.
 */
import type { RefObject } from "preact";
import { useRef, useState } from "preact/hooks";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { usePageSwipes } from "#kit/page_swipes";
import { useListen } from "#platform/listen";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { ImageEntity } from "../image_entity";
import { JobVideo } from "../video/job_video";
import css from "./job_detail_header.module.css";
import { TopAreaEntity } from "./top_area_entity";

/** The job's pictures and videos side by side. */
function HeaderComponent({ entity: media }: ComponentAnalyzeEntity<ImageEntity[]>) {
  const pager = useRef<HTMLDivElement>(null);
  usePageSwipes(pager);
  const hasSeveral = media.length > 1;
  return (
    <div class={css.header} data-height={media[0]?.videoUrl ? "video" : "picture"}>
      <div ref={pager} class={hasSeveral ? css.pager : css.single}>
        {media.map(({ imageUrl, videoUrl }, index) =>
          videoUrl ? (
            <JobVideo key={index} videoUrl={videoUrl} coverUrl={imageUrl} class={css.page} />
          ) : (
            <UKCachedNetworkImage key={index} url={imageUrl} eager={index === 0} class={css.page} />
          ),
        )}
      </div>
      {hasSeveral && <HeaderIndicator pager={pager} count={media.length} />}
    </div>
  );
}

/** The number of the page in view. */
function HeaderIndicator({ pager, count }: { pager: RefObject<HTMLElement | null>; count: number }) {
  const [index, setIndex] = useState(0);
  useListen(pager, "scroll", () => {
    // Rounding moves the number at the halfway point: with pages 375 wide, a scroll of 180 gives
    // 0.48 and shows 1, a scroll of 200 gives 0.53 and shows 2.
    if (pager.current) setIndex(Math.round(pager.current.scrollLeft / pager.current.clientWidth));
  });
  return (
    <span class={css.indicator}>
      {index + 1}/{count}
    </span>
  );
}

export const jobDetailHeader: ComponentKind<ImageEntity[]> = {
  read(widgetInfo) {
    const { media } = TopAreaEntity.fromJson(widgetInfo);
    // An empty list becomes null, so a non-null result has a first entry for `data-height` to go
    // by.
    return media.length > 0 ? media : null;
  },
  view: HeaderComponent,
  frame: () => ({ title: null, isWide: true }),
};

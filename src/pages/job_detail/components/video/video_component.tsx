import type { RefObject } from "preact";
import { useEffect } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useOwned, useProvided } from "#platform/provide";
import { useVisibility } from "#platform/visibility";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { FloatingVideo } from "./floating_video";
import { VideoOptionControllerView } from "./video_option_controller_view";
import { type Place, VideoOptionNotifier } from "./video_option_notifier";
import { VideoPlaceholderImage } from "./video_placeholder_image";
import { VideoPlayer } from "./video_player";

/** The browser doesn't tell when the last bit of an element goes and its edge stays beside the screen. */
const seenFrom = 0.1;

interface Props {
  /** The element around it. */
  place: RefObject<HTMLElement | null>;
  videoUrl: string;
  coverUrl: string | null;
  /** Whether the user has asked for it already. */
  startsAtOnce: boolean;
}

/** A video with its cover and controls. While it plays out of sight it stands in a small window over the page. */
export function VideoComponent({ place, videoUrl, coverUrl, startsAtOnce }: Props) {
  const page = usePageContext();
  const job = useProvided(WorkDetailPageNotifier);
  const video = useOwned((page) => new VideoOptionNotifier(videoUrl, job, page));
  const showCover = useNotifier(video, (state) => state.showCover);
  const isFloating = useNotifier(video, (state) => state.isFloating && job.isInView);

  useEffect(() => {
    if (startsAtOnce) video.play();
  }, [video]);
  useVisibility(place, (fraction) => {
    if (place.current) video.setPlace(fraction >= seenFrom ? "seen" : placeOutOfSight(place.current));
  });
  useEffect(() => {
    if (isFloating) return page.overlay.open(() => <FloatingVideo video={video} />, { takesTaps: false }).close;
  }, [isFloating]);

  return (
    <>
      <VideoPlayer video={video} isHere={!isFloating} />
      {showCover && <VideoPlaceholderImage url={coverUrl} />}
      <VideoOptionControllerView video={video} />
    </>
  );
}

function placeOutOfSight(element: HTMLElement): Place {
  const { left, right } = element.getBoundingClientRect();
  const middle = (left + right) / 2;
  return middle < 0 || middle > window.innerWidth ? "turnedAway" : "scrolledAway";
}

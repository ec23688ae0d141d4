import { useLayoutEffect, useRef } from "preact/hooks";
import css from "./video.module.css";
import type { VideoOptionNotifier } from "./video_option_notifier";

interface Props {
  video: VideoOptionNotifier;
  /** Whether the video stands here now, and not in another view. */
  isHere?: boolean;
}

/** The frames of a video. It takes them over from the view that showed them before. */
export function VideoPlayer({ video, isHere = true }: Props) {
  const frames = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (isHere) frames.current?.append(video.element);
  }, [isHere]);
  return <div ref={frames} class={css.frames} />;
}

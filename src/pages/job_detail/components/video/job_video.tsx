import { useRef, useState } from "preact/hooks";
import { ActivityIndicator } from "#kit/activity_indicator";
import { UKToast } from "#kit/toast";
import { useLazyCode } from "#platform/lazy_code";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { PlayButton } from "./play_button";
import { trackVideo } from "./track_video";
import css from "./video.module.css";
import { VideoPlaceholderImage } from "./video_placeholder_image";

interface Props {
  videoUrl: string;
  coverUrl: string | null;
  class?: string;
}

/**
 * A video among pictures. Its cover stands at once, the player's code comes after the first screen, into the same
 * element: pages that snap would follow their neighbour otherwise.
 */
export function JobVideo({ videoUrl, coverUrl, class: extra = "" }: Props) {
  const place = useRef<HTMLDivElement>(null);
  const { code, load } = useLazyCode(() => import("./video_component"));
  const page = usePageContext();
  const job = useProvided(WorkDetailPageNotifier);
  const [hasAsked, setAsked] = useState(false);
  const play = () => {
    trackVideo(job, true);
    setAsked(true);
    load().catch(() => {
      setAsked(false);
      UKToast.show("视频加载失败...", page);
    });
  };
  return (
    <div ref={place} class={`${css.video} ${extra}`}>
      {code ? (
        <code.VideoComponent place={place} videoUrl={videoUrl} coverUrl={coverUrl} startsAtOnce={hasAsked} />
      ) : (
        <>
          <VideoPlaceholderImage url={coverUrl} />
          {hasAsked ? <ActivityIndicator radius={20} /> : <PlayButton onClick={play} />}
        </>
      )}
    </div>
  );
}

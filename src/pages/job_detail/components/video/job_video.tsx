import { useState } from "preact/hooks";
import { UKToast } from "../../../../kit/toast";
import { useLazyCode } from "../../../../platform/lazy_code";
import { usePageContext } from "../../../../platform/page_context";
import { PlayButton } from "./play_button";
import css from "./video.module.css";
import { VideoPlaceholderImage } from "./video_placeholder_image";

interface Props {
  videoUrl: string;
  coverUrl: string | null;
  class?: string;
}

/** A video among pictures. Its cover stands at once, the player's code comes after the first screen. */
export function JobVideo(props: Props) {
  const { code, load } = useLazyCode(() => import("./video_component"));
  const page = usePageContext();
  const [hasAsked, setAsked] = useState(false);
  if (code) return <code.VideoComponent {...props} startsAtOnce={hasAsked} />;
  const play = () => {
    setAsked(true);
    load().catch(() => UKToast.show("视频加载失败...", page));
  };
  return (
    <div class={`${css.video} ${css.waiting} ${props.class}`}>
      <VideoPlaceholderImage url={props.coverUrl} />
      <PlayButton onClick={play} />
    </div>
  );
}

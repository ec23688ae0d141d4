import { useState } from "preact/hooks";
import { UKToast } from "../../../../kit/toast";
import { useLazyCode } from "../../../../platform/lazy_code";
import { usePageContext } from "../../../../platform/page_context";
import { PlayButton } from "../video/play_button";
import videoCss from "../video/video.module.css";
import { VideoPlaceholderImage } from "../video/video_placeholder_image";

interface Props {
  videoUrl: string;
  coverUrl: string | null;
  class?: string;
}

/** A video on the first screen: its cover stands at once, the player's code comes after it. */
export function HeaderVideo(props: Props) {
  const { code, load } = useLazyCode(() => import("../video/video_component"));
  const page = usePageContext();
  const [hasAsked, setAsked] = useState(false);
  if (code) return <code.VideoComponent {...props} startsAtOnce={hasAsked} />;
  const play = () => {
    setAsked(true);
    load().catch(() => UKToast.show("视频加载失败...", page));
  };
  return (
    <div class={`${videoCss.video} ${videoCss.waiting} ${props.class}`}>
      <VideoPlaceholderImage url={props.coverUrl} />
      <PlayButton onClick={play} />
    </div>
  );
}

import { useEffect, useRef, useState } from "preact/hooks";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { ActivityIndicator } from "#kit/activity_indicator";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { PlayButton } from "./play_button";
import { trackVideo } from "./track_video";
import videoCss from "./video.module.css";
import css from "./video_option_controller_view.module.css";
import type { VideoOptionNotifier } from "./video_option_notifier";

const shownTime = 4000;

interface Props {
  video: VideoOptionNotifier;
  /** In the small window everything is smaller, and a cross closes it. */
  isFloating?: boolean;
}

/** What lies over a video to drive it. Most of it shows for some seconds after a tap. */
export function VideoOptionControllerView({ video, isFloating = false }: Props) {
  const isPlaying = useNotifier(video, (state) => state.isPlaying);
  const isLoading = useNotifier(video, (state) => state.isLoading);
  const [isVisible, setVisible] = useState(false);
  const timer = useRef(0);
  useEffect(() => () => clearTimeout(timer.current), []);

  const showControls = () => {
    clearTimeout(timer.current);
    timer.current = window.setTimeout(() => setVisible(false), shownTime);
    setVisible(true);
  };
  const play = () => {
    trackVideo(video.job, true);
    video.play();
  };
  const pause = () => {
    trackVideo(video.job, false);
    showControls();
    video.pause();
  };

  return (
    <div class={css.controls} data-floating={isFloating || undefined}>
      <div class={css.ground} onClick={showControls} />
      {isLoading && <ActivityIndicator radius={isFloating ? 11 : 20} />}
      {!isPlaying && !isLoading && <PlayButton onClick={play} />}
      {isPlaying && isVisible && (
        <button type="button" class={videoCss.mainButton} aria-label="暂停" onClick={pause}>
          <AssetImage name="images/job_detail/icon_player_pause.png" />
        </button>
      )}
      {isVisible && <Progress video={video} />}
      {isVisible && !isFloating && <MuteButton video={video} />}
      {isFloating && (
        <button type="button" class={css.close} aria-label="关闭" onClick={() => video.close()}>
          <CustomIcon glyph={closeGlyph} size={px(24)} />
        </button>
      )}
    </div>
  );
}

function Progress({ video }: { video: VideoOptionNotifier }) {
  const { progress, timeText } = useNotifier(video);
  return (
    <div class={css.progress}>
      {timeText}
      <i style={{ transform: `scaleX(${progress})` }} />
    </div>
  );
}

function MuteButton({ video }: { video: VideoOptionNotifier }) {
  const isMute = useNotifier(video, (state) => state.isMute);
  return (
    <button
      type="button"
      class={css.mute}
      aria-label={isMute ? "打开声音" : "静音"}
      onClick={() => video.clickMuteButton()}
    >
      <AssetImage name={isMute ? "images/job_detail/icon_mute.png" : "images/job_detail/icon_volume.png"} />
    </button>
  );
}

import { AssetImage } from "#kit/asset_image";
import css from "./video.module.css";

export function PlayButton({ onClick }: { onClick: () => void }) {
  return (
    <button type="button" class={css.mainButton} aria-label="播放" onClick={onClick}>
      <AssetImage name="images/job_detail/icon_player_play.png" />
    </button>
  );
}

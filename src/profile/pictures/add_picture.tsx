import { AssetImage } from "#kit/asset_image";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./add_picture.module.css";

interface Props {
  positionId: string;
  onTap: () => void;
  /** Size and corners. */
  class?: string;
}

/** The tile after the pictures that adds one. */
export function AddPicture({ positionId, onTap, class: extra }: Props) {
  return (
    <TrackerContainer event={{ positionId }} onTap={onTap} class={extra}>
      <button type="button" class={css.tile} aria-label="添加照片">
        <AssetImage name="images/mine/resume_add_icon.png" />
      </button>
    </TrackerContainer>
  );
}

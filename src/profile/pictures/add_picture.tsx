import cameraGlyph from "#images/iconfont/58908_camera.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./add_picture.module.css";

interface Props {
  positionId: string;
  onTap: () => void;
  /** Stands below a camera, in place of the plain plus. */
  caption?: string;
  /** Size and corners. */
  class?: string;
}

/** The tile after the pictures that adds one. */
export function AddPicture({ positionId, onTap, caption, class: extra }: Props) {
  return (
    <div class={extra}>
      <TrackedButton event={{ positionId }} onTap={onTap} class={css.tile} aria-label="添加照片">
        {caption ? (
          <>
            <CustomIcon glyph={cameraGlyph} size={px(24)} />
            {caption}
          </>
        ) : (
          <AssetImage name="images/mine/resume_add_icon.png" />
        )}
      </TrackedButton>
    </div>
  );
}

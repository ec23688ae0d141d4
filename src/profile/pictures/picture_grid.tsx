import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { TrackedButton } from "#tracking/tracker_container";
import type { UserImagesBean } from "../records";
import { AddPicture } from "./add_picture";
import css from "./picture_grid.module.css";
import type { PicturePicker } from "./picture_picker";
import { showPicturePreviewDialog } from "./picture_preview_dialog";
import type { PictureSelectNotifier } from "./picture_select_notifier";

const mostPictures = 9;
/** The host may hand over more pictures than were asked for; the grid shows three rows of them. */
const mostTiles = 12;

interface Props {
  notifier: PictureSelectNotifier;
  picker: PicturePicker;
  /** Whether the preview of a picture offers to make it the avatar. */
  canBeAvatar?: boolean;
  /** Stands in the tile that adds pictures. */
  caption?: string;
  /** May set `--columns`. */
  class?: string;
}

/** The photos of a resume, each with a mark to delete it, and a tile that adds some. */
export function PictureGrid({ notifier, picker, canBeAvatar = false, caption, class: extra = "" }: Props) {
  const { userImages } = useNotifier(notifier);
  const room = mostPictures - userImages.length;
  const pick = useOpening(() => picker.pickPictures(room, !canBeAvatar));
  return (
    <div class={`${css.grid} ${extra}`}>
      {userImages.slice(0, mostTiles).map((picture, index) => (
        <PictureTile
          key={picture.userImageId ?? index}
          picture={picture}
          notifier={notifier}
          canBeAvatar={canBeAvatar}
        />
      ))}
      {room > 0 && <AddPicture class={css.picture} positionId="822316081418" onTap={pick} caption={caption} />}
    </div>
  );
}

interface TileProps extends Pick<Props, "notifier" | "canBeAvatar"> {
  picture: UserImagesBean;
}

function PictureTile({ picture, notifier, canBeAvatar }: TileProps) {
  const page = usePageContext();
  const url = picture.imageMax ?? "";
  const setHeadImg = canBeAvatar ? (chosen: string) => notifier.setHeadImg(chosen) : undefined;
  const preview = () => showPicturePreviewDialog({ url, setHeadImg }, page);
  return (
    <div class={css.tile} aria-busy={notifier.isSaving(picture.userImageId)}>
      <button type="button" class={css.picture} aria-label="查看照片" onClick={preview}>
        <UKCachedNetworkImage url={url} eager />
      </button>
      <TrackedButton
        event={{ positionId: "822316081420" }}
        onTap={() => notifier.deletePicture(picture)}
        class={css.delete}
        aria-label="删除照片"
      >
        <AssetImage name="images/mine/resume_delete_image_icon.png" />
      </TrackedButton>
    </div>
  );
}

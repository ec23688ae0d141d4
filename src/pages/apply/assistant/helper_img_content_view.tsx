import { useOwned } from "#platform/provide";
import { PictureGrid } from "#profile/pictures/picture_grid";
import { PicturePicker } from "#profile/pictures/picture_picker";
import { PictureSelectNotifier } from "#profile/pictures/picture_select_notifier";
import type { UserImagesBean } from "#profile/records";
import css from "./apply_helper_widget.module.css";

/** The user's photos. They belong to the resume: each change is saved at once. */
export function HelperImgContentView({ pictures }: { pictures: UserImagesBean[] }) {
  const notifier = useOwned((page) => new PictureSelectNotifier(null, pictures, page));
  const takePictures = (picked: UserImagesBean[], isSelectHeader: boolean | null) => {
    notifier.removeAllLoadingGif();
    if (isSelectHeader) void notifier.setHeadImg(picked[0]?.imageMax ?? null);
    else notifier.addPicture(picked);
  };
  const picker = useOwned((page) => new PicturePicker(page, takePictures));
  return (
    <section class={css.item}>
      <h3>你的头像</h3>
      <p class={css.note}>本人真实照片更受雇主信任</p>
      <PictureGrid notifier={notifier} picker={picker} caption="最多9张" class={css.pictures} />
    </section>
  );
}

/*
 * Runs the sheet for avatar and photos from opening to clean-up. A notifier holds what is shown
 * and saves it, and a picker brings in pictures from the host; both live as long as one call of
 * `showPictureSelectDialog`. After the sheet has closed, the photos go back into the shared
 * resume.
 */
import { unansweredChanges } from "#http/server_state";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { DialogUtil } from "#kit/dialog_util";
import { FinishedButton } from "#kit/form/finished_button";
import { SheetFrame } from "#kit/form/sheet_frame";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { endChanges, showInResume, userResume } from "../user_resume";
import { PictureGrid } from "./picture_grid";
import { PicturePicker } from "./picture_picker";
import css from "./picture_select_dialog.module.css";
import { PictureSelectNotifier } from "./picture_select_notifier";

interface Props {
  notifier: PictureSelectNotifier;
  picker: PicturePicker;
}

/** Changes the avatar and the photos of the resume; each change is saved at once. */
export async function showPictureSelectDialog(page: PageContext): Promise<void> {
  // The notifier splices its list in place, so it gets a copy; otherwise the array inside the
  // shared resume would change with it.
  const { headImg = null, userImages } = userResume.value ?? {};
  const notifier = new PictureSelectNotifier(headImg, [...(userImages ?? [])], page);
  // Once the user has added or removed a photo or set the avatar here, the notifier ignores this
  // late answer, so a photo added meanwhile isn't lost.
  const takeNewest = async () => notifier.takeNewest(await userResume.current());
  void unansweredChanges()?.then(takeNewest).catch(reportError); // such as those of the sheet before
  const picker = new PicturePicker(page, (pictures, isSelectHeader) => {
    // A null `isSelectHeader` counts as photos. For the avatar only the first picture is used, and
    // one without `imageMax` changes nothing.
    if (isSelectHeader) void notifier.setHeadImg(pictures[0]?.imageMax ?? null);
    else notifier.addPicture(pictures);
  });
  picker.init();
  const sheet = () => <PictureSelectDialog notifier={notifier} picker={picker} />;
  await DialogUtil.showBottomDialog(sheet, page, { barrierDismissible: false });
  picker.dispose();
  // A deletion still being saved alters `userImages` when it succeeds, so the list is read only
  // after this.
  await notifier.settled();
  notifier.dispose();
  // The avatar isn't passed, because `saveAvatar` has already put it into the resume through
  // `changeResume`.
  showInResume({ userImages: notifier.userImages });
  endChanges();
}

function PictureSelectDialog({ notifier, picker }: Props) {
  useNotifier(notifier);
  const pickAvatar = useOpening(() => picker.pickAvatar());
  return (
    <SheetFrame
      title="我的头像"
      closePositionId="822316081419"
      footer={<FinishedButton text="完成" positionId="822316081424" />}
    >
      <p class={css.note}>真实的头像更受雇主信任</p>
      <button type="button" class={css.avatar} aria-label="更换头像" onClick={pickAvatar}>
        {notifier.headImg ? (
          <UKCachedNetworkImage class={css.face} url={notifier.headImg} eager />
        ) : (
          <AssetImage class={css.face} name="images/mine/mine_defaut_head_icon.png" />
        )}
        <AssetImage class={css.plus} name="images/mine/resume_add_head_icon.png" />
      </button>
      <h3 class={css.title}>个人形象照</h3>
      <p class={css.note}>上传形象照录取率更高哦！</p>
      <PictureGrid notifier={notifier} picker={picker} canBeAvatar />
    </SheetFrame>
  );
}

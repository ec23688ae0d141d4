import { AccountInfo } from "#bridge/account_info";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import { changeForSure } from "#http/server_state";
import { saveAndTell } from "#kit/form/save_and_tell";
import { SavingNotifier } from "#kit/form/saving_notifier";
import type { PageContext } from "#platform/page_context";
import type { MyResumeDetailEntity, UserImagesBean } from "../records";
import { ResumeService } from "../service";
import { userResume } from "../user_resume";
import { saveAvatar } from "./save_avatar";

/** The avatar and the photos of a resume, or of an application, while the user changes them. */
export class PictureSelectNotifier extends SavingNotifier {
  #isChanged = false;

  constructor(
    public headImg: string | null,
    /** The caller's own list: it is changed in place. */
    readonly userImages: UserImagesBean[],
    private readonly page: PageContext,
  ) {
    super();
  }

  /** Shows the resume as it is by now, unless the user has changed something here since. */
  takeNewest({ headImg, userImages }: MyResumeDetailEntity): void {
    if (this.#isChanged) return;
    this.headImg = headImg;
    this.userImages.splice(0, this.userImages.length, ...(userImages ?? []));
    this.safetyNotifyListeners();
  }

  /** Adds pictures that the host has uploaded. */
  addPicture(pictures: readonly UserImagesBean[]): void {
    this.#isChanged = true;
    this.userImages.push(...pictures);
    this.safetyNotifyListeners();
  }

  /** Removes the placeholders of pictures that were still being uploaded. */
  removeAllLoadingGif(): void {
    this.#remove(({ deleteIconVisible }) => deleteIconVisible === false);
  }

  deletePicture({ userImageId }: UserImagesBean): Promise<void> {
    const isGone = async () => {
      const { userImages } = await userResume.load();
      return !userImages?.some((other) => other.userImageId === userImageId);
    };
    return this.save(userImageId, async () => {
      const remove = () => changeForSure(() => ResumeService.deletePicture(String(userImageId ?? "")), isGone);
      const outcome = await saveAndTell(remove, this.page, { done: "", refused: "删除失败" });
      if (outcome === "saved") this.#remove((other) => other.userImageId === userImageId);
    });
  }

  async setHeadImg(url: string | null): Promise<void> {
    if (!url) return; // saving it would take the avatar away
    await this.save(url, async () => {
      if (!(await saveAvatar(url, this.page))) return;
      this.#isChanged = true;
      this.headImg = url;
      HostUserInfoPlugin.saveUserInfo(new AccountInfo({ headImg: url }));
    });
  }

  #remove(isGone: (picture: UserImagesBean) => boolean): void {
    this.#isChanged = true;
    const kept = this.userImages.filter((picture) => !isGone(picture));
    this.userImages.splice(0, this.userImages.length, ...kept);
    this.safetyNotifyListeners();
  }
}

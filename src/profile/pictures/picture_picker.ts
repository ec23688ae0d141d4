import { SelectPicturePlugin } from "#bridge/media_plugins";
import { NotificationCenter } from "#bridge/notification_center";
import { jsonToList } from "#json/json_safety";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { UserImagesBean } from "../records";
import { hasPictureAccess } from "./picture_access";

/** Lets the user pick pictures in the host, which uploads them and hands them over. */
export class PicturePicker extends UKSafeChangeNotifier {
  /** What the user wanted to pick when the host had to ask for access first. */
  #openChoice: (() => Promise<unknown>) | null = null;

  constructor(
    private readonly page: PageContext,
    /** Gets at least one picture, and whether the avatar was asked for; null when the host doesn't say. */
    private readonly onPicked: (pictures: UserImagesBean[], isSelectHeader: boolean | null) => void,
  ) {
    super();
  }

  init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("select_picture_callback", (_, { imgUrls, isSelectHeader }) => {
        const pictures = jsonToList(imgUrls).map((picture) => UserImagesBean.fromJson(picture));
        if (pictures.length > 0) this.onPicked(pictures, isSelectHeader);
      }),
    );
    this.addRemover(
      NotificationCenter.addEventListener("request_permission_callback", (_, { permissionName }) => {
        if (permissionName === "READ_EXTERNAL_STORAGE") this.#open();
      }),
    );
  }

  pickAvatar(): Promise<void> {
    return this.#pick(() => SelectPicturePlugin.startSelectHeaderPicture(this.page));
  }

  /** The host may offer to make one of them the avatar, too. */
  pickPictures(count: number, isCoverHeadImg = false): Promise<void> {
    return this.#pick(() => SelectPicturePlugin.startSelectPicture(this.page, count, { isCoverHeadImg }));
  }

  async #pick(openChoice: () => Promise<unknown>): Promise<void> {
    this.#openChoice = openChoice;
    if (await hasPictureAccess(this.page)) this.#open();
  }

  #open(): void {
    if (!this.isDisposed) this.#openChoice?.().catch(reportError); // else the user has closed what the pictures are for
    this.#openChoice = null;
  }
}

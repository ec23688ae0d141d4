import { SelectPicturePlugin } from "../../../bridge/media_plugins";
import { NotificationCenter } from "../../../bridge/notification_center";
import { serverErrorText } from "../../../http/base_response";
import { jsonToList } from "../../../json/json_safety";
import { UKSafeChangeNotifier } from "../../../kit/safe_change_notifier";
import { UKToast } from "../../../kit/toast";
import { reportError } from "../../../platform/errors";
import type { PageContext } from "../../../platform/page_context";
import { hasPictureAccess } from "../picture_access";
import { UserImagesBean } from "../records";
import { ResumeService } from "../service";

/** Lets the user pick an avatar in the host and saves it at once. */
export class AvatarPicker extends UKSafeChangeNotifier {
  #isWaitingForAccess = false;

  constructor(
    private readonly page: PageContext,
    private readonly onSaved: (url: string) => void,
  ) {
    super();
  }

  init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("select_picture_callback", (_, { imgUrls }) => this.#takePictures(imgUrls)),
    );
    this.addRemover(
      NotificationCenter.addEventListener("request_permission_callback", (_, { permissionName }) => {
        if (this.#isWaitingForAccess && permissionName === "READ_EXTERNAL_STORAGE") this.#pick();
      }),
    );
  }

  async checkPermission(): Promise<void> {
    this.#isWaitingForAccess = !(await hasPictureAccess(this.page));
    if (!this.#isWaitingForAccess) this.#pick();
  }

  #pick(): void {
    this.#isWaitingForAccess = false;
    SelectPicturePlugin.startSelectHeaderPicture().catch(reportError);
  }

  #takePictures(imgUrls: unknown): void {
    const { imageMax } = UserImagesBean.fromJson(jsonToList(imgUrls)[0]);
    if (imageMax) void this.setHeadImg(imageMax);
  }

  async setHeadImg(url: string): Promise<void> {
    const isNewest = this.beginLoad();
    try {
      const { success, msg } = await ResumeService.saveBaseUserInfo({ headImg: url });
      if (success !== true) UKToast.show(msg || "包含违禁图片", this.page);
      else if (isNewest()) this.onSaved(url);
    } catch (error) {
      reportError(error);
      UKToast.show(serverErrorText, this.page);
    }
  }
}

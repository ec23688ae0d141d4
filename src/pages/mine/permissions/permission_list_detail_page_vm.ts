import { NotificationCenter } from "#bridge/notification_center";
import { HostPermissionManagerPlugin } from "#bridge/permission_plugins";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import { PermissionSetting, readPermissionList } from "./records";

/** One permission: whether it is granted, and the app's settings that need it. */
export class PermissionListDetailPageVm extends UKSafeChangeNotifier {
  settings: PermissionSetting[] = [];
  #lastQuestion = 0;
  #lastAnswered = 0;

  constructor(
    private readonly page: PageContext,
    readonly name: string,
    /** The setting to switch on when the user comes back with the permission newly granted; 0 for none. */
    readonly sectionId: number,
    public isGranted: boolean,
  ) {
    super();
  }

  init(): void {
    this.update(true);
    this.addRemover(NotificationCenter.addEventListener("request_permission_callback", () => this.update()));
  }

  /** Asks the host how things stand. */
  update(isFirstShow = false): void {
    void this.#showSettings(HostPermissionManagerPlugin.appPermissionList(this.name));
    void this.#checkPermission(isFirstShow);
  }

  async setAppPermission(id: number | null, state: boolean): Promise<void> {
    await this.#showSettings(HostPermissionManagerPlugin.appPermissionOperate(this.page, this.name, id, state));
  }

  async #checkPermission(isFirstShow: boolean): Promise<void> {
    const isNewest = this.beginLoad("grant");
    const isGranted = await HostPermissionManagerPlugin.appPermissionIssuccess(this.name);
    if (isGranted === null || !isNewest()) return;
    const wasGranted = this.isGranted;
    this.isGranted = isGranted;
    this.safetyNotifyListeners();
    const isNew = this.isGranted && !wasGranted && !isFirstShow;
    if (isNew && this.sectionId > 0) await this.setAppPermission(this.sectionId, true);
  }

  /** An answer that comes after that of a later question is out of date. */
  async #showSettings(asked: Promise<string | null>): Promise<void> {
    const question = ++this.#lastQuestion;
    const settings = readPermissionList(PermissionSetting, await asked);
    if (!settings || question < this.#lastAnswered) return;
    this.#lastAnswered = question;
    this.settings = settings;
    this.safetyNotifyListeners();
  }
}

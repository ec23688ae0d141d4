import type { NativeBridgeResponse } from "#bridge/host_bridge_plugin";
import { HostPermissionManagerPlugin } from "#bridge/permission_plugins";
import { type JsonMap, jsonToMapWithStringKeyNullable } from "#json/json_safety";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { granted, PermissionSetting, readPermissionList } from "./records";

/** One permission: whether it is granted, and the app's settings that need it. */
export class PermissionListDetailPageVm extends UKSafeChangeNotifier {
  settings: PermissionSetting[] = [];
  #lastQuestion = 0;
  #lastAnswered = 0;

  constructor(
    readonly name: string,
    /** The setting to switch on when the user comes back with the permission newly granted; 0 for none. */
    readonly sectionId: number,
    public isGranted: boolean,
  ) {
    super();
  }

  async getAppPermissionList(): Promise<void> {
    await this.#showSettings(HostPermissionManagerPlugin.appPermissionList(this.name));
  }

  async setAppPermission(id: number | null, state: boolean): Promise<void> {
    const operation = JSON.stringify({ modulePermissionName: this.name, id, state });
    await this.#showSettings(HostPermissionManagerPlugin.appPermissionOperate(operation));
  }

  async checkPermission(isFirstShow: boolean): Promise<void> {
    const isNewest = this.beginLoad("grant");
    const answer = this.#read(await HostPermissionManagerPlugin.appPermissionIssuccess(this.name));
    if (!answer || !isNewest()) return;
    const wasGranted = this.isGranted;
    this.isGranted = answer.permissionissuccess === granted;
    this.safetyNotifyListeners();
    const isNew = this.isGranted && !wasGranted && !isFirstShow;
    if (isNew && this.sectionId > 0) await this.setAppPermission(this.sectionId, true);
  }

  /** An answer that comes after that of a later question is out of date. */
  async #showSettings(asked: Promise<NativeBridgeResponse>): Promise<void> {
    const question = ++this.#lastQuestion;
    const answer = this.#read(await asked);
    const settings = answer && readPermissionList(PermissionSetting, answer.appPermissionBeans);
    if (!settings || question < this.#lastAnswered) return;
    this.#lastAnswered = question;
    this.settings = settings;
    this.safetyNotifyListeners();
  }

  /** The answer's data, unless it is a refusal or about another permission. */
  #read({ isSuccess, data }: NativeBridgeResponse): JsonMap | null {
    const answer = jsonToMapWithStringKeyNullable(data);
    return isSuccess && answer?.permissionname === this.name ? answer : null;
  }
}

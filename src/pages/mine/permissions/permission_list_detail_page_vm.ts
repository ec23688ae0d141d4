import { NotificationCenter } from "#bridge/notification_center";
import { HostPermissionManagerPlugin } from "#bridge/permission_plugins";
import { Known, told } from "#kit/known";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import { PermissionSetting, readPermissionList } from "./records";

const ofPhone = { isOfUser: false };

const readSettings = async (answer: Promise<string | null>) => readPermissionList(PermissionSetting, await answer);

/** One permission: whether it is granted, and the app's settings that need it. */
export class PermissionListDetailPageVm extends UKSafeChangeNotifier {
  readonly isGranted = new Known(() => told(HostPermissionManagerPlugin.appPermissionIssuccess(this.name)), ofPhone);
  readonly settings = new Known(
    () => told(readSettings(HostPermissionManagerPlugin.appPermissionList(this.name))),
    ofPhone,
  );

  constructor(
    private readonly page: PageContext,
    readonly name: string,
    /** The setting to switch on when the user comes back with the permission newly granted; 0 for none. */
    private readonly sectionId: number,
    /** What the host said when it opened the page: it holds until there is an answer. */
    private readonly wasGrantedAtFirst: boolean,
  ) {
    super();
  }

  init(): void {
    let wasGranted: boolean | undefined;
    this.isGranted.addListener(() => {
      const { value = this.wasGrantedAtFirst } = this.isGranted;
      if (value && wasGranted === false && this.sectionId > 0) void this.setAppPermission(this.sectionId, true);
      wasGranted = value;
    });
    for (const fact of [this.settings, this.isGranted]) {
      this.addRemover(fact.follow(this.page));
      this.addRemover(() => fact.dispose());
      this.addRemover(NotificationCenter.addEventListener("request_permission_callback", () => fact.refresh()));
    }
  }

  async setAppPermission(id: number | null, state: boolean): Promise<void> {
    const take = this.settings.expect();
    const operation = HostPermissionManagerPlugin.appPermissionOperate(this.page, this.name, id, state);
    const settings = await readSettings(operation);
    if (settings) take(settings);
  }
}

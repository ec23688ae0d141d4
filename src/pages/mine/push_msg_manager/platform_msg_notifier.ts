/*
 * Keeps the system's push state and two groups of switches for one page, and tells listeners
 * whenever they change. init subscribes to the host and starts load, which reads the push state
 * first because the request for the groups carries it. Later changes come from the host's event or
 * from changeItemState, and both write into the same item objects that the groups hold. Switch
 * values are also passed on as app-wide events.
 */
import { NotificationCenter } from "#bridge/notification_center";
import { type AppPushState, HostPushMsgManagerPlugin } from "#bridge/permission_plugins";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKDialog } from "#kit/uk_dialog";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { configTypes, findPersonalizedSwitch, type MsgDataNet, type MsgItemData, switchTitles } from "./records";
import { PlatformMsgService, sendPushState } from "./service";

/** These can't be switched on as long as the system keeps all notices back. */
const needPermission: (string | null)[] = [switchTitles.system, switchTitles.personalized];

/** The user's message settings, as system and server hold them. */
export class PlatformMsgNotifier extends UKSafeChangeNotifier {
  pushState: AppPushState = { isOn: false, token: "" };
  messages: MsgDataNet | null = null;
  announcement: MsgDataNet | null = null;
  /**
   * Cleared at the start of each load and set only when the newest one fails.
   */
  hasFailed = false;
  /** Told when the switches are known, at first and anew. */
  onSwitchesKnown: () => void = () => {};
  /**
   * True while a group is being saved. Changes asked for meanwhile are dropped, because a save
   * sends the whole group and a failed one puts its item back.
   */
  #isSaving = false;

  constructor(private readonly page: PageContext) {
    super();
  }

  /**
   * Subscribes before loading, so a change of the system's state during the first load is noticed.
   */
  init(): void {
    this.addRemover(
      NotificationCenter.addEventListener("NotifyStatusDidChange", (_, { isOpen, subOperateSucc }) =>
        this.#takeSystemState(isOpen, subOperateSucc),
      ),
    );
    void this.load();
  }

  get personalizedSwitch(): MsgItemData | undefined {
    return findPersonalizedSwitch(this.messages && [this.messages]);
  }

  async load(): Promise<void> {
    // Every load makes earlier ones outdated. isNewest is asked again after each await, so a slow
    // old answer can't overwrite a newer one.
    const isNewest = this.beginLoad();
    this.#setFailed(false);
    try {
      const load = async () => {
        const pushState = await HostPushMsgManagerPlugin.getAppPushState();
        if (!isNewest()) return;
        this.pushState = pushState ?? { isOn: false, token: "" };
        this.safetyNotifyListeners();
        const groups = await PlatformMsgService.fetchGroups("1,3", this.pushState);
        if (isNewest()) this.#takeGroups(groups ?? []);
      };
      await UKLoadingHUD.during(this.page, load, () => {});
    } catch (error) {
      reportError(error);
      if (isNewest()) this.#setFailed(true);
    }
  }

  /** Switches one of a group and saves the group. What isn't saved is put back, for all who were told of it. */
  async changeItemState(group: MsgDataNet, item: MsgItemData, isOpen: boolean): Promise<void> {
    if (this.#isSaving) return;
    // Kept as it came, null included, so that putting it back restores exactly what the server
    // sent.
    const before = item.value;
    this.#setItem(item, isOpen);
    // Only switching on is held up. With isOn false, turning on 个性化开关 sets it back and opens the
    // dialog without saving, while turning it off goes on to the save.
    if (isOpen && !this.pushState.isOn && needPermission.includes(item.title)) {
      this.#setItem(item, before);
      return this.#askForPermission();
    }
    this.#isSaving = true;
    const save = async () => {
      try {
        await PlatformMsgService.saveGroup(group, this.pushState);
      } catch (error) {
        // Put back before rethrowing: the listeners see the old value again, and saveAndTell still
        // learns of the failure.
        this.#setItem(item, before);
        throw error;
      } finally {
        this.#isSaving = false;
      }
    };
    await saveAndTell(save, this.page, { done: "", refused: "设置失败，请稍后重试", isCovered: true });
  }

  #askForPermission(): void {
    void UKDialog.show(
      {
        title: "您当前关闭了通知权限",
        message: "若想接受指定类型消息，请先开启通知权限",
        confirmTitle: "立即开启",
        onConfirm: () => void HostPushMsgManagerPlugin.goAppPushSet(this.page).catch(reportError),
        cancelTitle: "暂不开启",
        showClose: true,
      },
      this.page,
    );
  }

  /**
   * Groups without content are passed over and leave the earlier ones standing. Of two with the
   * same configType, the later one wins.
   */
  #takeGroups(groups: MsgDataNet[]): void {
    for (const group of groups) {
      if (!group.content) continue;
      if (group.configType === configTypes.messages) this.messages = group;
      if (group.configType === configTypes.announcement) this.announcement = group;
    }
    this.#tellSwitches();
  }

  #takeSystemState(isOn: boolean, doSwitchesFollow: boolean): void {
    this.pushState = { ...this.pushState, isOn };
    if (!this.messages) return void this.load(); // an answer under way would be that for the old state
    // Changes only the values held here and saves nothing. The announcement group keeps its own.
    if (doSwitchesFollow) for (const item of this.messages.content ?? []) item.value = isOn;
    this.#tellSwitches();
  }

  /**
   * Listeners hear of it in any case, but onSwitchesKnown waits until there is a messages group.
   */
  #tellSwitches(): void {
    this.safetyNotifyListeners();
    if (!this.messages) return;
    const { personalizedSwitch } = this;
    if (personalizedSwitch) sendPushState(this.pushState.isOn, personalizedSwitch.value === true);
    this.onSwitchesKnown();
  }

  #setItem(item: MsgItemData, value: boolean | null): void {
    item.value = value;
    this.safetyNotifyListeners();
    // The events know only on and off, so null goes out as false.
    const isOpen = value === true;
    if (item.title === switchTitles.personalized) sendPushState(this.pushState.isOn, isOpen);
    if (item.title === switchTitles.banner) NotificationCenter.sendEvent("global_msg_switch_notification", { isOpen });
    if (item.title === switchTitles.vibration) {
      NotificationCenter.sendEvent("global_msg_vibrate_notification", { isOpen });
    }
  }

  #setFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
    this.safetyNotifyListeners();
  }
}

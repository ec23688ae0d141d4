import { observeLogin } from "#bridge/login_events";
import { NotificationCenter } from "#bridge/notification_center";
import { type AppPushState, HostPushMsgManagerPlugin } from "#bridge/push_plugins";
import { saveAndTell } from "#kit/form/save_and_tell";
import { Known } from "#kit/known";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKDialog } from "#kit/uk_dialog";
import type { PageContext } from "#platform/page_context";
import { configTypes, findPersonalizedSwitch, type MsgDataNet, type MsgItemData, switchTitles } from "./records";
import { PlatformMsgService, sendPushState } from "./service";

const noNotices: AppPushState = { isOn: false, token: "" };

/** Whether the system lets notices through. The host says when that changes. */
export const pushState = new Known(async () => (await HostPushMsgManagerPlugin.getAppPushState()) ?? noNotices, {
  isOfUser: false,
  isLasting: true,
});

/** The user's message settings: the switches by their groups. */
export const switchGroups = new Known(
  async () => (await PlatformMsgService.fetchGroups("1,3", await pushState.load())) ?? [],
  { isLasting: true },
);

/** Whoever logs in would save nobody's settings as his own. */
observeLogin(() => switchGroups.forget());

/** These can't be switched on as long as the system keeps all notices back. */
const needPermission: (string | null)[] = [switchTitles.system, switchTitles.personalized];

/** The switches of one kind. */
export const findGroup = (groups: readonly MsgDataNet[] | undefined, type: number) =>
  groups?.filter(({ configType, content }) => configType === type && content).pop();

/** The system's notices were switched on or off, and perhaps all others with them. */
export function takeSystemState(isOn: boolean, doSwitchesFollow: boolean): void {
  pushState.set({ ...(pushState.value ?? noNotices), isOn });
  const { value: groups } = switchGroups;
  if (!groups) return void switchGroups.refresh(); // an answer under way would be that for the old state
  const messages = findGroup(groups, configTypes.messages);
  if (doSwitchesFollow) for (const item of messages?.content ?? []) item.value = isOn;
  switchGroups.set([...groups]);
}

/** Tells host and pages which notices reach the user. */
export function tellSwitches(groups: readonly MsgDataNet[]): void {
  const personalized = findPersonalizedSwitch(groups);
  if (personalized) sendPushState(pushState.value?.isOn === true, personalized.value === true);
}

/** Switches one of a group and saves the group. What isn't saved is put back, for all who were told of it. */
export async function changeItemState(
  group: MsgDataNet,
  item: MsgItemData,
  isOpen: boolean,
  page: PageContext,
): Promise<void> {
  if (page.overlay.isWorking) return UKLoadingHUD.bringBack(); // the group that is being saved may have to be put back
  const before = item.value;
  const state = pushState.value ?? noNotices;
  if (isOpen && !state.isOn && needPermission.includes(item.title)) {
    tellSwitch(item.title, isOpen); // hosts may note the wish
    return askForPermission(page);
  }
  setItem(item, isOpen);
  const save = async () => {
    try {
      await PlatformMsgService.saveGroup(group, state);
    } catch (error) {
      setItem(item, before);
      throw error;
    }
  };
  const outcome = await saveAndTell(save, page, { done: "", refused: "设置失败，请稍后重试", isCovered: true });
  if (outcome === "lost") void switchGroups.refresh(); // the server may have taken it all the same
}

function setItem(item: MsgItemData, value: boolean | null): void {
  item.value = value;
  if (switchGroups.value) switchGroups.set(switchGroups.value); // an answer under way doesn't know of it
  tellSwitch(item.title, value === true);
}

/** Tells host and pages of a switch that means something to the app. */
function tellSwitch(title: string | null, isOpen: boolean): void {
  if (title === switchTitles.personalized) sendPushState(pushState.value?.isOn === true, isOpen);
  if (title === switchTitles.banner) NotificationCenter.sendEvent("global_msg_switch_notification", { isOpen });
  if (title === switchTitles.vibration) NotificationCenter.sendEvent("global_msg_vibrate_notification", { isOpen });
}

function askForPermission(page: PageContext): void {
  void UKDialog.show(
    {
      title: "您当前关闭了通知权限",
      message: "若想接受指定类型消息，请先开启通知权限",
      confirmTitle: "立即开启",
      onConfirm: () => void HostPushMsgManagerPlugin.goAppPushSet(page),
      cancelTitle: "暂不开启",
      showClose: true,
    },
    page,
  );
}

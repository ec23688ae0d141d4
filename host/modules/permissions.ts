import { ask } from "../cards";
import type { StandInHost } from "../stand_in_host";
import type { Method } from "./answer";
import { tellServer } from "./server";

interface Permission {
  title: string;
  desc: string;
  isGranted: boolean;
  /** The name under which the outcome of a request is reported. */
  reportedName?: string;
  settings: { id: number; title: string; content: string; state: boolean }[];
}

const permissions: Record<string, Permission> = {
  permissionLocation: {
    title: "位置信息",
    desc: "用于推荐你附近的兼职，计算工作地点与你的距离",
    isGranted: true,
    settings: [{ id: 1, title: "附近兼职推荐", content: "关闭后将无法按距离推荐兼职", state: true }],
  },
  permissionCamera: {
    title: "相机",
    desc: "用于拍摄头像、健康证和简历图片",
    isGranted: false,
    settings: [{ id: 2, title: "拍照上传", content: "", state: false }],
  },
  permissionStorageWrite: {
    title: "存储",
    desc: "用于选择并上传图片，保存海报到相册",
    isGranted: false,
    reportedName: "READ_EXTERNAL_STORAGE",
    settings: [],
  },
  permissionCalendar: {
    title: "日历",
    desc: "用于提醒你按时参加面试和早起打卡",
    isGranted: false,
    settings: [{ id: 4, title: "面试提醒", content: "面试开始前 30 分钟提醒", state: false }],
  },
};

const listText = (rows: object[]) => JSON.stringify({ permissionlist: rows });
const settingsAnswer = (name: string) => ({
  permissionname: name,
  appPermissionBeans: listText(permissions[name]?.settings ?? []),
});

export const permissionManager: Record<string, Method> = {
  app_permission_state: () => ({
    per_arr: listText(
      Object.entries(permissions).map(([name, { title, desc, isGranted }]) => ({
        name,
        title,
        desc,
        state: isGranted ? "1" : "0",
      })),
    ),
  }),
  app_permission_list: (name: string) => settingsAnswer(name),
  app_permission_operate: (text: string) => {
    const { modulePermissionName, id, state } = JSON.parse(text);
    const setting = permissions[modulePermissionName]?.settings.find((other) => other.id === id);
    if (setting) setting.state = state;
    return settingsAnswer(modulePermissionName);
  },
  app_permission_issuccess: (name: string) => ({
    permissionname: name,
    permissionissuccess: permissions[name]?.isGranted ? "1" : "0",
  }),
  app_permission_request: (name: string, host) => void requestPermission(name, host),
  open_detail: (text: string, host) => {
    const permission = JSON.parse(text);
    const sectionId = permissions[permission.name]?.settings[0]?.id ?? 0;
    void host.open("mine/permission_list_detail", { ...permission, sectionId });
  },
  app_permission_manager: async () => {
    const names = Object.keys(permissions);
    const choice = await ask("System settings of the app", "Switch a permission:", [...names, "Close"]);
    const permission = permissions[choice];
    if (permission) permission.isGranted = !permission.isGranted;
  },
};

async function requestPermission(name: string, host: StandInHost): Promise<void> {
  const choice = await ask("Permission request", name, ["Allow", "Deny"]);
  const permission = permissions[name];
  if (choice !== "Allow" || !permission) return;
  permission.isGranted = true;
  void host.post("request_permission_callback", { permissionName: permission.reportedName ?? name });
}

let areNoticesOn = false;
const closedPrompts = new Set<string>();

const askForNotices: Method = async (_params, host) => {
  const wereOn = areNoticesOn;
  areNoticesOn = (await ask("Notification settings of the system", "", ["Switch on", "Switch off"])) === "Switch on";
  if (areNoticesOn === wereOn) return;
  await tellServer(host, "/sample/notices", { isOpen: areNoticesOn });
  void host.post("NotifyStatusDidChange", { isOpen: areNoticesOn, subOperateSucc: true });
};

export const pushSwitch: Record<string, Method> = {
  getPushTipsVisible: (guideKey: string) => ({ visible: !areNoticesOn && !closedPrompts.has(guideKey) }),
  getPushStepVisible: (stepKey: string) => ({ visible: !closedPrompts.has(stepKey) }),
  getAcmContent: () => ({ content: "开启消息通知，避免错过报名最新进度" }),
  close: (key: string) => void closedPrompts.add(key),
  goPushSetting: askForNotices,
};

export const pushMsgManager: Record<string, Method> = {
  app_push_state: () => ({ app_push_state: areNoticesOn, app_push_token: "sample-push-token" }),
  go_app_push_set: askForNotices,
};

export const authorize: Record<string, Method> = {
  startAuthorize: (request: unknown, host) => {
    void ask("Authorisation of the resume", request, ["Authorise", "Refuse"]).then(async (choice) => {
      const isSuccess = choice === "Authorise";
      if (isSuccess) await tellServer(host, "/openCenter/alipay/authorised");
      await host.post("authorize_callback_notification", { isSuccess });
    });
  },
};

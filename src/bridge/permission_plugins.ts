import { hostModule, waitsForUser } from "./host_bridge_plugin";

const permissionManager = hostModule("permissionManager");
const pushSwitch = hostModule("pushSwitch");
const pushMsgManager = hostModule("pushMsgManager");
const authorize = hostModule("authorize");

/** The device's permissions. Questions are asked by the permission's name. */
export const HostPermissionManagerPlugin = {
  /** Data: {per_arr}, the app's permissions as JSON text. */
  appPermissionState: () => permissionManager("app_permission_state"),
  /** Data: {permissionname, appPermissionBeans}, that permission's uses as JSON text. */
  appPermissionList: (name: string) => permissionManager("app_permission_list", name),
  /** Switches one use of a permission, described as JSON text; data as above. */
  appPermissionOperate: (operation: string) => permissionManager("app_permission_operate", operation, waitsForUser),
  /** Data: {permissionname, permissionissuccess}, the text "1" when granted. */
  appPermissionIssuccess: (name: string) => permissionManager("app_permission_issuccess", name),
  /** Asks the user; the event "request_permission_callback" brings the outcome. */
  appPermissionRequest: (name: string) => permissionManager("app_permission_request", name, waitsForUser),
  /** Opens one permission of the list, described as JSON text. */
  openDetail: (permission: string) => permissionManager("open_detail", permission, waitsForUser),
  /** Opens the system's permission settings of the app. */
  appPermissionManager: () => permissionManager("app_permission_manager", undefined, waitsForUser),
};

/** When to ask the user to allow push notices; the host decides by the key of the place. */
export const HostPushSwitchPlugin = {
  /** Data: {visible}. */
  getPushTipsVisible: (guideKey: string) => pushSwitch("getPushTipsVisible", guideKey),
  /** Data: {content}, the banner's text. */
  getAcmContent: (contentKey: string) => pushSwitch("getAcmContent", contentKey),
  /** Data: {visible}. */
  getPushStepVisible: (stepKey: string) => pushSwitch("getPushStepVisible", stepKey),
  /** Notes that a prompt was closed or shown. */
  close: (key: string) => pushSwitch("close", key),
  /** Leads to the notification settings; answers when the user is back. */
  goPushSetting: () => pushSwitch("goPushSetting", undefined, waitsForUser),
};

export const HostPushMsgManagerPlugin = {
  /** Data: {app_push_state, app_push_token}. */
  getAppPushState: () => pushMsgManager("app_push_state"),
  goAppPushSet: () => pushMsgManager("go_app_push_set", undefined, waitsForUser),
};

export const AuthorizePlugin = {
  /**
   * Runs the authorisation of the cloud resume; the event "authorize_callback_notification" brings the outcome.
   * The scene names the screen that started it.
   */
  startAuthorize: (onceToken: string, cloudResumeScene: number) =>
    authorize("startAuthorize", { onceToken, cloudResumeScene }, waitsForUser),
};

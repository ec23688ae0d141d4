import { jsonToMapWithStringKeyNullable, jsonToStringNullable } from "#json/json_safety";
import type { Opener } from "#platform/page_context";
import { hostModule, member, waitsForUser } from "./host_bridge_plugin";

const permissionManager = hostModule("permissionManager");
const authorize = hostModule("authorize");

/** An answer about another permission than the one that was asked for is none. */
const memberFor =
  <T>(name: string, key: string, read: (value: unknown) => T | null) =>
  (data: unknown) => {
    const answer = jsonToMapWithStringKeyNullable(data);
    return answer?.permissionname === name ? read(answer[key]) : null;
  };

/** The device's permissions. Questions are asked by the permission's name, lists are JSON texts. */
export const HostPermissionManagerPlugin = {
  /** The app's permissions. */
  appPermissionState: () => permissionManager.ask("app_permission_state", member("per_arr", jsonToStringNullable)),
  /** The app's settings that need a permission. */
  appPermissionList: (name: string) =>
    permissionManager.ask("app_permission_list", memberFor(name, "appPermissionBeans", jsonToStringNullable), name),
  /** Switches one of those settings; gives them all anew. */
  appPermissionOperate: (opener: Opener, name: string, id: number | null, state: boolean) =>
    permissionManager.ask(
      "app_permission_operate",
      memberFor(name, "appPermissionBeans", jsonToStringNullable),
      JSON.stringify({ modulePermissionName: name, id, state }),
      waitsForUser(opener),
    ),
  /** Whether a permission is granted; null when the host doesn't tell. */
  appPermissionIssuccess: (name: string) =>
    permissionManager.ask(
      "app_permission_issuccess",
      memberFor(name, "permissionissuccess", (value) => value === "1"),
      name,
    ),
  /** Asks the user; the event "request_permission_callback" brings the outcome. */
  appPermissionRequest: (opener: Opener, name: string) =>
    permissionManager.run("app_permission_request", name, waitsForUser(opener)),
  /** Opens one permission of the list, described as JSON text. */
  openDetail: (opener: Opener, permission: string) =>
    permissionManager.run("open_detail", permission, waitsForUser(opener)),
  /** Opens the system's permission settings of the app. */
  appPermissionManager: (opener: Opener) =>
    permissionManager.run("app_permission_manager", undefined, waitsForUser(opener)),
};

export const AuthorizePlugin = {
  /**
   * Runs the authorisation of the cloud resume; the event "authorize_callback_notification" brings the outcome.
   * The scene names the screen that started it.
   */
  startAuthorize: (opener: Opener, onceToken: string, cloudResumeScene: number) =>
    authorize.run("startAuthorize", { onceToken, cloudResumeScene }, waitsForUser(opener)),
};

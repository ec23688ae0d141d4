import { HostPermissionManagerPlugin } from "#bridge/permission_plugins";
import { UKToast } from "#kit/toast";
import { isIOS } from "#platform/device";
import type { PageContext } from "#platform/page_context";

const permission = "permissionStorageWrite";

/**
 * Whether the host may show the phone's pictures. Android asks the user when it may not: the event
 * "request_permission_callback" with "permissionName" "READ_EXTERNAL_STORAGE" then tells that it may now.
 */
export async function hasPictureAccess(page: PageContext): Promise<boolean> {
  if (isIOS()) return true;
  const isGranted = await HostPermissionManagerPlugin.appPermissionIssuccess(permission);
  if (isGranted !== false) return isGranted === true;
  UKToast.show("请打开权限", page);
  void HostPermissionManagerPlugin.appPermissionRequest(page, permission);
  return false;
}

/*
 * Asks the host for its permission list, turns the JSON text into PermissionRow objects for the
 * page, and sends a chosen row back to the host as JSON.
 */
import { HostPermissionManagerPlugin } from "#bridge/permission_plugins";
import { ToastErrorException } from "#http/request_error";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { PermissionRow, readPermissionList } from "./records";

/** The permissions that the host lists. */
export class PermissionListPageVm extends UKPageViewProvider<PermissionRow[]> {
  override isOfTheVisit = true;

  protected override async onRequest(): Promise<PermissionRow[]> {
    const rows = readPermissionList(PermissionRow, await HostPermissionManagerPlugin.appPermissionState());
    // Null means the text held no readable map. Throwing keeps that apart from a list without
    // rows.
    if (!rows) throw new ToastErrorException();
    return rows;
  }

  /** Hands the permission to the host, which opens its page. */
  async goDetail({ name, title, desc, state }: PermissionRow): Promise<void> {
    await HostPermissionManagerPlugin.openDetail(this.page, JSON.stringify({ name, title, desc, state }));
  }
}

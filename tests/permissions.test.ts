/*
 * Follows permissions from the list to the detail page and back, with the host giving the states
 * and receiving the changes. Granting a permission or tapping a switch sends an operation to the
 * host, and the page shows what came of it. The other tests feed in refusals, answers about
 * another permission and unreadable lists.
 */
import { expect, test } from "./stand_in_host";

test("a permission is granted from its page, and what needs it is switched on", async ({ host }) => {
  const list = await host.open("mine/permission_list");
  await expect(list.getByRole("button", { name: "位置信息" })).toContainText("允许访问");
  const camera = list.getByRole("button", { name: "相机" });
  await expect(camera).toContainText("权限设置");
  await camera.click();

  const detail = host.topPage;
  await expect(detail).toContainText("未允许Morvi访问相机权限");
  const upload = detail.getByRole("switch", { name: "拍照上传" });
  await expect(upload).not.toBeChecked();
  await detail.getByText("允许访问", { exact: true }).click();
  await host.choose("Allow");
  // The exact match matters: the text for the refused state, "未允许Morvi访问相机权限", contains this one.
  await expect(detail.getByText("允许Morvi访问相机权限", { exact: true })).toBeVisible();
  await expect(upload).toBeChecked();
  await upload.click();
  await expect(upload).not.toBeChecked();
  const operations = async () =>
    (await host.calls("permissionManager.app_permission_operate")).map((text) => JSON.parse(`${text}`));
  // The first operation comes from the grant, without a tap on the switch; the second comes from
  // the tap.
  await expect.poll(operations).toEqual([
    { modulePermissionName: "permissionCamera", id: 2, state: true },
    { modulePermissionName: "permissionCamera", id: 2, state: false },
  ]);

  await host.back();
  await expect(camera).toContainText("允许访问");
});

test("a refused change leaves the switch, and answers about other permissions change nothing", async ({ host }) => {
  const permission = { name: "permissionLocation", title: "位置信息", state: "1", sectionId: 1 };
  const detail = await host.open("mine/permission_list_detail", permission);
  const nearby = detail.getByRole("switch", { name: "附近兼职推荐" });
  await expect(nearby).toBeChecked();
  await host.answer("permissionManager.app_permission_operate", null, 1);
  await nearby.click();
  await host.answer("permissionManager.app_permission_issuccess", {
    permissionname: "permissionCamera",
    permissionissuccess: "0",
  });
  await host.hide();
  await host.show();
  await expect(detail).toContainText("管理位置信息权限");
  await expect(nearby).toBeChecked();
  // The tap did reach the host, so the switch stayed on because of the refusal and not because the
  // tap was lost.
  await expect.poll(() => host.calls("permissionManager.app_permission_operate")).toHaveLength(1);
});

test("a list that can't be read says so, and is asked for again", async ({ host }) => {
  await host.answer("permissionManager.app_permission_state", { per_arr: "not a list" });
  const list = await host.open("mine/permission_list");
  await expect(list).toContainText("服务器君累趴下啦");
  await host.answer("permissionManager.app_permission_state", {
    per_arr: JSON.stringify({ permissionlist: [null, { title: "通讯录", state: 1 }] }),
  });
  await list.getByText("重新加载").click();
  await expect(list.getByRole("button", { name: "通讯录" })).toContainText("权限设置");
});

import { expect, test } from "vitest";
import type { JsonMap } from "#json/json_safety";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { PermissionListDetailPageVm } from "./permission_list_detail_page_vm";

const settle = () => new Promise((resolve) => setTimeout(resolve));

test.each([
  { wasGranted: false, told: "0", isNew: true },
  { wasGranted: false, told: null, isNew: true },
  { wasGranted: false, told: "1", isNew: false },
  { wasGranted: true, told: null, isNew: false },
])("a permission that the user comes back with switches its setting on if it is new: %o", async (permission) => {
  let permissionissuccess = permission.told;
  const host = fakeHost(() => {
    const code = permissionissuccess === null ? 1 : 0;
    return { code, msg: "", data: { permissionname: "camera", permissionissuccess } };
  });
  const page = fakePage();
  new PermissionListDetailPageVm(page, "camera", 2, permission.wasGranted).init();
  await settle();
  permissionissuccess = "1";
  page.tell("onPageShow");
  await settle();
  const asked = host.argumentsOf("permissionManager").map((call) => (call as JsonMap).method);
  expect(asked.includes("app_permission_operate")).toBe(permission.isNew);
});

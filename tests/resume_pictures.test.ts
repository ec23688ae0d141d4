import { openSheet, tapSection } from "./resume_sheets";
import { expect, test } from "./stand_in_host";
import { tapQuickly } from "./touch";

const deletePath = "/accountCenter/userImage/delete/album";
const baseDataPath = "/accountCenter/userResume/update/user/resume/base/data/v1";

test("photos are added and deleted, one becomes the avatar, and the resume shows it all", async ({ host }) => {
  const sheet = await openSheet(host, "添加照片");
  const photos = sheet.getByLabel("查看照片");
  await expect(photos).toHaveCount(2);
  await sheet.getByLabel("添加照片").click();
  await host.toast("请打开权限");
  await host.hide();
  await host.choose("Allow");
  // The grant comes while the page is hidden, and the picker must wait until it is shown again.
  // The reading lets a moment pass first, so that a call under way would be seen.
  expect(await host.calls("selectPicture.select")).toEqual([]);
  await host.show();
  await host.choose("7 pictures");
  // Two photos and seven new ones make nine, and at that number the button for adding more is
  // gone.
  await expect(photos).toHaveCount(9);
  await expect(sheet.getByLabel("添加照片")).toHaveCount(0);

  // Its answer is lost, though the server has done it.
  await host.page.route(`**/api/*${deletePath}`, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await tapQuickly(sheet.getByLabel("删除照片").first(), 2); // the next photo lies there by now
  await expect(photos).toHaveCount(8);
  await photos.first().click();
  await host.topPage.getByText("设为头像").click();
  await expect(sheet.getByLabel("更换头像").locator("img").first()).toHaveAttribute("src", /people\/12/);
  await sheet.getByLabel("更换头像").click();
  await host.choose("1 picture");
  // One save comes from making a photo the avatar, the other from the newly chosen picture.
  await expect.poll(() => host.calls("userInfo.saveUserInfo")).toHaveLength(2);

  await sheet.getByText("完成").dblclick(); // the second tap must not open what lies below
  await expect(sheet).toHaveCount(0);
  await expect(host.topPage).toContainText("头像");
  await expect(host.topPage).toContainText("...更多");
  expect(host.requests(deletePath)).toMatchObject([{ userImageIds: "9907" }]);
});

test("what the server refuses stays as it was, with the reason", async ({ host }) => {
  const sheet = await openSheet(host, "添加照片");
  await host.setNetwork("absent");
  await sheet.getByLabel("删除照片").first().click();
  await host.toast("服务器错误，请稍后重试");
  await expect(sheet.getByLabel("查看照片")).toHaveCount(2);
  await host.setNetwork("normal");
  await host.respond(baseDataPath, null, { success: false });
  await sheet.getByLabel("查看照片").first().click();
  await host.topPage.getByText("设为头像").click();
  await host.toast("包含违禁图片");
  expect(await host.calls("userInfo.saveUserInfo")).toEqual([]);
});

test("a change that was still under way when the sheet closed shows in the resume, and in the sheet opened anew", async ({
  host,
}) => {
  const sheet = await openSheet(host, "添加照片");
  const answer = await host.hold(`**/api/*${deletePath}`);
  await sheet.getByLabel("删除照片").first().dblclick();
  await host.back();
  await expect(sheet).toHaveCount(0);
  await tapSection(host.topPage, "添加照片");
  // The answer is still held back, so the new sheet shows both photos; the count falls to one
  // after the release, without another tap.
  await expect(sheet.getByLabel("查看照片")).toHaveCount(2);
  answer();
  await expect(sheet.getByLabel("查看照片")).toHaveCount(1);
  await host.back();
  await expect(host.topPage.locator("img[src*='people/7']")).toHaveCount(0);
  await expect(host.topPage.locator("img[src*='people/12']")).toHaveCount(1);
  expect(host.requests(deletePath)).toHaveLength(1);
});

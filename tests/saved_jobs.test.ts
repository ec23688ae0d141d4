/*
 * Checks the list of saved jobs by what the user sees and by the business parameters of the
 * requests behind it. The first test reads to the end of the list and then has it loaded anew
 * twice, by a host event and by a visit to a job. The others replace the answer for the whole
 * group, to tell a broken entry, a failed load and a truly empty list apart.
 */
import { scrollUntil } from "./scrolling";
import { expect, type HostDriver, test } from "./stand_in_host";

const path = "/plate/general/module/list";

/** Business parameters of the requests for saved jobs. */
const asked = (host: HostDriver) => host.requests(path).map(({ param }) => JSON.parse(param ?? "[]")[0].bizParam);

/** Answers the group of saved jobs. */
const respond = (host: HostDriver, envelope: object) =>
  host.respond(path, [{ groupId: 1175, dataJson: JSON.stringify(envelope) }]);

test("saved jobs are listed to their end, open their page, and follow changes where they are read", async ({
  host,
}) => {
  const page = await host.open("mine/collection");
  const card = page.locator("[data-index]").first();
  await expect(card).toBeVisible();
  await expect(page).not.toContainText("立即报名");
  await scrollUntil(page, page.getByText("没有更多数据了 ~"));
  expect(asked(host)).toEqual([
    { pageSize: 20, pageNum: 1 },
    { pageSize: 20, pageNum: 2, apiType: "favorite" },
  ]);

  // What changes elsewhere is loaded anew, and the user stays where he reads.
  await host.post("partJob_collection_changed_notification");
  // The first two requests are those of the scrolling, so the rest must ask for both pages again,
  // in order.
  await expect.poll(() => asked(host).slice(2)).toMatchObject([{ pageNum: 1 }, { pageNum: 2 }]);
  await expect(page.getByText("没有更多数据了 ~")).toBeInViewport();

  await card.click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_PART_JOB_DETAIL_PAGE" }]);
  await host.module.getByRole("button", { name: "收藏" }).click();
  await host.back();
  // Four requests so far, and two more for the reload after the job was tapped as a favourite.
  await expect.poll(() => asked(host)).toHaveLength(6);
});

test("a saved job that can't be read costs only itself", async ({ host }) => {
  // The page is full with 20 entries, one of them null. The 19 left have the indexes 0 to 18, and
  // reaching the last must still ask for page 2.
  const results = Array.from({ length: 20 }, (_, index) => (index === 3 ? null : { partJobId: 1001 + index }));
  await respond(host, { success: true, code: 200, data: { results } });
  const page = await host.open("mine/collection");
  await scrollUntil(page, page.locator('[data-index="18"]'));
  await expect.poll(() => asked(host)).toContainEqual(expect.objectContaining({ pageNum: 2 }));
});

test("without saved jobs the page leads to some; neither a refusal nor a page without a list is taken for none", async ({
  host,
}) => {
  await respond(host, { success: false, code: 500, msg: "busy", data: null });
  const page = await host.open("mine/collection");
  await expect(page).toContainText("服务器君累趴下啦");
  await respond(host, { success: true, code: 200, data: {} });
  // The wait begins before the tap, or a fast answer could slip by unseen.
  const answered = host.answered(path);
  await page.getByText("重新加载").click();
  await answered;
  await expect(page).toContainText("服务器君累趴下啦");
  await respond(host, { success: false, code: 200, data: { results: [] } });
  await page.getByText("重新加载").click();
  await page.getByText("去逛逛").click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_SELECT_TAB", tabIndex: 0 }]);
});

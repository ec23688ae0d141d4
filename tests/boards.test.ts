/*
 * Checks the boards of popular jobs around a school or a business area. The tests follow a board
 * from its first page of rows to further ones, to job pages and to the boards of other schools,
 * and compare positions on the screen to see that its parts move together. Answers with gaps or
 * refusals show what is left of a board when its data is poor.
 */
import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

const route = "partJob/recommendRankList";
/**
 * The types are mixed on purpose of the test: `circleCode: 3301` and `jobType: 2` are expected in
 * the requests as the texts "3301" and "2".
 */
const school = { pageType: "2", jobType: 2, circleCode: 3301 };
const schoolJobs = "/companyCenter/bigdata/school/jobs";
const otherSchools = "/companyCenter/bigdata/school/other/area";

test("a school's board goes on at its end, leads to jobs and to other boards, and knows what was applied for", async ({
  host,
}) => {
  const page = await host.open(route, school);
  await expect(page).toContainText("1286位校友在Morvi找工作");
  const rows = page.getByText(/浏览过$/);
  // A page has 7 rows, so the second one makes 14.
  await expect(rows).toHaveCount(7);
  await page.getByText("展开更多热推职位").click();
  await expect(rows).toHaveCount(14);
  expect(host.requests(schoolJobs)).toMatchObject([
    { pageNum: "1", pageSize: "7", type: "2", schoolCode: "3301" },
    { pageNum: "2", pageSize: "7", type: "2", schoolCode: "3301" },
  ]);
  await expect.poll(() => host.requests(otherSchools)).toHaveLength(1);

  const signed = page.locator("img[src*=job_rank_signed]");
  await expect(signed).toHaveCount(1);
  // The id comes as a text, and the mark has to appear on the row without a reload by the test.
  await host.post("apply_partJob_success_notification", { partJobId: "1101" });
  await expect(signed).toHaveCount(2);

  await page.getByRole("heading", { name: "杭州师范大学" }).click();
  // The other board lies on top of the first, so one step back returns to the rows used next.
  await expect(host.module.locator(".page-container")).toHaveCount(2);
  await expect(host.topPage.getByRole("heading", { name: "杭州师范大学", level: 2 })).toBeVisible();
  await host.back();
  await rows.first().click();
  const last = async () => (await host.opened()).at(-1);
  await expect.poll(last).toMatchObject({ jumpKey: "USER_PART_JOB_DETAIL_PAGE" });
});

test("top, tabs and rows of a board move as one, and each tab is found where it was left", async ({ host }) => {
  const page = await host.open(route, school);
  const tab = page.getByRole("tab", { name: "线下职位" });
  await expect(page.getByText("本周最热")).toBeVisible();
  const before = await tab.boundingBox();
  await drag(
    host,
    [
      [200, 700],
      [200, 100],
    ],
    { rests: true },
  );
  await expect(page.getByRole("heading", { name: "校友热推榜" })).toBeVisible();
  // The finger moves 600, but the tabs only 136: they go up with the top until it is folded, and
  // then stay while the rows scroll on.
  await expect.poll(() => tab.boundingBox()).toMatchObject({ y: (before?.y ?? 0) - 136 });
  await expect(page.getByText("本周最热")).not.toBeInViewport();
  const bar = page.locator("[data-icons]");
  await expect(bar).toHaveAttribute("data-icons", "dark");
  await page.getByRole("tab", { name: "线上职位" }).click();
  // The other tab begins at its top although the first was scrolled. Going back then finds the
  // first still scrolled.
  await expect(page.getByText("本周最热").last()).toBeInViewport();
  await tab.click();
  await expect(page.getByText("本周最热").first()).not.toBeInViewport();
  await expect(bar).toHaveAttribute("data-icons", "dark");
});

test("the title of a board stays in its place when the name of the school arrives", async ({ host }) => {
  const arrive = await host.hold(`**/api/*${schoolJobs}`);
  const page = await host.open(route, school);
  const title = page.getByRole("img", { name: "校友热推榜" });
  await expect(title).toBeVisible();
  const place = await title.boundingBox();
  arrive();
  await expect(page.getByRole("heading", { name: "浙江大学" })).toBeVisible();
  // The whole box is compared, so a shift by a single pixel fails.
  expect(await title.boundingBox()).toEqual(place);
});

test("a board without jobs shows other boards; one that can't be loaded can be tried again", async ({ host }) => {
  // A `null` among the results is no job, so the board counts as empty, and a latitude that isn't
  // a number must not break it.
  await host.respond("/companyCenter/bigdata/area/jobs", {
    areaName: "湖滨商圈",
    pageJobs: { lat: "north", results: [null] },
  });
  const empty = await host.open(route, { pageType: 3, circleCode: "501" });
  await expect(empty).toContainText("空空如也");
  await expect(empty).toContainText("其他商圈热推榜");
  await host.respond(otherSchools, [null, { schoolName: "浙江大学", jobTitles: ["家教", 5, null] }, 7]);
  await host.respond(schoolJobs, null, { success: false });
  const failed = await host.open(route, school);
  await expect(failed).toContainText("服务器君累趴下啦");
  // Lifts the refusal of the jobs only. The other schools keep their faulty answer, of which a
  // single usable entry remains as the one heading of level 3.
  await host.page.unroute(`**/api/*${schoolJobs}`);
  await failed.getByText("重新加载").click();
  await expect(failed).toContainText("本周最热");
  await expect(failed.getByRole("heading", { level: 3 })).toHaveCount(1);
});

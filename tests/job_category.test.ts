import { scrollUntil } from "./scrolling";
import { expect, type HostDriver, test } from "./stand_in_host";

const category = { classificationId: 1, classificationName: "热门兼职" };

/** Parameters of the requests for jobs. */
const asked = (host: HostDriver) =>
  host
    .requests("/plate/general/module/list")
    .map(({ param }) => JSON.parse(param ?? "[]")[0])
    .filter(({ groupId }) => groupId === 1042)
    .map(({ bizParam }) => bizParam);

test("a category opens at the wanted tab; sorting, filtering and turning tabs keep each tab's choices", async ({
  host,
}) => {
  const page = await host.open("job/job_archive", { ...category, secondClassId: 104 });
  const tab = (name: string) => page.getByRole("tab", { name });
  const list = page.locator("[role=tabpanel][data-selected]");
  const button = (name: string) => list.getByRole("button", { name, exact: true });
  const panel = page.getByRole("dialog");
  await expect(tab("家教辅导")).toHaveAttribute("aria-selected", "true");
  await expect(list).toContainText("小学生作业辅导");
  const place = { longitude: expect.any(String), latitude: expect.any(String) };
  const ids = { classIds: "104", classLevel: "2", parentClassIds: "1" };
  expect(asked(host)).toEqual([{ ...ids, pageNum: 1, pageSize: 20, ...place }]);

  await button("默认排序").click();
  await panel.getByText("离我最近").click();
  await expect(button("离我最近")).toBeVisible();
  await expect.poll(() => asked(host).at(-1)).toMatchObject({ ...ids, sortRules: "2", pageNum: 1 });

  await button("筛选").click();
  await panel.getByText("西湖区").click();
  await panel.getByText("周末职位").click();
  await panel.getByText("确定").click();
  await expect.poll(() => asked(host).at(-1)).toMatchObject({ sortRules: "2", areaIds: "11", workTime: "1" });
  expect(asked(host).at(-1)).not.toHaveProperty("clearingForms");

  const isChosen = (name: string) => expect(panel.getByRole("button", { name, pressed: true })).toBeVisible();
  await button("筛选").click();
  await isChosen("西湖区");
  await panel.getByText("重置").click();
  await host.back();
  await button("筛选").click();
  await isChosen("西湖区");
  await host.back();

  await tab("活动会展").click();
  await expect(list).toContainText("展会礼仪");
  await expect.poll(() => asked(host).at(-1)).toEqual({ ...ids, classIds: "103", pageNum: 1, pageSize: 20, ...place });
  await button("筛选").click();
  await expect(panel.getByRole("button", { name: "不限", pressed: true })).toHaveCount(3);
  await host.back();

  const requests = asked(host).length;
  await tab("家教辅导").click();
  await expect(button("离我最近")).toBeVisible();
  expect(asked(host)).toHaveLength(requests);
});

test("from far down a button leads back to the top; a new order begins there too", async ({ host }) => {
  const page = await host.open("job/job_archive", category);
  const top = page.getByRole("button", { name: "回到顶部" });
  const first = page.locator("[data-index='0']");
  await expect(first).toBeVisible();
  await expect(top).toBeHidden();
  await scrollUntil(page, top);
  await top.click();
  await expect(first).toBeInViewport();
  await expect(top).toBeHidden();

  await scrollUntil(page, top);
  await page.getByRole("button", { name: "默认排序" }).click();
  await page.getByText("人气最高").click();
  await expect(first).toBeInViewport();
  await expect(top).toBeHidden();

  await scrollUntil(page, top);
  const noJobs = { groupId: 1042, dataJson: JSON.stringify({ success: true, data: { results: [] } }) };
  await host.respond("/plate/general/module/list", [noJobs]);
  await page.getByRole("button", { name: "人气最高" }).click();
  await page.getByText("离我最近").click();
  await expect(page).toContainText("空空如也");
  await expect(top).toBeHidden();
  await host.page.unroute("**/api/*/plate/general/module/list");
  await page.getByRole("button", { name: "离我最近" }).click();
  await page.getByText("人气最高").click();
  await expect(first).toBeInViewport();
  await expect(top).toBeHidden();
  await first.click();
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "USER_PART_JOB_DETAIL_PAGE" }]);
});

test("a category without tabs says so; a filter that couldn't be had is loaded anew by a tap", async ({ host }) => {
  await expect(await host.open("job/job_archive", { classificationId: 2 })).toContainText("空空如也");

  const answer = (groupId: number, data: unknown) => ({ groupId, dataJson: JSON.stringify({ success: true, data }) });
  const classes = [{ name: "无编号" }, { name: "家教", classificationId: 7 }];
  await host.respond("/plate/general/module/list", [answer(1104, classes), answer(1042, { results: [{}] })]);
  const page = await host.open("job/job_archive", { classificationId: 3 });
  await expect(page.getByRole("tab")).toHaveText(["家教"]);
  await expect(page).toContainText("不限工作地点");
  const filter = page.getByRole("button", { name: "筛选" });
  const choices = host.answered("/plate/general/module/list");
  await filter.click();
  await choices;
  await expect(page.getByRole("dialog")).toHaveCount(0);

  await host.page.unroute("**/api/*/plate/general/module/list");
  await expect(async () => {
    await filter.click(); // the first tap may have to load the choices
    await expect(page.getByRole("dialog")).toContainText("西湖区", { timeout: 1000 });
  }).toPass();
});

test("while the host looks for the user only the first jobs wait, and later ones have their distances", async ({
  host,
}) => {
  let find = () => {};
  const place = new Promise((resolve) => {
    find = () => resolve({ longitude: "120.1", latitude: "30.2" });
  });
  await host.answer("location.getUserLocation", () => place);
  const page = await host.open("job/job_archive", category);
  const list = page.locator("[data-selected]");
  await expect(list).toContainText("元/");
  await page.getByRole("tab", { name: "餐饮服务" }).click();
  await host.pass(500);
  expect(asked(host)).toHaveLength(2);
  expect(asked(host)[1]).not.toHaveProperty("longitude");
  find();
  await host.pass(100);
  await list.getByRole("button", { name: "默认排序" }).click();
  await page.getByRole("dialog").getByText("离我最近").click();
  await expect.poll(() => asked(host)[2]).toMatchObject({ longitude: "120.1", latitude: "30.2" });
});

test("a category that is opened again elsewhere asks for no page with the old place", async ({ host }) => {
  const place = (latitude: string) => ({ longitude: "120.1", latitude });
  await host.answer("location.getUserLocation", place("30.1"));
  await expect(await host.open("job/job_archive", category)).toContainText("元/");
  await host.back();
  let find = () => {};
  await host.answer("location.getUserLocation", () => new Promise((resolve) => (find = () => resolve(place("30.2")))));
  const page = await host.open("job/job_archive", category);
  await expect(page.locator("[data-index]").first()).toBeVisible();
  find();
  await scrollUntil(page, page.locator("[data-index='20']"));
  const places = asked(host).map(({ pageNum, latitude }) => [pageNum, latitude]);
  expect(places).toEqual([
    [1, "30.1"],
    [1, undefined],
    [2, undefined],
  ]);
});

test("a category that is loaded anew elsewhere asks for all that the user sees with the new place", async ({
  host,
}) => {
  const place = (latitude: string) => ({ longitude: "120.1", latitude });
  await host.answer("location.getUserLocation", place("30.1"));
  const page = await host.open("job/job_archive", category);
  await scrollUntil(page, page.locator("[data-index='50']"));
  await host.answer("location.getUserLocation", place("30.2"));
  await host.hide();
  await host.show();
  await host.pass(100);
  const before = asked(host).length;
  await host.post("MRVLoginNotfication", { isLogin: true });
  const anew = () =>
    asked(host)
      .slice(before)
      .map(({ pageNum, latitude }) => [pageNum, latitude]);
  await expect.poll(anew).toEqual([
    [1, "30.2"],
    [3, "30.2"],
  ]);
});

test("a filter whose choices are still to come opens at the next tap", async ({ host }) => {
  const arrive = await host.hold("**/api/*/plate/general/module/list", "1105");
  const page = await host.open("job/job_archive", category);
  const sort = page.getByRole("button", { name: "默认排序" });
  await sort.click();
  await expect(sort).toHaveAttribute("aria-expanded", "true");
  arrive();
  await expect(sort).toHaveAttribute("aria-expanded", "false");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await sort.click();
  await expect(page.getByRole("dialog")).toContainText("离我最近");
});

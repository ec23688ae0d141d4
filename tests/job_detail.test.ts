import type { Locator } from "@playwright/test";
import { expect, type HostDriver, test } from "./stand_in_host";
import { drag } from "./touch";

const route = "job/work_detail";
const detailPath = "/plate/general/flow/job_detail";

const section = (name: string, lines = 3, extra: object = {}): Component => ({
  componentCode: "job_detail_content",
  componentData: {
    locationTabName: name,
    titleInfo: { title: name },
    widgetInfo: { content: `${name}\n`.repeat(lines) },
    ...extra,
  },
});

interface Component {
  componentCode: string;
  componentData: object;
}

/** A card that tells the host when the user sees it. */
const trackedCard: Component = {
  componentCode: "job_security_prompt_img",
  componentData: { widgetInfo: { securityList: [{ title: "实名认证" }] } },
};

/** The data of a job whose page has the given components. */
function pageData(
  partJobId: string,
  { components = [section("职责"), trackedCard], pageType = 1, globalData = {} } = {},
) {
  return {
    pageInfo: { title: `职位${partJobId}`, pageType },
    containerList: [{ componentList: components }],
    globalData: { partJobId, title: `职位${partJobId}`, ...globalData },
  };
}

type Data = ReturnType<typeof pageData>;

/** Opens a job, whose page listens to the host from its first frame on. */
async function openJob(host: HostDriver, data: Data, others: object = {}): Promise<Locator> {
  const { partJobId } = data.globalData;
  const job = await host.open(route, { partJobId, workDetailData: JSON.stringify(data), ...others });
  await expect.poll(() => host.calls("frameDrawFinish")).not.toEqual([]);
  return job;
}

/** Answers every job with a page of its own. */
async function answerJobs(host: HostDriver): Promise<void> {
  await host.page.route(`**/api/*${detailPath}`, (request) => {
    const form = new URLSearchParams(request.request().postData() ?? "");
    const { partJobId } = JSON.parse(form.get("bizParam") ?? "{}");
    return request.fulfill({ json: { code: 200, success: true, data: pageData(partJobId) } });
  });
}

/** Ids of the jobs that the host has been told of, the latest last. */
const toldJobs = async (host: HostDriver) => eventsOf(host, "jobDetailRefreshFromModule", "partJobId");

async function eventsOf(host: HostDriver, name: string, param: string): Promise<unknown[]> {
  const events = (await host.calls(name)) as { event_params?: Record<string, unknown> }[];
  return events.map(({ event_params }) => event_params?.[param]);
}

const swipeToNext = (host: HostDriver, y = 400, flings = false) =>
  drag(
    host,
    [
      [330, y],
      [60, y],
    ],
    { flings },
  );
const swipeBack = (host: HostDriver) =>
  drag(host, [
    [60, 400],
    [330, 400],
  ]);

test("a job stands without any request, whatever some of its components hold", async ({ host }) => {
  const broken = [
    { componentCode: "job_step", componentData: { widgetInfo: "{" } },
    { componentCode: "no_such_kind", componentData: { widgetInfo: { a: 1 } } },
    section("坏", 1, { widgetInfo: [1] }),
  ];
  await host.setNetwork("absent");
  const job = await openJob(host, pageData("7", { components: [...broken, section("职责")] }));
  await expect(job.getByRole("heading", { name: "职责" })).toBeVisible();
  await expect(job.getByRole("heading", { name: "坏" })).toHaveCount(0);
  expect(host.requests(detailPath)).toEqual([]);
  await expect.poll(() => host.calls("frameDrawFinish")).toHaveLength(1);
});

test("page data that is missing or no object gives a notice that leads back", async ({ host }) => {
  for (const workDetailData of [null, "[]", "{", 7]) {
    const job = await host.open(route, { partJobId: "7", workDetailData });
    await job.getByText("职位加载失败,点击返回").click();
    await expect(host.module.locator(".page-container")).toHaveCount(0);
  }
});

test("a job that the host could not load can be loaded from its page, which gets its apply bar then", async ({
  host,
}) => {
  const job = await host.open(route, { partJobId: "7", workDetailData: null });
  const applyBar = host.page.locator("#apply-bar");
  await expect(applyBar).toBeHidden();
  await host.respond(detailPath, null, { success: false });
  await job.getByRole("button", { name: "重新加载" }).click();
  await expect.poll(() => host.requests(detailPath)).toHaveLength(2); // the host's own, and the page's
  await answerJobs(host);
  await job.getByRole("button", { name: "重新加载" }).click();
  await expect(job.getByRole("heading", { name: "职位7" })).toBeVisible();
  await expect(applyBar).toBeVisible();
  expect(await toldJobs(host)).toEqual(["7"]);
});

test("the host's apply bar follows the job in view, whose neighbours are ready and quiet", async ({ host }) => {
  await answerJobs(host);
  const titles = ["1", "2", "3"].map((id) => host.module.getByRole("heading", { name: `职位${id}`, exact: true }));
  await openJob(host, pageData("1"), { partJobList: '["1","2","3"]' });
  await expect(titles[0]!).toBeInViewport();
  await expect(titles[1]!).toBeAttached();
  await expect(titles[1]!).not.toBeInViewport();
  expect(await toldJobs(host)).toEqual([]);
  const seenJobs = async () => (await host.tracked()).map(({ businessId }) => businessId);
  await expect.poll(seenJobs).toEqual([1]);

  await swipeToNext(host);
  await expect(titles[1]!).toBeInViewport({ ratio: 1 });
  await expect.poll(() => toldJobs(host)).toEqual(["2"]);
  await expect.poll(seenJobs).toEqual([1, 2]);
  await expect(titles[2]!).toBeAttached();
  await swipeBack(host);
  await expect(titles[0]!).toBeInViewport({ ratio: 1 });
  await expect.poll(() => toldJobs(host)).toEqual(["2", "1"]);
  await expect(titles[2]!).not.toBeAttached();
});

test("a strong swipe turns one page", async ({ host }) => {
  await answerJobs(host);
  await openJob(host, pageData("1"), { partJobList: JSON.stringify([..."123456789"]) });
  for (const id of ["2", "3", "4"]) {
    await expect(host.module.getByRole("heading", { name: `职位${id}` })).toBeAttached();
    await swipeToNext(host, 400, true);
    await expect.poll(() => toldJobs(host)).toContain(id);
  }
  await host.pass(500);
  await expect.poll(() => toldJobs(host)).toEqual(["2", "3", "4"]);
});

test("a neighbour that could not be loaded can be loaded again", async ({ host }) => {
  await host.respond(detailPath, null, { success: false });
  const underPictures = pageData("1", { pageType: 3, components: [section("职责", 60)] });
  await openJob(host, underPictures, { partJobList: '["1","2"]' });
  await expect(host.module.getByText("加载失败，点击重试")).toBeAttached();
  await swipeToNext(host);
  await expect(host.module.getByText("加载失败，点击重试")).toBeInViewport({ ratio: 1 });
  await expect(host.page.locator("#status-bar")).toHaveAttribute("data-icons", "dark");
  const applyBar = host.page.locator("#apply-bar");
  await expect(applyBar).toBeHidden();
  await answerJobs(host);
  await host.module.getByText("加载失败，点击重试").tap();
  await expect(host.module.getByRole("heading", { name: "职位2" })).toBeInViewport();
  await expect(applyBar).toBeVisible();
  await expect.poll(() => toldJobs(host)).toEqual(["2"]);
});

test("after an application, a login or a lost network the host gets the job anew", async ({ host }) => {
  await answerJobs(host);
  await openJob(host, pageData("1"));
  await host.post("apply_partJob_success_notification", { partJobId: "5" });
  await host.post("apply_partJob_success_notification", { partJobId: 1 });
  await expect.poll(() => toldJobs(host)).toEqual(["1"]);
  await host.setLoggedIn(false);
  await host.setLoggedIn(true);
  await expect.poll(() => toldJobs(host)).toEqual(["1", "1"]);
  await host.setNetwork("absent");
  await host.page.unroute(`**/api/*${detailPath}`);
  await host.post("jobDetailRefresh", { partJobId: "1" });
  await expect.poll(() => eventsOf(host, "jobDetailRequestErrorEvent", "partJobId")).toEqual(["1"]);
  await expect(host.module.getByRole("heading", { name: "职责" })).toBeVisible();
  await host.setNetwork("normal");
  await expect.poll(() => toldJobs(host)).toEqual(["1", "1", "1"]);
});

test("a flash sale's page is built anew with the answer", async ({ host }) => {
  await host.respond(detailPath, pageData("1", { components: [section("抢购中")] }));
  await openJob(host, pageData("1"), { seckill: 1 });
  await host.post("jobDetailRefresh", { partJobId: "1" });
  await expect(host.module.getByRole("heading", { name: "抢购中" })).toBeVisible();
  expect(JSON.parse(host.requests(detailPath)[0]?.bizParam ?? "")).toMatchObject({ seckill: "1" });
  await expect
    .poll(() => eventsOf(host, "workDetailRebuild", "workData"))
    .toMatchObject([{ globalData: { partJobId: "1" }, containerList: [{ componentList: [{}] }] }]);
});

test("a row turns the page to the next job only when it has nothing to scroll itself", async ({ host }) => {
  await answerJobs(host);
  const tabs = (count: number) => [
    { componentCode: "job_detail_elevator", componentData: {} },
    ...Array.from({ length: count }, (_, index) => section(`第${index}节`)),
  ];
  const swipeOnTabs = async (count: number) => {
    const job = await openJob(host, pageData("1", { components: tabs(count) }), { partJobList: '["1","2"]' });
    const { y = 0 } = (await job.getByRole("tablist").boundingBox()) ?? {};
    const { y: top = 0 } = (await host.page.locator("#module").boundingBox()) ?? {};
    await swipeToNext(host, y - top + 20);
    return job.locator("[data-pager]");
  };
  const scrolled = await swipeOnTabs(6);
  await expect
    .poll(() =>
      scrolled
        .getByRole("tablist")
        .first()
        .evaluate((row) => row.scrollLeft),
    )
    .toBeGreaterThan(100);
  expect(await scrolled.evaluate((pager) => pager.scrollLeft)).toBe(0);
  const turned = await swipeOnTabs(3);
  await expect.poll(() => turned.evaluate((pager) => pager.scrollLeft / pager.clientWidth)).toBe(1);
});

test("tabs lead to their sections and follow the reading", async ({ host }) => {
  const elevator = { componentCode: "job_detail_elevator", componentData: {} };
  const components = [section("", 8), elevator, section("职责", 30), section("要求", 30), section("商家", 2)];
  const job = await openJob(host, pageData("1", { components }));
  const tab = (name: string) => job.getByRole("tab", { name, exact: true });
  const selected = job.getByRole("tab", { selected: true });
  const top = async (locator: Locator) => Math.round((await locator.boundingBox())?.y ?? 0);
  const scroller = job.locator("[data-scroller]");
  await expect(selected).toHaveText("职责");

  await tab("要求").tap();
  await expect(selected).toHaveText("要求");
  await expect
    .poll(async () => (await top(job.getByRole("heading", { name: "要求" }))) - (await top(tab("要求"))))
    .toBe(52); // the tabs' height and the room above a title
  await scroller.evaluate((list) => list.scrollBy(0, -300));
  await expect(selected).toHaveText("职责");

  await tab("商家").tap(); // too short to reach the top
  await expect(job.getByRole("heading", { name: "商家" })).toBeInViewport();
  await host.pass(400);
  await expect(selected).toHaveText("商家");
  await tab("职责").tap();
  await expect.poll(() => scroller.evaluate((list) => list.scrollTop)).toBe(0);
});

test("a job is collected and given up again, and shared as it is then", async ({ host }) => {
  const [add, remove] = ["/evaluateCenter/partJobFavorite/add", "/evaluateCenter/partJobFavorite/delete"];
  await host.answer("openShareBottomWindow.detail_share", null);
  const job = await openJob(host, pageData("1"));
  const star = job.getByRole("button", { name: "收藏" });
  await star.dblclick();
  await expect(star).toHaveAttribute("aria-pressed", "true");
  await expect.poll(() => host.requests(add)).toMatchObject([{ businessId: "1", type: "PART_JOB" }]);
  const share = job.getByRole("button", { name: "分享" });
  const shared = async () =>
    JSON.parse(String((await host.calls("openShareBottomWindow.detail_share")).at(-1) ?? "null"));
  await share.click();
  await expect.poll(shared).toMatchObject({ hasFavorite: true });
  const { partJobFavoriteId } = await shared();

  await host.respond(remove, null, { success: false, msg: "请稍后再试" });
  await star.click();
  await host.toast("请稍后再试");
  await expect(star).toHaveAttribute("aria-pressed", "true");
  await host.page.unroute(`**/api/*${remove}`);
  await star.click();
  await expect(star).toHaveAttribute("aria-pressed", "false");
  await expect.poll(() => host.requests(remove).at(-1)).toMatchObject({ partJobFavoriteId });
  await expect(async () => {
    await share.click(); // one so soon after the first counts as its second half
    await expect.poll(shared, { timeout: 500 }).toMatchObject({ hasFavorite: false, partJobFavoriteId });
  }).toPass();
});

test("a job that lies open twice is collected once, also when the upper page was loaded anew", async ({ host }) => {
  const add = "/evaluateCenter/partJobFavorite/add";
  const star = host.topPage.getByRole("button", { name: "收藏" });
  await host.open("job/work_detail", { partJobId: "1001" });
  await host.open("job/work_detail", { partJobId: "1001", seckill: 1 });
  await star.click();
  await expect(star).toHaveAttribute("aria-pressed", "true");
  const answerUpperPage = await host.hold(`**/api/*${detailPath}`, "seckill");
  await host.post("jobDetailRefresh", { partJobId: "1001" });
  await expect.poll(() => toldJobs(host)).toEqual(["1001"]);
  answerUpperPage();
  await expect.poll(() => eventsOf(host, "workDetailRebuild", "partJobId")).toEqual(["1001"]);
  await host.back();
  await expect(host.module.locator(".page-container")).toHaveCount(1);
  await expect(star).toHaveAttribute("aria-pressed", "true");
  await star.click();
  await expect(star).toHaveAttribute("aria-pressed", "false");
  expect(host.requests(add)).toHaveLength(1);
});

test("a job whose collection was answered into the void is shown as the server has it", async ({ host }) => {
  const job = await host.open("job/work_detail", { partJobId: "1001" });
  const star = job.getByRole("button", { name: "收藏" });
  await host.page.route("**/api/*/evaluateCenter/partJobFavorite/add", async (route) => {
    await route.fetch();
    await route.abort();
  });
  await star.click();
  await host.toast("服务器错误，请稍后重试");
  await expect(star).toHaveAttribute("aria-pressed", "true");
});

test("a job that is collected while it is loaded anew stays collected", async ({ host }) => {
  const job = await host.open("job/work_detail", { partJobId: "1001" });
  const star = job.getByRole("button", { name: "收藏" });
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await host.page.route(
    `**/api/*${detailPath}`,
    async (route) => {
      const response = await route.fetch();
      await released;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await host.post("jobDetailRefresh", { partJobId: "1001" });
  await star.click();
  await expect(star).toHaveAttribute("aria-pressed", "true");
  release();
  await expect.poll(() => toldJobs(host)).toEqual(["1001"]);
  await expect(star).toHaveAttribute("aria-pressed", "true");
});

test("a line stands between two requirements in a row; a tap on the health certificate explains it", async ({
  host,
}) => {
  const page = await host.open("job/work_detail", { partJobId: "2001" });
  const certificate = page.getByText("需要健康证").first();
  await certificate.click();
  await expect.poll(() => host.calls("jobDetailJumpPlugin.showHealthy")).toHaveLength(1);
  const lines = certificate.locator("..").locator("span:has(> i)");
  const areSeen = await lines.evaluateAll((spans) => spans.map((span) => span.getBoundingClientRect().width > 5));
  expect(areSeen).toEqual([true, true, false]); // the last requirement begins a new row
});

test("a label without room doesn't take the short ones behind it with it", async ({ host }) => {
  const long = "提供完善的岗前培训与晋升机会和证书";
  const labels = [long, long, "包工作餐、住宿和交通", "日结"].map((labelName) => ({ labelName }));
  const card = { componentCode: "job_detail_core1", componentData: { widgetInfo: { title: "店员", labels } } };
  const job = await openJob(host, pageData("1", { components: [card] }));
  await expect(job.getByText("日结")).toBeInViewport();
  await expect(job.getByText("包工作餐")).toBeHidden();
});

test("the certificate answers below itself, but not over the publisher's name", async ({ host }) => {
  const page = await host.open("job/work_detail", { partJobId: "2001" });
  const name = page.locator("h3:has(+ [data-tap])").first();
  await name.click({ position: { x: 20, y: 20 } });
  await expect.poll(() => host.opened()).toMatchObject([{ jumpKey: "COMPANY_HOME_PAGE" }]);
  await host.choose("Close");
  await name.locator("..").click({ position: { x: 20, y: 54 } });
  await expect(page.getByRole("dialog")).toContainText("什么是");
});

test("only web pages of other origins are framed", async ({ host }) => {
  const expectFrames = async (qualityUrl: string, count: number) => {
    const job = await openJob(host, pageData("1", { globalData: { qualityUrl } }));
    await expect(job.getByRole("heading", { name: "职位详情" })).toBeVisible();
    await expect(job.locator("iframe")).toHaveCount(count);
  };
  await expectFrames("javascript:alert(1)", 0);
  await expectFrames("file:///etc/passwd", 0);
  await expectFrames(`${new URL(host.page.url()).origin}/index.html`, 0);
  await expectFrames("https://jobs.test/7", 1);
});

test("the bar over the pictures gets its ground when they have scrolled away", async ({ host }) => {
  const job = await openJob(host, pageData("1", { pageType: 3, components: [section("职责", 60)] }));
  await expect(job.getByRole("heading", { name: "职责" })).toBeVisible();
  const title = job.getByRole("heading", { name: "职位1" });
  const statusBar = host.page.locator("#status-bar");
  await expect(title).toHaveCount(0);
  await expect(statusBar).toHaveAttribute("data-icons", "light");
  await job.locator("[data-scroller]").evaluate((list) => list.scrollTo(0, 200));
  await expect(title).toBeVisible();
  await expect(statusBar).toHaveAttribute("data-icons", "dark");
});

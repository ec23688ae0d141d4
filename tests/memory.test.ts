import { expect, type HostDriver, test } from "./stand_in_host";

test.use({ phone: { gallery: "yes" } });

async function openAndCloseEach(host: HostDriver, rounds: number): Promise<void> {
  for (let count = 0; count < rounds * 4; count++) {
    const page = await host.open(`gallery/${["controls", "motion", "jobs", "list"][count % 4]}`);
    await expect(page.locator("section, [data-index]").nth(1)).toBeVisible();
    await host.page.evaluate(() => window.standInHost.pages.closeAll());
  }
}

/** How many elements and texts the browser keeps, those included that are no longer on the screen. */
async function keptNodes({ page }: HostDriver): Promise<number> {
  await page.evaluate(() => window.standInHost.log.clear());
  const session = await page.context().newCDPSession(page);
  await session.send("Performance.enable");
  for (let count = 0; count < 3; count++) {
    await page.waitForTimeout(200);
    await session.send("HeapProfiler.collectGarbage");
  }
  const { metrics } = await session.send("Performance.getMetrics");
  return metrics.find(({ name }) => name === "Nodes")?.value ?? Number.NaN;
}

test("closed pages leave nothing behind", async ({ host }) => {
  await openAndCloseEach(host, 2);
  // Pictures that come late, or memory that is freed late, make a difference once; what pages leave behind, each time.
  await expect(async () => {
    const nodes = await keptNodes(host);
    await openAndCloseEach(host, 3);
    expect(await keptNodes(host)).toBeLessThan(nodes + 50);
  }).toPass({ timeout: 40_000 });
});

/** What counting can't tell: shared code that once and for all keeps the first page that needs it. */
test("not even the first page stays behind", async ({ host }) => {
  await expect(await host.open("job/work_detail", { partJobId: "1001" })).toContainText("相似职位");
  const content = await host.page.evaluateHandle(() => {
    const element = window.frames[0]?.document.querySelector(".page-container > *") as Element;
    // Without a property of its own, the script's side of an element may be freed before the element is.
    return new WeakRef(Object.assign(element, { isWatched: true }));
  });
  await host.page.evaluate(() => window.standInHost.pages.closeAll());
  await expect(async () => {
    await host.page.requestGC();
    expect(await content.evaluate((reference) => reference.deref() === undefined)).toBe(true);
  }).toPass({ timeout: 20_000 });
});

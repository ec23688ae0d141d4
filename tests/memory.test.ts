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

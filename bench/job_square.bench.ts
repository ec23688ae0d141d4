/*
 * Measures the job square, first as the page with which the module starts, then as a long feed
 * under the finger. The first test loads the module anew for each opening and slows down either
 * processor or network, not both. The second swaps the feed's answer for one of 2,000 cards before
 * the page asks for it.
 */
import type { HostDriver } from "../tests/stand_in_host";
import { compressedSize, delayNetwork, droppedFrames, figure, open, openFirst, slowDown, test } from "./measure";

const jobSquare = { name: "jobSquare", content: "立即报名" };

test("the job square as the first page", async ({ host }) => {
  await slowDown(host, 6);
  const bar = await openFirst(host, { ...jobSquare, content: "兼职广场" }, 5);
  figure("jobSquare as the first page, open to its bar, 6 times slower", bar.milliseconds, "ms", 300);
  const feed = await openFirst(host, jobSquare, 5);
  figure("jobSquare as the first page, open to jobs, 6 times slower", feed.milliseconds, "ms", 500);
  figure("scripts until its jobs stand, compressed", await compressedSize(host, feed.scripts), "KB");
  // Gives back the full processor, so that the next figure shows the delay of the network alone.
  await slowDown(host, 1);
  await delayNetwork(host, 150);
  const { milliseconds } = await openFirst(host, jobSquare, 5);
  figure("jobSquare as the first page, open to jobs, network delayed by 150 ms", milliseconds, "ms");
});

test("scrolling the job square", async ({ host }) => {
  // Has to come before the page is opened, or the feed would be fetched without the route.
  await longFeed(host, 2000);
  await open(host, jobSquare);
  await host.page.waitForTimeout(1000);
  await slowDown(host, 4);
  const dropped = await droppedFrames(host, { y: 15_000 });
  figure("dropped frames while scrolling 2,000 cards in two columns, 4 times slower", dropped, "%", 0);
});

/** Has the feed come in one page of so many cards. */
async function longFeed({ page }: HostDriver, length: number): Promise<void> {
  await page.route("**/bffCoc/dataAgg/execute", async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    const [{ dataJson: feed }] = json.data.dataJson;
    // Repeats the cards that came: of 20, the first stands again at index 20, 40 and so on. The
    // old list is read until the new one is complete.
    feed.results = Array.from({ length }, (_, index) => feed.results[index % feed.results.length]);
    await route.fulfill({ response, json });
  });
}

/*
 * Scrolls a list of 2,000 job cards on a slowed processor and prints two figures: the frames that
 * the browser dropped, and those in which the cards didn't reach over the whole list. The second
 * is counted inside the page while the finger moves, and is read afterwards from the window of the
 * host's page.
 */
import type { HostDriver } from "../tests/stand_in_host";
import { droppedFrames, figure, open, slowDown, test } from "./measure";

test.use({ phone: { gallery: "yes", log: "no" } });

test("scrolling a long list", async ({ host }) => {
  await open(host, { name: "gallery/job_list", arguments: { pageSize: 2000 }, content: "元/" });
  await host.page.waitForTimeout(1000);
  await slowDown(host, 4);
  // Starts once the list rests, so that the frames of its opening don't count.
  await countGaps(host);
  const dropped = await droppedFrames(host, { y: 15_000 });
  figure("dropped frames while scrolling 2,000 job cards, 4 times slower", dropped, "%", 0);
  // Without a counter the figure is NaN rather than a flattering 0.
  const gaps = await host.page.evaluate(() => (window as Counting).gaps ?? Number.NaN);
  figure("cards missing meanwhile", gaps, "frames", 0);
});

type Counting = Window & { gaps?: number };

/** Counts frames in which the cards didn't fill the list: it scrolls on while scripts still draw them. */
async function countGaps({ page }: HostDriver): Promise<void> {
  await page.evaluate(() => {
    const phone = document.querySelector<HTMLIFrameElement>("#module")?.contentWindow as Window;
    const list = phone.document.querySelector("[data-index]")?.parentElement as HTMLElement;
    const scroller = list.parentElement?.parentElement as HTMLElement;
    const counting = window as Counting;
    counting.gaps = 0;
    phone.requestAnimationFrame(function look() {
      const shown = scroller.getBoundingClientRect();
      const cards = [...list.children].map((card) => card.getBoundingClientRect());
      // With a list shown from 100 to 700, some card must begin at 100 or above and some card end
      // at 700 or below.
      const isFull = cards.some(({ top }) => top <= shown.top) && cards.some(({ bottom }) => bottom >= shown.bottom);
      if (!isFull) counting.gaps = (counting.gaps ?? 0) + 1;
      phone.requestAnimationFrame(look);
    });
  });
}

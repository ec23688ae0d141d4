import type { HostDriver } from "../tests/stand_in_host";
import { figure, lateFrames, open, slowDown, test } from "./measure";

test.use({ phone: { gallery: "yes" } });

test("scrolling a long list", async ({ host }) => {
  await open(host, { name: "gallery/job_list", arguments: { pageSize: 2000 }, content: "元/" });
  await host.page.waitForTimeout(1000);
  await slowDown(host, 4);
  const late = await lateFrames(host, { y: 15_000 });
  await replaceByStillCards(host);
  const lateWithoutWork = await lateFrames(host, { y: 15_000 });
  figure("late frames while scrolling 2,000 job cards, 4 times slower", late, "%", lateWithoutWork);
});

/** Puts copies of the cards in place of the list: frames that are late even then aren't the module's fault. */
async function replaceByStillCards({ topPage }: HostDriver): Promise<void> {
  await topPage.evaluate((page) => {
    const list = page.querySelector("[data-index]")?.parentElement as HTMLElement;
    const scroller = list.parentElement?.parentElement as HTMLElement;
    const still = document.createElement("div");
    for (let copy = 0; copy < 20; copy++) still.append(...list.cloneNode(true).childNodes);
    for (const card of still.children) card.setAttribute("style", "");
    scroller.replaceChildren(still);
    scroller.scrollTop = 0;
  });
}

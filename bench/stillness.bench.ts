import type { HostDriver } from "../tests/stand_in_host";
import { figure, type Opening, open, test } from "./measure";

const mostOpened: Opening[] = [
  { name: "jobSquare", content: "立即报名" },
  { name: "job/work_detail", arguments: { partJobId: "1001" }, content: "立即报名" },
  { name: "mine/page", arguments: { statusBarHeight: 44 }, content: "金币" },
  { name: "mine/jobApplyRecords", arguments: { selectedIndex: 0 }, content: "元/" },
  { name: "partJob/recommendRankList", arguments: { pageType: 2, jobType: 2, circleCode: "3301" }, content: "元/" },
];

for (const opening of mostOpened) {
  test(`${opening.name} stands still while it loads`, async ({ host }) => {
    await host.page.addInitScript(watchShifts);
    await answerLate(host);
    await host.page.reload();
    await open(host, opening);
    await host.page.waitForTimeout(3000);
    const moved = await host.module
      .locator("body")
      .evaluate(() => window.shifts.reduce((sum, { value }) => sum + value, 0));
    figure(`${opening.name}, layout shift while it loads`, moved * 100, "%", 0);
  });
}

interface Shift extends PerformanceEntry {
  value: number;
  hadRecentInput: boolean;
}

declare global {
  interface Window {
    shifts: Shift[];
  }
}

/** What moves without the user's doing, as the browser reckons it: 1 is the whole screen, moved by its height. */
function watchShifts(): void {
  window.shifts = [];
  new PerformanceObserver((list) => {
    window.shifts.push(...(list.getEntries() as Shift[]).filter(({ hadRecentInput }) => !hadRecentInput));
  }).observe({ type: "layout-shift", buffered: true });
}

/** Answers of the API come after 150 to 900 ms, in the same changed order each time. */
async function answerLate({ page }: HostDriver): Promise<void> {
  let count = 0;
  await page.route("**/api/**", async (route) => {
    const delay = 150 + ((++count * 467) % 750);
    await new Promise((resolve) => setTimeout(resolve, delay));
    await route.continue().catch(() => {}); // the page may be gone
  });
}

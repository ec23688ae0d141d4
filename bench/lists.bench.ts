import { figure, lateFrames, open, slowDown, test } from "./measure";

test.use({ phone: { gallery: "yes" } });

test("scrolling a long list", async ({ host }) => {
  await open(host, { name: "gallery/job_list", arguments: { pageSize: 2000 }, content: "元/" });
  await host.page.waitForTimeout(1000);
  await host.page.evaluate(() => {
    window.standInHost.log.onChange = () => {}; // each card is tracked, and the log's drawing isn't the module's work
  });
  await slowDown(host, 4);
  figure("late frames while scrolling 2,000 job cards, 4 times slower", await lateFrames(host, { y: 15_000 }), "%", 0);
});

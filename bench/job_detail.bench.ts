import type { HostDriver } from "../tests/stand_in_host";
import {
  compressedSize,
  droppedFrames,
  figure,
  heapInUse,
  median,
  type Opening,
  open,
  openAgain,
  slowDown,
  test,
} from "./measure";

/**
 * The ids run from 1001, the job that is opened, to 1120, so that the 100 swipes of the memory
 * test stay within the list.
 */
const partJobIds = Array.from({ length: 120 }, (_, index) => String(1001 + index));

/** A job as the host opens it: with its data, which it has fetched before. */
async function jobOpening(host: HostDriver, others: object = {}): Promise<Opening> {
  const workDetailData = await host.page.evaluate(async () => {
    const bizParam = JSON.stringify({ partJobId: "1001" });
    return JSON.stringify(await window.standInHost.request("/plate/general/flow/job_detail", { bizParam }));
  });
  const content = JSON.parse(workDetailData).globalData.title;
  return { name: "job/work_detail", arguments: { partJobId: "1001", workDetailData, ...others }, content };
}

test("opening a job", async ({ host }) => {
  const job = await jobOpening(host);
  const { scripts } = await open(host, job);
  figure("scripts until a job stands, compressed", await compressedSize(host, scripts), "KB");
  // Three openings go unmeasured, so that the figures below tell of a page that has been opened
  // before.
  await openAgain(host, job, 3);
  figure("job/work_detail, open to content", median(await openAgain(host, job, 20)), "ms", 50);
  // Stays in force for the page, so the figures at full speed have to come first.
  await slowDown(host, 6);
  figure("job/work_detail, open to content, 6 times slower", median(await openAgain(host, job, 10)), "ms", 300);
});

test("reading and swiping jobs", async ({ host }) => {
  await open(host, await jobOpening(host, { partJobList: JSON.stringify(partJobIds) }));
  await host.page.waitForTimeout(1000);
  await slowDown(host, 4);
  figure("dropped frames while scrolling a job, 4 times slower", await droppedFrames(host, { y: 3000 }), "%", 0);
  figure("dropped frames while swiping over 10 jobs, 4 times slower", await droppedFrames(host, { x: 3000 }), "%", 0);
});

test("memory over many jobs", async ({ host }) => {
  await open(host, await jobOpening(host, { partJobList: JSON.stringify(partJobIds) }));
  const swipeTo = async (index: number) => {
    // Each job is as wide as the pager: at a width of 360 pixels, index 3 lies at 1080.
    await host.module.locator("[data-pager]").evaluate((pager, to) => pager.scrollTo(to * pager.clientWidth, 0), index);
    await host.page.waitForTimeout(300);
  };
  for (let index = 1; index <= 10; index++) await swipeTo(index);
  // Taken after 10 jobs and not at the start, as this is the target for the heap after 100: what
  // grows between them is held per job.
  const first = await heapInUse(host);
  for (let index = 11; index <= 100; index++) await swipeTo(index);
  figure("heap after 10 swiped jobs", first, "MB");
  figure("heap after 100 swiped jobs", await heapInUse(host), "MB", first);
});

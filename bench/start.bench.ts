import {
  compressedSize,
  delayNetwork,
  figure,
  heapInUse,
  median,
  open,
  openAgain,
  openFirst,
  slowDown,
  test,
} from "./measure";

const about = { name: "mine/aboutUs", content: "版权所有" };
const savedJobs = { name: "mine/collection", content: "元/" };

test("scripts until the first page stands", async ({ host }) => {
  const { scripts } = await open(host, about);
  figure("scripts until the first page stands, compressed", await compressedSize(host, scripts), "KB", 50);
});

test("a list as the first page", async ({ host }) => {
  await slowDown(host, 6);
  const slow = await openFirst(host, savedJobs, 3);
  figure(
    "scripts until a list stands as the first page, compressed",
    await compressedSize(host, slow.scripts),
    "KB",
    50,
  );
  figure("mine/collection as the first page, open to rows, 6 times slower", slow.milliseconds, "ms", 500);
  await slowDown(host, 1);
  await delayNetwork(host, 150);
  const { milliseconds } = await openFirst(host, savedJobs, 3);
  figure("mine/collection as the first page, open to rows, network delayed by 150 ms", milliseconds, "ms");
});

test("opening a page", async ({ host }) => {
  await openAgain(host, about, 3);
  figure("mine/aboutUs, open to content", median(await openAgain(host, about, 20)), "ms", 50);
});

test("memory", async ({ host }) => {
  await openAgain(host, about, 10);
  const first = await heapInUse(host);
  await openAgain(host, about, 90);
  figure("heap after 10 openings of mine/aboutUs", first, "MB");
  figure("heap after 100 openings of mine/aboutUs", await heapInUse(host), "MB", first);
});

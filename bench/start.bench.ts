import { compressedSize, figure, heapInUse, median, open, openAgain, test } from "./measure";

const about = { name: "mine/aboutUs", content: "版权所有" };

test("scripts until the first page stands", async ({ host }) => {
  const { scripts } = await open(host, about);
  figure("scripts until the first page stands, compressed", await compressedSize(host, scripts), "KB", 50);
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

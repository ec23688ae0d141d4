/*
 * Generates the feed by position: a place's index alone decides its kind, pictures, job and
 * tracking, so a page can be made without the ones before it. The pattern of twelve places
 * repeats, and the round, counted from 0, varies the pictures and titles.
 */
import { pick } from "../../pictures/svg";
import { sampleJob } from "../samples/jobs";

/**
 * The keys must cover every kind in places except "resource" and "banners", which pitAt handles
 * before it looks up a type.
 */
const cardTypes = { highConversion: 0, faddish: 1, compilation: 2, famousEnterprise: 3 };

const collections = ["离你最近的日结兼职", "课余两小时也能做", "周末专场：展会与音乐节", "零经验也能上手的好工作"];
const enterprises = ["星河百货", "云朵烘焙", "禾木酒店", "海岸影城"];

/** What stands at each place of the feed, again and again. */
const places = [
  "highConversion",
  "compilation",
  "faddish",
  "resource",
  "famousEnterprise",
  "highConversion",
  "banners",
  "compilation",
  "highConversion",
  "faddish",
  "compilation",
  "famousEnterprise",
] as const;

const opensJob = (partJobId: number) => ({
  jumpKey: "USER_PART_JOB_DETAIL_PAGE",
  param: JSON.stringify({ partJobId }),
  jumpParam: "",
});
const opensMall = { jumpKey: "USER_AWARD_ALL_LIST_PAGE", param: "{}", jumpParam: "" };

const trackedAs = (positionId: string, index: number) => ({
  dataSource: "1",
  sourceId: `feed-${index}`,
  dataPoint: [{ positionId, distinctFields: JSON.stringify({ index }) }],
});

function pitAt(index: number) {
  const kind = pick(places, index);
  // Index 15 is the fourth place of round 1, a resource with poster 4 and pitType 4.
  const round = Math.trunc(index / places.length);
  if (kind === "banners") {
    // Ten ids are set aside for each index, so the banners at index 6 have 60, 61 and 62 and never
    // meet those of another place.
    const banners = [0, 1, 2].map((number) => ({
      ...trackedAs("839930430000", index),
      ...opensMall,
      groupResourceId: index * 10 + number,
      image: `/pictures/posters/${round + number}.webp`,
    }));
    return { pitType: 1, bannerList: banners };
  }
  if (kind === "resource") {
    const image = `/pictures/posters/${round + 3}.webp`;
    return { pitType: 3 + (round % 2), image, ...trackedAs("839930440100", index), ...opensMall };
  }
  const job = sampleJob(1101 + index);
  // The signCount stays between 120 and 4119; index 11 gives 4103 % 4000 + 120, which is 223.
  return {
    pitType: 2,
    type: cardTypes[kind],
    cardId: index + 1,
    title: kind === "famousEnterprise" ? pick(enterprises, round + index) : pick(collections, round + index),
    coverImg: kind === "famousEnterprise" ? `/pictures/life/${index}.webp` : `/pictures/shops/${index}.webp`,
    logoImg: `/pictures/${kind === "famousEnterprise" ? "logos" : "people"}/${index}.webp`,
    signCount: String(120 + ((index * 373) % 4000)),
    job,
    ...trackedAs("839930382400", index),
    ...opensJob(job.partJobId),
  };
}

/** One page of the feed, which ends after 200 places or as many as are asked for. */
export function feedPage({ pageNum, pageSize }: { pageNum: number; pageSize: number }, length = 200) {
  const start = (pageNum - 1) * pageSize;
  // Negative beyond the end: page 12 of 20 starts at 220 and counts -20. The page is then empty
  // and isEnd still true, as the sum is 200.
  const count = Math.min(pageSize, length - start);
  return {
    isEnd: start + count >= length,
    results: Array.from({ length: Math.max(count, 0) }, (_, index) => pitAt(start + index)),
  };
}

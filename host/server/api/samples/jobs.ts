/*
 * Computes sample jobs from their ids alone, without storing any. sampleJob chooses a trade and a
 * place, then merges in what publisherOf, labelsOf and descriptionOf derive from different
 * remainders of the same id. sampleJobs and sampleJobPage lay consecutive ids end to end to form
 * lists. Saved jobs and applications hold just an id and call sampleJob again, so a change to the
 * arithmetic here changes the jobs behind them too.
 */
import { distanceTo } from "../../../way";
import { pick } from "../../pictures/svg";
import { boards, introductions, people, places, publishers, specialLabels, trades } from "./job_facts";

const labelType = { special: 5, chip: 6 };

/**
 * The job with this id, as lists hold it; the same id gives the same job everywhere. Neighbours differ in what the
 * cards show: introductions and rankings, newer and older labels, companies and people, places and online work.
 */
export function sampleJob(partJobId: number) {
  // categoryJobs filters trades by the id's remainder without building the job, so this choice
  // must stay in step with it.
  const trade = pick(trades, partJobId);
  // For id 1003 this is 5015 + 167 = 5182. The second term grows by one every six ids, so that the
  // place isn't tied to the id's remainder by six alone.
  const place = pick(places, partJobId * 5 + Math.trunc(partJobId / 6));
  // Tests whether the key is present, not its value: a trade with `isOnline: false` would count as
  // online as well.
  const isOnline = "isOnline" in trade;
  const distance = distanceTo(place.latitude, place.longitude);
  // An online job has no coordinates or distance but keeps its `areaName`, which is why the
  // category's area filter must exclude `jobLineType` 1 itself.
  return {
    partJobId,
    title: trade.title,
    salary: trade.salary,
    salaryRange: trade.salary,
    jobTime: trade.time,
    workTimeInfo: trade.time,
    ...publisherOf(partJobId, trade.publisher),
    latitude: isOnline ? null : place.latitude,
    longitude: isOnline ? null : place.longitude,
    areaName: place.area,
    addressDetail: isOnline ? "线上工作" : `${place.area}${place.street}`,
    dynamicAddr: isOnline ? "线上工作 不限地点" : `${distance} ${place.area}·${place.town}`,
    distance: isOnline ? null : distance,
    jobLineType: isOnline ? 1 : null,
    clearingForm: { key: "1", value: "日结" },
    jobBrowse: 300 + ((partJobId * 91) % 4000),
    jobHot: 9999 - ((partJobId * 13) % 900),
    ...labelsOf(partJobId, trade.labels),
    ...descriptionOf(partJobId),
    specialJobType: partJobId % 16 === 11 ? 1 : null,
    dataSource: "1",
    sourceId: `job-${partJobId}`,
    algorithmStrategyId: "hz-nearby",
    businessType: 1,
    businessId: partJobId,
  };
}

export type SampleJob = ReturnType<typeof sampleJob>;

export function sampleJobs(count: number, firstId = 1001): SampleJob[] {
  return Array.from({ length: count }, (_, index) => sampleJob(firstId + index));
}

/** One page of a job list that ends after `totalCount` jobs; the form is that of the request. */
export function sampleJobPage(form: { pageNum?: string; pageSize?: string }, totalCount = 200, firstId = 1001) {
  const pageNum = Number(form.pageNum ?? 1);
  const pageSize = Number(form.pageSize ?? 20);
  const start = (pageNum - 1) * pageSize;
  // The last page may be short and later ones are empty: with 200 jobs and pages of 30, page 7
  // starts at 180 and holds 20, while page 8 starts at 210 and is held at 0.
  const count = Math.max(0, Math.min(pageSize, totalCount - start));
  const results = sampleJobs(count, firstId + start);
  return { pageNum, pageSize, totalCount, results, isEnd: start + count >= totalCount, callbackToken: null };
}

function publisherOf(id: number, number: number) {
  if (id % 5 === 3) {
    return {
      companyName: pick(people, id),
      brandName: "",
      companyType: { key: "2", value: "个人" },
      companyLogo: null,
    };
  }
  // The number is also written into the logo's path below, so it has to be a position in
  // `publishers` that has a picture.
  const { name, brand } = pick(publishers, number);
  return {
    companyName: name,
    brandName: brand,
    companyType: { key: "1", value: "企业" },
    companyLogo: id % 4 === 0 ? null : `/pictures/logos/${number}.webp`,
  };
}

/** Half of the jobs have their labels in the newer form; some have none. */
function labelsOf(id: number, names: readonly string[]) {
  // Ten ids are set aside for each job, 10020 onwards for job 1002, so label ids stay distinct
  // while a trade has at most ten labels.
  const labels = names.map((labelName, index) => ({
    labelId: id * 10 + index,
    labelName,
    labelStyle: tagStyle(index),
  }));
  // Must come before the test for even ids, or a job like 1008, divisible by both, would get
  // labels.
  if (id % 9 === 0) return { labels: [] };
  if (id % 2 === 0) return { labels, labelList: { descLabels: labels, serviceLabels: labels.slice(0, 1) } };
  const { name, icon, ...colors } = pick(specialLabels, Math.trunc(id / 2));
  const special = {
    type: labelType.special,
    labelName: name,
    specialInfo: { specialIcon: `/pictures/icons/${icon}.webp`, ...colors },
  };
  const chips = names.map((labelName) => ({ type: labelType.chip, labelName }));
  // Among odd ids only those leaving 1 when divided by 4 lead with the special label: 1001 does,
  // 1003 has chips alone.
  return { labels, labelInfoList: id % 4 === 1 ? [special, ...chips] : chips };
}

function tagStyle(index: number): string {
  const [color, background, borderColor] =
    index === 0 ? ["#FF8000", "#FFF7EF", "#FFDDBB"] : ["#56596A", "#FFFFFF", "#DADEE6"];
  return JSON.stringify({ color, background, borderColor });
}

function descriptionOf(id: number) {
  // Wins over a ranking: 1008 is divisible by 4 and 7 and gets an introduction only.
  if (id % 4 === 0) return { listStyle: 2, newJobIntroduction: pick(introductions, id / 4) };
  if (id % 7 !== 0) return {};
  // The division is exact after the check above; job 1001 asks for board 143.
  const { tagType, params, color, jumpKey, jumpParams } = pick(boards, id / 7);
  const ranking = {
    tagType,
    tagParams: JSON.stringify(params),
    icon: "/pictures/icons/0.webp",
    backgroundColor: color,
    jumpKey,
    param: JSON.stringify(jumpParams),
  };
  return { labelRecommendNewList: { rankingLabels: [ranking] } };
}

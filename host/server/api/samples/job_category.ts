/*
 * Serves one sample job category: its tabs, its filter choices and the pages of jobs found under
 * them. The jobs aren't stored; categoryJobs builds them from a fixed run of ids on each call,
 * narrows them by trade, area, settlement and weekend, then sorts them and cuts out a page. The
 * ids that subClasses and filterDefinitions hand out are array positions plus an offset, and
 * categoryJobs subtracts the same offsets (100 for tabs, 11 for areas) to find its way back, so
 * both ends must change together.
 */
import type { Form } from "../../answer";
import { places, trades } from "./job_facts";
import { type SampleJob, sampleJob } from "./jobs";

const category = 1;

/** The category's tabs, each with its trades; the first one has them all. */
const classes: [name: string, trades: number[]][] = [
  ["全部", trades.map((_, trade) => trade)],
  ["餐饮服务", [0, 1, 13]],
  ["导购促销", [2, 8, 15]],
  ["活动会展", [4, 10]],
  ["家教辅导", [3, 6, 9]],
  ["线上兼职", [3, 7, 11]],
  ["分拣理货", [8, 12]],
  ["校内岗位", [5]],
];

/**
 * Compared as a number because form values are text. A later tab's id is 100 plus its position, so
 * 导购促销 at index 2 gets 102.
 */
export const subClasses = ({ parentClassId }: Form) =>
  Number(parentClassId) !== category
    ? []
    : classes.map(([name], index) => ({
        classLevel: index === 0 ? 1 : 2,
        classificationId: index === 0 ? category : 100 + index,
        parentId: category,
        name,
      }));

/**
 * A Set keeps the order of first appearance, so the ids derived from this list follow the order of
 * `places`.
 */
const areas = [...new Set(places.map(({ area }) => area))];

/**
 * The position in `clearingForms` is the key and also the number that payday returns, so inserting
 * a form in the middle would change how existing jobs are settled.
 */
export const filterDefinitions = {
  areas: [{ areaId: 0, areaName: "不限" }, ...areas.map((areaName, index) => ({ areaId: 11 + index, areaName }))],
  sortRules: [
    { key: "1", value: "默认排序" },
    { key: "2", value: "离我最近" },
    { key: "3", value: "最新发布" },
    { key: "4", value: "人气最高" },
  ],
  clearingForms: ["不限", "日结", "周结", "月结", "完工结"].map((value, index) => ({ key: String(index), value })),
};

/**
 * Online jobs have no distance and count as 99, which puts them behind nearby ones.
 */
const kilometres = ({ distance }: SampleJob) => Number.parseFloat(distance ?? "99");

/**
 * Keyed by the keys of `sortRules`. Key 1 has no entry, which leaves the jobs in ascending order
 * of id.
 */
const orders: Record<string, (one: SampleJob, other: SampleJob) => number> = {
  2: (one, other) => kilometres(one) - kilometres(other),
  3: (one, other) => other.partJobId - one.partJobId,
  4: (one, other) => other.jobHot - one.jobHot,
};

/**
 * Yields 1 to 4 and so never the 不限 at index 0; job 1010 leaves 2 and gets 3, 月结.
 */
const payday = ({ partJobId }: SampleJob) => 1 + (partJobId % 4);
const isForWeekends = ({ partJobId }: SampleJob) => partJobId % 3 === 0;

/** One page of the category's jobs, found and sorted as the user asked. */
export function categoryJobs(form: Form) {
  const { classIds, areaIds, clearingForms, workTime, sortRules = "", pageNum, pageSize } = form;
  // Without `classIds` the first tab's trades apply; 102 gives index 2 and trades 2, 8 and 15. A
  // number outside the table leaves no trades and therefore no jobs.
  const [, wantedTrades = []] = classes[classIds ? Number(classIds) - 100 : 0] ?? [];
  const areaNames = areaIds?.split(",").map((id) => areas[Number(id) - 11]);
  // Ids 1008 to 1487. As 1008 is a multiple of the 16 trades, each trade has exactly 30 ids here.
  // Trades are filtered on the bare id, before a job is built, so the remainder must agree with
  // the trade that sampleJob picks.
  const jobs = Array.from({ length: 480 }, (_, index) => 1008 + index)
    .filter((id) => wantedTrades.includes(id % trades.length))
    .map((id) => sampleJob(id))
    .filter((job) => !areaNames || (job.jobLineType !== 1 && areaNames.includes(job.areaName)))
    .filter((job) => !clearingForms || clearingForms.split(",").includes(String(payday(job))))
    .filter((job) => !workTime || isForWeekends(job));
  const order = orders[sortRules];
  if (order) jobs.sort(order);
  // Pages count from 1: page 2 of 20 starts at index 20. `totalCount` below is taken after the
  // filters but before this cut.
  const start = (Number(pageNum) - 1) * Number(pageSize);
  return { results: jobs.slice(start, start + Number(pageSize)).map(withTags), totalCount: jobs.length };
}

function withTags(job: SampleJob) {
  const settled = filterDefinitions.clearingForms[payday(job)]?.value;
  const values = [settled, isForWeekends(job) ? "周末可做" : "", ...job.labels.map(({ labelName }) => labelName)];
  // The Set drops a label that repeats the settlement, such as 日结, and keeps its first place, so
  // the settlement stays at index 0 and gets the colour of its own.
  const tags = [...new Set(values)].slice(0, 4);
  return { ...job, jobTagFormList: tags.map((value, index) => ({ value, colourType: index === 0 ? 2 : 1 })) };
}

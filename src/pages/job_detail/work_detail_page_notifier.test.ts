import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { NotificationCenter } from "../../bridge/notification_center";
import { SecondaryJobsData } from "../../jobs/job_records";
import { setErrorReporter } from "../../platform/errors";
import { fakeHost } from "../../platform/fake_host";
import { ComponentManager } from "./components/component_manager";
import type { RecommendedJob } from "./components/recommend/recommended_job";
import { WorkDetailPageEntity } from "./records";
import { WorkDetailPageNotifier } from "./work_detail_page_notifier";

/** The requests for recommendations, in their order. */
const loads: { moduleId: string; answer(jobs: number[]): void; fail(): void }[] = [];
vi.mock("../../jobs/module_collection_api", () => ({
  ModuleCollectionApi: {
    request: ([{ moduleId }]: [{ moduleId: string }]) =>
      new Promise((resolve) => {
        const answer = (ids: number[]) => {
          const data = SecondaryJobsData.fromJson({ results: ids.map((partJobId) => ({ partJobId })) });
          resolve({ success: true, getModuleDataByModuleId: () => [{ data }] });
        };
        loads.push({ moduleId, answer, fail: () => resolve({ success: false, msg: "" }) });
      }),
  },
}));

const view = () => null;
const text = { read: ({ text }: { text?: unknown }) => text ?? null, view };
const broken = {
  read: () => {
    throw new Error("unreadable");
  },
  view,
};

beforeEach(() => {
  loads.length = 0;
  setErrorReporter(() => {});
  fakeHost();
  const own = { job_detail_elevator: { read: () => null, withoutData: true, view }, job_recommend_item: text };
  ComponentManager.add({ ...own, text, broken, untabbed: { ...text, hasNoTab: true } }, { isComplete: true });
});

const opened: WorkDetailPageNotifier[] = [];
afterEach(() => {
  for (const job of opened.splice(0)) job.dispose();
});

type Component = [code: string, locationTabName?: string, widgetInfo?: object | null];

function open(components: Component[], globalData: object = { partJobId: "7" }): WorkDetailPageNotifier {
  const job = new WorkDetailPageNotifier(pageOf(components, globalData));
  job.init();
  opened.push(job);
  return job;
}

function pageOf(components: Component[], globalData: object = { partJobId: "7" }): WorkDetailPageEntity {
  const componentList = components.map(([componentCode, locationTabName, widgetInfo = { text: "shown" }]) => ({
    componentCode,
    componentData: { locationTabName, widgetInfo },
  }));
  return WorkDetailPageEntity.fromJson({ containerList: [{ componentList }], globalData });
}

const codes = ({ listData }: WorkDetailPageNotifier) => listData.map(({ componentCode }) => componentCode);
const settle = () => new Promise((resolve) => setTimeout(resolve));

test("components that show nothing take no place, and tabs lead to the sections below them", () => {
  const job = open([
    ["text", "above the tabs"],
    ["broken", "A"],
    ["unknown", "B"],
    ["job_detail_elevator", "", null],
    ["text", "C", { other: 1 }],
    ["text", "D"],
    ["text", ""],
    ["untabbed", "E"],
    ["text", "F"],
  ]);
  expect(codes(job)).toEqual(["text", "job_detail_elevator", "text", "text", "untabbed", "text"]);
  expect(job.elevatorIndex).toBe(1);
  expect(job.elevatorList).toEqual([
    { name: "D", index: 2 },
    { name: "F", index: 5 },
  ]);
});

test("components whose code comes later keep their place and tab, and leave the others' views alone", () => {
  ComponentManager.add({}, { isComplete: false });
  const job = open([["text"], ["job_detail_elevator", "", null], ["later", "L"]]);
  const late = new WorkDetailPageNotifier(pageOf([["later"], ["text"]]));
  const [first] = job.listData;
  expect(job.listData[2]?.kind).toBeNull();
  expect(job.elevatorList).toEqual([{ name: "L", index: 2 }]);
  ComponentManager.add({ later: broken }, { isComplete: true });
  expect(codes(job)).toEqual(["text", "job_detail_elevator"]);
  expect(job.elevatorList).toEqual([]);
  expect(job.listData[0]).toBe(first);
  late.init();
  opened.push(late);
  expect(codes(late)).toEqual(["text"]);
});

const recommending: Component[] = [
  ["text"],
  ["job_detail_recommend", "", { tabs: [{ moduleId: "12" }, { moduleId: "13" }] }],
];
const recommended = ({ listData }: WorkDetailPageNotifier) =>
  listData
    .filter(({ componentCode }) => componentCode === "job_recommend_item")
    .map(({ entity }) => {
      const { job, retry } = entity as RecommendedJob;
      return job?.partJobId ?? (retry ? "failed" : "none");
    });

test("a job recommends others once the user reads it, and not when it is only swiped past", async () => {
  vi.useFakeTimers();
  const job = open(recommending);
  job.setInView(true);
  await vi.advanceTimersByTimeAsync(400);
  job.setInView(false);
  await vi.advanceTimersByTimeAsync(1000);
  expect(loads).toHaveLength(0);
  job.setInView(true);
  await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
  await vi.waitFor(() => expect(loads.map(({ moduleId }) => moduleId)).toEqual(["12"]));
});

test("only the chosen tab's answer is listed, whatever came before", async () => {
  const job = open(recommending);
  void job.getRecommendListData("12");
  await vi.waitFor(() => expect(loads).toHaveLength(1));
  loads[0]?.answer([1, 2, 3]);
  await settle();
  expect(recommended(job)).toEqual([1, 2, 3]);
  expect(job.partJobList).toEqual(["1", "2", "3"]);

  void job.getRecommendListData("13");
  void job.getRecommendListData("14");
  await vi.waitFor(() => expect(loads).toHaveLength(3));
  loads[2]?.answer([]);
  await settle();
  loads[1]?.answer([4]);
  await settle();
  expect(recommended(job)).toEqual(["none"]);
  expect(job.partJobList).toEqual([]);

  void job.getRecommendListData("12");
  await vi.waitFor(() => expect(loads).toHaveLength(4));
  loads[3]?.fail();
  await settle();
  expect(recommended(job)).toEqual(["failed"]);
  (job.listData.at(-2)!.entity as RecommendedJob).retry?.();
  await vi.waitFor(() => expect(loads).toHaveLength(5));
  loads[4]?.answer([5]);
  await settle();

  NotificationCenter.sendEvent("refreshRecommendJobList", { partJobId: "8" });
  NotificationCenter.sendEvent("refreshRecommendJobList", { partJobId: 7 });
  await vi.waitFor(() => expect(loads).toHaveLength(6));
  loads[5]?.fail();
  await settle();
  expect(recommended(job)).toEqual([5]); // a failed refresh takes nothing away
});

test("a page that the server has changed is built anew, for its own job only", () => {
  const job = open([["text"], ["job_detail_elevator", "", null], ["text", "A"]]);
  const rebuild = (partJobId: string) =>
    NotificationCenter.sendEvent("workDetailRebuild", { workData: pageOf([["text"]], { partJobId }), partJobId });
  rebuild("8");
  expect(codes(job)).toHaveLength(3);
  rebuild("7");
  expect(codes(job)).toEqual(["text"]);
  expect(job.elevatorIndex).toBeNull();
  job.dispose();
  rebuild("7");
});

import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { NotificationCenter } from "#bridge/notification_center";
import { JobEntity } from "#jobs/job_records";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { WorkDetailPageEntity } from "../../records";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { RecommendNotifier } from "./recommend_notifier";

const loads: {
  moduleId: string;
  answer(...partJobIds: number[]): void;
  answerNone(none: null | undefined): void;
  fail(): void;
}[] = [];

vi.mock("#jobs/recommended_jobs", () => ({
  fetchRecommendedJobs: (moduleId: string) =>
    new Promise((resolve, reject) => {
      const answer = (...ids: number[]) => resolve(ids.map((partJobId) => JobEntity.fromJson({ partJobId })));
      loads.push({ moduleId, answer, answerNone: resolve, fail: () => reject(new Error("lost")) });
    }),
}));

let host: ReturnType<typeof fakeHost>;
let recommendations: RecommendNotifier;
beforeEach(() => {
  loads.length = 0;
  setErrorReporter(() => {});
  host = fakeHost();
  const job = new WorkDetailPageNotifier(WorkDetailPageEntity.fromJson({ globalData: { partJobId: 7 } }));
  recommendations = new RecommendNotifier(job, ["12", "13", "14"]);
  recommendations.afterFirstLook();
});
afterEach(() => recommendations.dispose());

const settle = () => new Promise((resolve) => setTimeout(resolve));
const listed = () => recommendations.jobs?.map(({ partJobId }) => partJobId);

test("a job recommends others once the user reads it, and not when it is only swiped past", () => {
  vi.useFakeTimers();
  const stop = recommendations.beginReading();
  vi.advanceTimersByTime(400);
  stop();
  vi.advanceTimersByTime(1000);
  expect(loads).toHaveLength(0);
  recommendations.beginReading();
  vi.advanceTimersByTime(1000);
  expect(loads.map(({ moduleId }) => moduleId)).toEqual(["12"]);
  vi.useRealTimers();
});

test("only the chosen tab's answer is listed, whatever came before", async () => {
  void recommendations.getRecommendListData();
  loads[0]?.answer(1, 2, 3);
  await settle();
  expect(listed()).toEqual([1, 2, 3]);

  recommendations.selectTab(1);
  recommendations.selectTab(2);
  expect(listed()).toEqual([1, 2, 3]);
  loads[2]?.answer();
  await settle();
  loads[1]?.answer(4);
  await settle();
  expect(listed()).toEqual([]);
  expect(recommendations.hasFailed).toBe(false);
});

test("a failure takes another tab's jobs away, and leaves those of its own tab; an answer without jobs is none", async () => {
  void recommendations.getRecommendListData();
  loads[0]?.answer(1);
  await settle();
  NotificationCenter.sendEvent("refreshRecommendJobList", { partJobId: "8" });
  NotificationCenter.sendEvent("refreshRecommendJobList", { partJobId: "7" });
  expect(loads).toHaveLength(2);
  loads[1]?.fail();
  await settle();
  expect(recommendations).toMatchObject({ hasFailed: false });
  expect(listed()).toEqual([1]);

  recommendations.selectTab(1);
  loads[2]?.fail();
  await settle();
  expect(recommendations).toMatchObject({ hasFailed: true, jobs: [] });

  for (const none of [null, undefined]) {
    recommendations.selectTab(2);
    loads.at(-1)?.answerNone(none);
    await settle();
    expect(recommendations).toMatchObject({ hasFailed: false, jobs: [] });
  }
});

test("jobs that a logout keeps from coming are asked for again", async () => {
  void recommendations.getRecommendListData();
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  loads[0]?.fail();
  await settle();
  expect(recommendations).toMatchObject({ hasFailed: false, jobs: null });
  loads[1]?.answer(1);
  await settle();
  expect(listed()).toEqual([1]);
});

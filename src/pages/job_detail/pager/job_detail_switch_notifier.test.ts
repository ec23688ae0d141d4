import { beforeEach, expect, test, vi } from "vitest";
import { Dropped, setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { PageContext } from "#platform/page_context";
import { WorkDetailPageEntity } from "../records";
import { JobDetailSwitchNotifier } from "./job_detail_switch_notifier";

const jobRequests: { partJobId: string; answer(): void; fail(error?: Error): void }[] = [];
const idRequests: { bizParam: Record<string, unknown>; answer(data: unknown): void }[] = [];

vi.mock("../service", async (original) => ({
  ...(await original<object>()),
  fetchJobDetail: (partJobId: string) =>
    new Promise((resolve, reject) => {
      const answer = () => resolve(WorkDetailPageEntity.fromJson({ globalData: { partJobId } }));
      jobRequests.push({ partJobId, answer, fail: (error = new Error("lost")) => reject(error) });
    }),
}));
vi.mock("#http/module_api", async (original) => ({
  ...(await original<object>()),
  fetchModule: ({ read, bizParam }: { read(data: unknown): unknown; bizParam: object }) =>
    new Promise((resolve, reject) => {
      const answer = (data: unknown) => (data === null ? reject(new Error("lost")) : resolve(read(data)));
      idRequests.push({ bizParam: { ...bizParam }, answer });
    }),
}));

let host: ReturnType<typeof fakeHost>;

beforeEach(() => {
  jobRequests.length = 0;
  idRequests.length = 0;
  setErrorReporter(() => {});
  host = fakeHost();
});

const ids = (first: number, count: number) => Array.from({ length: count }, (_, index) => String(first + index));
const settle = () => new Promise((resolve) => setTimeout(resolve));
const requested = () => jobRequests.map(({ partJobId }) => partJobId);

function openList(count: number, index: number, requestParams: object | null = { pageNum: 2, town: 33 }) {
  const page = new PageContext("1", "job/work_detail", null);
  const jobs = new JobDetailSwitchNotifier(ids(1, count), index, requestParams as Record<string, unknown>, page);
  const inView: (string | null)[] = [];
  jobs.onJobInView = (job) => inView.push(job?.globalData.partJobId ?? null);
  jobs.current.entity = WorkDetailPageEntity.fromJson({ globalData: { partJobId: jobs.current.partJobId } });
  jobs.loadNeighbours();
  return { jobs, inView };
}

test("the host hears of a job when it comes into view, or as soon as its late data is there", async () => {
  const { jobs, inView } = openList(3, 0);
  expect(requested()).toEqual(["2"]);
  jobs.onPageChanged(1);
  expect(requested()).toEqual(["2", "3"]);
  expect(inView).toEqual([null]);
  jobRequests[0]?.answer();
  jobRequests[1]?.answer();
  await settle();
  expect(inView).toEqual([null, "2"]);
  jobs.onPageChanged(0);
  jobs.onPageChanged(1);
  expect(inView).toEqual([null, "2", "1", "2"]);
  expect(requested()).toHaveLength(2);
});

test("a failed job is loaded again at the user's wish, and a stale one when it comes into view", async () => {
  const { jobs, inView } = openList(3, 0);
  jobRequests[0]?.fail();
  await settle();
  expect(jobs.items[1]).toMatchObject({ hasFailed: true, entity: null });
  jobs.onPageChanged(1);
  expect(requested()).toEqual(["2", "3"]);
  void jobs.requestJobDetail(1);
  expect(jobs.items[1]).toMatchObject({ hasFailed: false, isLoading: true });
  jobRequests.at(-1)?.answer();
  await settle();
  for (const item of jobs.items) item.needRefresh = true;
  jobs.onPageChanged(0);
  expect(requested().slice(-1)).toEqual(["1"]);
  jobRequests.at(-1)?.answer();
  await settle();
  expect(inView).toEqual([null, "2", "1", "1"]); // the second time with what this user may see
});

test("a job that a logout keeps from coming is asked for again", async () => {
  const { jobs } = openList(2, 0);
  jobRequests[0]?.fail(new Dropped());
  await settle();
  expect(jobs.items[1]?.hasFailed).toBe(false);
  jobRequests[1]?.answer();
  await settle();
  expect(jobs.items[1]?.entity).not.toBeNull();
});

test("a refresh that was overtaken by a newer one changes nothing", async () => {
  const { jobs } = openList(1, 0);
  const refreshes = [jobs.load(jobs.current), jobs.load(jobs.current)];
  jobRequests[1]?.answer();
  await settle();
  const newest = jobs.current.entity;
  jobRequests[0]?.answer();
  expect(await Promise.all(refreshes)).toEqual([null, newest]);
  expect(jobs.current.entity).toBe(newest);
});

test("a job whose refresh was lost is asked for again when the user comes back to it", async () => {
  const { jobs } = openList(2, 0);
  const refresh = jobs.load(jobs.current);
  jobRequests.at(-1)?.fail();
  await expect(refresh).rejects.toThrow();
  jobs.onPageChanged(1);
  jobs.onPageChanged(0);
  expect(requested()).toEqual(["2", "1", "1"]);
});

test("at the last job further ids are asked for, one page at a time, and again after a failure", async () => {
  const { jobs } = openList(20, 18);
  jobs.onPageChanged(19);
  jobs.onPageChanged(18);
  jobs.onPageChanged(19);
  expect(idRequests.map(({ bizParam }) => bizParam)).toEqual([{ pageNum: 3, town: 33 }]);
  idRequests[0]?.answer(null);
  await settle();
  jobs.onPageChanged(18);
  jobs.onPageChanged(19);
  expect(idRequests[1]?.bizParam.pageNum).toBe(3);
  idRequests[1]?.answer({ results: [21, "22"], isEnd: false, callbackToken: "t" });
  await settle();
  expect(jobs.items.slice(-2).map(({ partJobId }) => partJobId)).toEqual(["21", "22"]);
  expect(requested()).toContain("21");

  jobs.onPageChanged(21);
  expect(idRequests[2]?.bizParam).toMatchObject({ pageNum: 4, callbackToken: "t" });
  idRequests[2]?.answer({ results: ids(23, 20), isEnd: true });
  await settle();
  jobs.onPageChanged(41);
  expect(idRequests).toHaveLength(3);
  expect(host.argumentsOf("nativeToast")).toEqual(["没有更多职位了"]);
});

test("a short list ends where it ends", () => {
  const { jobs } = openList(19, 17);
  jobs.onPageChanged(18);
  expect(idRequests).toHaveLength(0);
  expect(host.argumentsOf("nativeToast")).toEqual(["没有更多职位了"]);
});

test("jobs far away are forgotten, and loaded again before the user is back", async () => {
  const { jobs } = openList(20, 0);
  for (let index = 1; index <= 8; index++) {
    jobs.onPageChanged(index);
    for (const request of jobRequests) request.answer();
    await settle();
  }
  expect(jobs.items.filter(({ entity }) => entity)).toHaveLength(7);
  for (let index = 7; index >= 3; index--) jobs.onPageChanged(index);
  expect(requested().slice(-1)).toEqual(["3"]);
});

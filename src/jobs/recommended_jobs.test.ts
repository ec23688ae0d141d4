import { expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { JobItemRow } from "./job_item_row";
import { fetchRecommendedJobs, recommendedRows } from "./recommended_jobs";

const answer = (items: object[] | undefined) => fakeServer(() => ({ success: true, data: { 14: items } }));
const fetchJobs = () => fetchRecommendedJobs("14", "4", "7");
const jobs = (...ids: (number | string)[]) => `{"results":[${ids.map((id) => `{"partJobId":${id}}`)}]}`;

test("recommended jobs stand as rows, tracked by their place", async () => {
  const { requests } = answer([{ componentName: "jobItem", dataJson: jobs(1, 2) }]);
  const rows = recommendedRows((await fetchJobs()) ?? [], "220");
  expect(rows.map((row) => row instanceof JobItemRow && row.viewModel.trackerEvent)).toMatchObject([
    { positionId: "220", distinctFields: { index: 0 }, moduleData: { partJobId: 1 } },
    { positionId: "220", distinctFields: { index: 1 }, moduleData: { partJobId: 2 } },
  ]);
  expect(JSON.parse(requests[0]?.form.param ?? "")).toEqual([
    { moduleId: "14", bizParam: { pageNum: "1", pageSize: "20", recommendType: "4", partJobId: "7" } },
  ]);
});

const item = { componentName: "jobItem", dataJson: jobs(1) };
const gallery = { componentName: "jobGallery", dataJson: jobs("9007199254740993") };

test.each([
  [[gallery, item], "9007199254740993"],
  [[item, { ...gallery, main: true }, { ...item, dataJson: jobs(3), main: true }], 3],
  [
    [
      { ...item, dataJson: jobs(3), main: "no" },
      { ...item, main: "true" },
    ],
    1,
  ],
  [[{ ...gallery, dataJson: "{broken" }, { componentName: "jobItem" }, { ...item, componentName: "other" }, item], 1],
])(
  "of a module with the components %j the last main one is shown, or the first that can be read",
  async (items, id) => {
    answer(items);
    expect(await fetchJobs()).toMatchObject([{ partJobId: id }]);
  },
);

test.each([[undefined], [[]]])("a module that holds %j gives one row that says so", async (items) => {
  answer(items);
  expect(recommendedRows((await fetchJobs())!, "220")).toMatchObject([{ text: "暂无数据~" }]);
});

test("an answer without a list of jobs doesn't stand for one that is empty, and one without modules is a failure", async () => {
  answer([{ componentName: "jobItem", dataJson: "{}" }]);
  expect(await fetchJobs()).toBeNull();
  fakeServer(() => ({ success: true, data: [] }));
  await expect(fetchJobs()).rejects.toThrow();
});

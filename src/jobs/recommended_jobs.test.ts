import { expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { JobItemRow } from "./job_item_row";
import { fetchRecommendedJobs, recommendedRows } from "./recommended_jobs";

async function rowsOf(items: object[] | undefined) {
  fakeServer(() => ({ success: true, data: { 14: items } }));
  const jobs = await fetchRecommendedJobs("14", "4", "7");
  return jobs === null ? null : recommendedRows(jobs, "220");
}

test("recommended jobs stand as rows, tracked by their place", async () => {
  const dataJson = JSON.stringify({ results: [{ partJobId: 1 }, { partJobId: 2 }] });
  const rows = await rowsOf([{ componentName: "jobItem", dataJson }]);
  expect(rows?.map((row) => row instanceof JobItemRow && row.viewModel.trackerEvent)).toMatchObject([
    { positionId: "220", distinctFields: { index: 0 }, moduleData: { partJobId: 1 } },
    { positionId: "220", distinctFields: { index: 1 }, moduleData: { partJobId: 2 } },
  ]);
});

test.each([[undefined], [[]]])("a module that holds %j gives one row that says so", async (items) => {
  expect(await rowsOf(items)).toMatchObject([{ text: "暂无数据~" }]);
});

test.each([
  ['{"results":[]}', []],
  ["{}", null],
])("an empty list of jobs has no row, and an answer without one doesn't stand for it: %s", async (dataJson, rows) => {
  expect(await rowsOf([{ componentName: "jobItem", dataJson }])).toEqual(rows);
});

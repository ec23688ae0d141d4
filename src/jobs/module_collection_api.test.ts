import { beforeEach, expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { fetchCollections } from "./module_collection_api";

beforeEach(() => setErrorReporter(() => {}));

const jobs = (id: number | string) => `{"results":[{"partJobId":${id}}]}`;
const ask = () =>
  fetchCollections([
    { moduleId: "16", bizParam: { pageNum: "1" } },
    { moduleId: "17", bizParam: null },
  ]);

test("main items come first, items that nothing can show are left out", async () => {
  const items = [
    { componentName: "jobItem", dataJson: jobs(1), main: true, groupId: "9" },
    { componentName: "jobGallery", dataJson: jobs("9007199254740993") },
    { componentName: "jobItem", dataJson: jobs(3), main: "true" },
    { componentName: "unknown", dataJson: jobs(4) },
    { componentName: "jobItem", dataJson: "{broken" },
    { componentName: "jobItem" },
    { componentName: "jobSquareBanner", dataJson: '[{"title":"暑期"}]' },
  ];
  const { requests } = fakeServer(() => ({ code: 200, success: true, data: { 16: items } }));
  const modules = await ask();
  expect(requests[0]?.form.param).toBe(
    '[{"moduleId":"16","bizParam":{"pageNum":"1"}},{"moduleId":"17","bizParam":null}]',
  );
  expect(modules.get("16")?.map(({ data }) => data)).toMatchObject([
    { results: [{ partJobId: 3 }] },
    { results: [{ partJobId: 1 }] },
    { results: [{ partJobId: "9007199254740993" }] },
    [{ title: "暑期" }],
  ]);
  expect(modules.has("17")).toBe(false);
});

test("an answer without modules is a failure", async () => {
  fakeServer(() => ({ success: true, data: [] }));
  await expect(ask()).rejects.toThrow();
});

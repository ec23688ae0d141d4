import { beforeEach, expect, test } from "vitest";
import { DiscipleHttp } from "#http/disciple_http";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { ModuleCollectionApi } from "./module_collection_api";

let answer: unknown;
let sent: string | null;

beforeEach(() => {
  setErrorReporter(() => {});
  fakeHost(() => ({ code: 0, data: { host: { api: "https://api.test" } } }));
  DiscipleHttp.client.defaults.adapter = async (config) => {
    sent = new URLSearchParams(config.data).get("param");
    if (answer instanceof Error) throw answer;
    return { config, status: 200, statusText: "", headers: {}, data: JSON.stringify(answer) };
  };
});

const jobs = (id: number) => JSON.stringify({ results: [{ partJobId: id }] });
const ask = () =>
  ModuleCollectionApi.request([
    { moduleId: "16", bizParam: { pageNum: "1" } },
    { moduleId: "17", bizParam: null },
  ]);

test("main items come first, items that nothing can show are left out", async () => {
  const items = [
    { componentName: "jobItem", dataJson: jobs(1), main: true, groupId: "9" },
    { componentName: "jobGallery", dataJson: jobs(2) },
    { componentName: "jobItem", dataJson: jobs(3), main: "true" },
    { componentName: "unknown", dataJson: jobs(4) },
    { componentName: "jobItem", dataJson: "{broken" },
    { componentName: "jobItem" },
    { componentName: "jobSquareBanner", dataJson: '[{"title":"暑期"}]' },
  ];
  answer = { code: 200, success: true, data: { 16: items } };
  const response = await ask();
  expect(sent).toBe('[{"moduleId":"16","bizParam":{"pageNum":"1"}},{"moduleId":"17","bizParam":null}]');
  expect(response.success).toBe(true);
  expect(response.getModuleDataByModuleId("16")?.map(({ data }) => data)).toMatchObject([
    { results: [{ partJobId: 3 }] },
    { results: [{ partJobId: 1 }] },
    { results: [{ partJobId: 2 }] },
    [{ title: "暑期" }],
  ]);
  expect(response.getModuleDataByModuleId("17")).toBeNull();
});

test.each([
  [
    { code: 7.5, success: false, msg: "稍后再试" },
    { code: 7, msg: "稍后再试" },
  ],
  [{ success: true, data: [] }, { msg: null }],
  [new Error("offline"), { msg: "服务器错误，请稍后重试" }],
])("a failed request has no items: %o", async (serverAnswer, expected) => {
  answer = serverAnswer;
  const response = await ask();
  expect(response).toMatchObject({ success: false, ...expected });
  expect(response.getModuleDataByModuleId("16")).toEqual([]);
});

import { beforeEach, expect, test } from "vitest";
import { NativeBridgeResponse } from "#bridge/host_bridge_plugin";
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { DiscipleHttp } from "./disciple_http";
import { ModuleApi, ModuleParam } from "./module_api";

const requests: Record<string, string>[] = [];
let answer: unknown;

beforeEach(() => {
  requests.length = 0;
  setErrorReporter(() => {});
  fakeHost(() => ({ code: 0, data: { host: { api: "https://api.test" } } }));
  DiscipleHttp.client.defaults.adapter = async (config) => {
    requests.push(Object.fromEntries(new URLSearchParams(config.data)));
    if (answer instanceof Error) throw answer;
    return { config, status: 200, statusText: "", headers: {}, data: JSON.stringify(answer) };
  };
});

const banner = new ModuleParam(1196, (data) => (data as { title: string }).title, { page: 1 });
const user = new ModuleParam(1074, (data) => data);
const item = (groupId: unknown, envelope: unknown) => ({ groupId, dataJson: JSON.stringify(envelope) });

test("groups are asked for together and read apart", async () => {
  answer = {
    code: 200.5,
    success: "true",
    data: [
      item(1196, { success: true, data: { title: "old" } }),
      "x",
      item("1074", {}),
      { groupId: 1074, dataJson: "" },
    ],
  };
  (answer as { data: unknown[] }).data.push(item(1196, { code: 1, success: true, data: { title: "new" } }));
  const response = await ModuleApi.request([banner, user]);
  expect(requests).toEqual([{ param: '[{"groupId":1196,"bizParam":{"page":1}},{"groupId":1074}]' }]);
  expect(response).toMatchObject({ code: 200, success: true, msg: null });
  expect(response.getResponseByGroupId(1196)).toEqual({ code: 1, data: "new", msg: null, success: true });
  expect(response.getResponseByGroupId(1074)).toEqual({ code: null, data: null, msg: null, success: null });
});

test("a group that can't be read fails alone", async () => {
  answer = { success: true, data: [item(1196, { success: true, data: null }), { groupId: 1074, dataJson: "{" }] };
  const broken = new ModuleParam(1196, () => "never read");
  const response = await ModuleApi.request([broken, user]);
  expect(response.success).toBe(true);
  expect(response.getDataByGroupId(1196)).toBeNull();
  expect(response.getResponseByGroupId(1074)).toMatchObject({ success: false, code: -1 });
});

test.each([
  ["refused", { success: false, msg: "稍后再试", data: [] }, { msg: "稍后再试", data: [] }],
  ["without data", { success: true, code: 7 }, { code: 7, data: null }],
  ["lost", new Error("offline"), { msg: "服务器错误，请稍后重试", code: null }],
  ["no envelope", "<html>", { msg: "服务器错误，请稍后重试" }],
])("a request that is %s reads as a failure of every group", async (_, serverAnswer, expected) => {
  answer = serverAnswer;
  const response = await ModuleApi.request([banner]);
  expect(response).toMatchObject({ success: false, ...expected });
  expect(response.getResponseByGroupId(1196)).toMatchObject({
    code: -1,
    msg: "dataJson为空或解析失败",
    success: false,
  });
});

test("later requests carry what the host said with the town ids", async () => {
  answer = { success: true, data: [] };
  const towns = {
    actualTownId: "33",
    userIpTownType: 2.9,
    userIpTownId: null,
    bigdataExtraInfo: { x: 1 },
    abTest: "B",
  };
  const params = HostLocationPlugin.assembleParams({ page: 1 }, new NativeBridgeResponse(1, null, towns));
  expect(params).toEqual({ page: 1, actualTownId: 33, userIpTownType: 2 });
  HostLocationPlugin.assembleParams({}, new NativeBridgeResponse(0, null, {}));
  await ModuleApi.request([user]);
  expect(requests[0]?.payload).toBe('{"bigdataExtraInfo":{"x":1},"abTest":"B"}');
});

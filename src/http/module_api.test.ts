/*
 * Checks how groups of configured content are requested together and read apart. The server's list
 * carries each group as JSON text inside the JSON answer, so a failure can lie in the request as a
 * whole, which rejects the fetch, or in one group, which shows when that group is looked up. The
 * last test adds what the host contributes to later requests.
 */
import { beforeEach, expect, test } from "vitest";
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { setErrorReporter } from "#platform/errors";
import { fakeServer } from "./fake_server";
import { fetchModule, fetchModules, ModuleParam } from "./module_api";

// `getOrNull` reports the error it swallows; the failures provoked here are expected.
beforeEach(() => setErrorReporter(() => {}));

/**
 * `banner` has a `bizParam` and `user` has none, so the request below shows that the key is left
 * out rather than sent as null.
 */
const banner = new ModuleParam(1196, (data) => (data as { title: string }).title, { page: 1 });
const user = new ModuleParam(1074, (data) => data);
const item = (groupId: unknown, envelope: unknown) => ({ groupId, dataJson: JSON.stringify(envelope) });
const answerWith = (...data: unknown[]) => fakeServer(() => ({ success: true, data }));

// Of two texts for group 1196 the later one wins, and its data is read although it says `success:
// false`. The last item holds an object instead of text, so it is skipped and doesn't replace
// "new". An empty text counts as no data.
test("groups are asked for together and looked up by their parameters", async () => {
  const old = item(1196, { success: true, data: { title: "old" } });
  const newer = item(1196, { code: 1, success: false, data: { title: "new" } });
  const unreadable = { groupId: 1196, dataJson: { data: { title: "no text" } } };
  const { requests } = answerWith(old, "x", { groupId: 1074, dataJson: "" }, newer, unreadable);
  const groups = await fetchModules([banner, user]);
  expect(requests[0]?.form).toEqual({ param: '[{"groupId":1196,"bizParam":{"page":1}},{"groupId":1074}]' });
  expect(groups.get(banner)).toBe("new");
  expect(groups.get(user)).toBeNull();
});

test.each([
  ["refused", { success: false, code: 3, msg: "稍后再试" }, { code: 3, msg: "稍后再试" }],
  ["unreadable", { data: null, success: "x" }, null],
  ["no object", "{", {}],
  ["of another kind", { success: true, data: null, msg: 1 }, null],
])("a group that is %s fails alone", async (_, envelope, failure) => {
  // A string goes in as it stands, so that "{" stays broken JSON.
  const dataJson = typeof envelope === "string" ? envelope : JSON.stringify(envelope);
  answerWith({ groupId: 1196, dataJson }, item(1074, { success: true, data: 7 }));
  const groups = await fetchModules([banner, user]);
  expect(groups.get(user)).toBe(7);
  expect(groups.getOrNull(banner)).toBeNull();
  // A null `failure` marks the rows where `get` gives null as well; `{}` demands an error without
  // saying which.
  if (failure) expect(() => groups.get(banner)).toThrow(expect.objectContaining(failure));
});

// An answer that succeeds without data throws too: a missing list isn't the same as an empty one.
test.each([
  ["refused", { success: false, msg: "稍后再试", data: [] }, { msg: "稍后再试", isRefusal: true }],
  ["without data", { success: true, code: 7 }, {}],
  ["lost", new Error("offline"), { isRefusal: false }],
  ["no envelope", "<html>", {}],
])("a request that is %s throws", async (_, answer, expected) => {
  fakeServer(() => answer);
  await expect(fetchModule(banner)).rejects.toMatchObject(expected);
});

test("later requests carry what the host said with the town ids", async () => {
  // Read by the host's answer at each call, so that setting it to null later changes what the host
  // says.
  let towns: unknown = {
    actualTownId: "33",
    userManuallySelectTownId: "",
    userIpTownType: 2.9,
    userIpTownId: null,
    bigdataExtraInfo: { x: 1 },
    abTest: "B",
  };
  const { requests } = fakeServer(
    () => ({ success: true, data: [] }),
    () => ({ code: 1, msg: "", data: towns }), // the code says nothing of the towns
  );
  // "33" becomes 33, an empty text 0, and 2.9 loses its fraction; the id that is null is left out.
  expect(await HostLocationPlugin.assembleParams({ page: 1 })).toEqual({
    page: 1,
    actualTownId: 33,
    userManuallySelectTownId: 0,
    userIpTownType: 2,
  });
  towns = null; // a host that doesn't know costs nobody the request
  expect(await HostLocationPlugin.assembleParams({ page: 2 })).toEqual({ page: 2 });
  await fetchModule(user);
  // The payload still holds the extras of the host's first answer, although the second one was
  // null.
  expect(requests[0]?.form.payload).toBe('{"bigdataExtraInfo":{"x":1},"abTest":"B"}');
});

/*
 * Tests events and calls between the module and a fake host in both directions. A post plays the
 * host and enters through the bridge's channel, while sendEvent plays the module, reaching its own
 * listeners and the host's module_native_bus. The last test turns round and checks how the host's
 * answers are read.
 */
import { beforeEach, expect, test } from "vitest";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { HostBridgePlugin } from "./host_bridge_plugin";
import { NotificationCenter } from "./notification_center";

let host: ReturnType<typeof fakeHost>;
let reported: unknown[];
const post = (event: string, params?: unknown) => host.call("module_bridge_plugin", event, params);

// Renews the host and the list of errors but removes no listeners, so a test that needs an event
// unheard must pick a name that no earlier test still listens to.
beforeEach(() => {
  host = fakeHost();
  reported = [];
  setErrorReporter((error) => reported.push(error));
});

test("listeners that leave or fail cost the others no event", async () => {
  const heard: unknown[] = [];
  // Removes itself while the event is being delivered; the listeners after it must still get their
  // turn.
  const leave = NotificationCenter.addEventListener("jobDetailRefresh", () => leave());
  NotificationCenter.addEventListener("jobDetailRefresh", () => {
    throw new Error("broken");
  });
  const remove = NotificationCenter.addEventListener("jobDetailRefresh", (name, params) => heard.push([name, params]));

  expect(await post("jobDetailRefresh", { partJobId: 1 })).toEqual({ result: { code: 0, msg: "", data: null } });
  NotificationCenter.sendEvent("jobDetailRefresh", { partJobId: "2" });
  expect(heard).toEqual([
    ["jobDetailRefresh", { partJobId: "1" }],
    ["jobDetailRefresh", { partJobId: "2" }],
  ]);
  // The broken listener fails once for the posted event and once for the sent one, yet the host
  // was answered with code 0.
  expect(reported).toHaveLength(2);
  // Only the sent event goes out; what the host posted isn't echoed back to it.
  expect(host.argumentsOf("module_native_bus")).toEqual([
    { event_name: "jobDetailRefresh", event_params: { partJobId: "2" } },
  ]);

  remove();
  remove();
  await post("jobDetailRefresh");
  expect(heard).toHaveLength(2);
});

test("the module's own listeners hear the latest first, the host's events the first", async () => {
  const heard: string[] = [];
  for (const name of ["a", "b"]) NotificationCenter.addEventListener("contactIM", () => heard.push(name));
  NotificationCenter.sendEvent("contactIM");
  await post("contactIM");
  expect(heard).toEqual(["b", "a", "a", "b"]);
  expect(host.argumentsOf("module_native_bus")).toEqual([{ event_name: "contactIM" }]);
});

test("the host learns of events that nobody hears and of arguments that are no map", async () => {
  // The trailing call removes the listener at once, leaving the name with an empty set, which must
  // answer like a name never registered.
  NotificationCenter.addEventListener("frameDrawFinish", () => {})();
  expect(await post("frameDrawFinish")).toEqual({
    result: { code: 1, msg: "method:'frameDrawFinish',没有注册对应的回调方法", data: null },
  });
  // Needed because the bridge looks for handlers first: without one the answer would be code 1,
  // and the argument would go unread.
  NotificationCenter.addEventListener("contactIM", () => {});
  expect(await post("contactIM", [1])).toMatchObject({ error: { code: "misshapen" } });
});

// A missing code reads as null, so the call counts as failed while its data 5 stays readable. The
// text "0" is rejected, as a code must be null or an integer.
test.each([
  ["text", { error: "misshapen" }],
  [{ code: "0" }, { error: "misshapen" }],
  [
    { msg: "no", data: 5 },
    { isSuccess: false, data: 5 },
  ],
  [{ code: 0 }, { isSuccess: true, msg: null, data: null }],
])("the host's answer %j", async (answer, expected) => {
  host = fakeHost(() => answer);
  const response = await HostBridgePlugin.invokeMultipleMethod("storage", "getValue", { key: "a" }).catch(
    ({ code }) => ({ error: code }),
  );
  expect(response).toMatchObject(expected);
  expect(host.argumentsOf("storage")).toEqual([{ method: "getValue", params: { key: "a" } }]);
});

import { afterEach, beforeEach, expect, test } from "vitest";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { LocationNotifier } from "./location_notifier";

let isPermitted: unknown;
let route: unknown;
let host: ReturnType<typeof fakeHost>;
let location: LocationNotifier;

beforeEach(() => {
  setErrorReporter(() => {});
  host = fakeHost(async ({ argument }) => {
    const { method } = argument as { method: string };
    const data = await (method === "isOpenLocationPermission" ? isPermitted : route);
    if (data instanceof Error) throw data;
    return { code: 0, msg: "", data };
  });
});
afterEach(() => location.dispose());

const open = (distanceType = 1, latitude: number | null = 30) => {
  location = new LocationNotifier({ latitude, longitude: 120, distance: "5km", distanceType });
  return location.afterFirstLook();
};

test.each([
  [{ routePlanStr: "骑行16分钟", distance: "3km" }, "骑行16分钟", "5km"],
  [{ routePlanStr: "", distance: "3km" }, "", "3km"],
  [{ routePlanStr: 5, distance: null }, "5", "5km"],
  [null, "", "5km"],
  [new Error("no route"), "", "5km"],
])("with the host's route %o the row says %o and %s", async (answer, routeText, distance) => {
  isPermitted = true;
  route = answer;
  await open();
  expect(location).toMatchObject({ isLocationAllowed: true, routeText, distance });
});

test.each([false, null, new Error("no answer")])("without a permission (%o) the route waits for it", async (answer) => {
  isPermitted = answer;
  route = { routePlanStr: "骑行16分钟" };
  await open();
  expect(location.isLocationAllowed).toBe(false);
  await host.call("module_bridge_plugin", "location_success", {});
  await expect.poll(() => location).toMatchObject({ isLocationAllowed: true, routeText: "骑行16分钟" });
});

test("a way that is known already outlasts a late refusal", async () => {
  let refuse = () => {};
  isPermitted = new Promise((resolve) => {
    refuse = () => resolve(false);
  });
  route = { routePlanStr: "骑行16分钟" };
  const opened = open();
  await host.call("module_bridge_plugin", "location_success", {});
  await expect.poll(() => location.routeText).toBe("骑行16分钟");
  refuse();
  await opened;
  expect(location.isLocationAllowed).toBe(true);
});

test("there is no way to a place that isn't known", async () => {
  isPermitted = true;
  await open(1, null);
  expect(location.routeText).toBe("");
  expect(host.calls).toHaveLength(1);
});

test("nobody is asked for the way to a place that is too far", async () => {
  await open(3);
  expect(host.calls).toEqual([]);
});

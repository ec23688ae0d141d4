import { expect, test, vi } from "vitest";
import { RequestError, ToastErrorException } from "#http/request_error";
import { fakeHost } from "#platform/fake_host";
import { startPageContainers } from "#platform/page_containers";
import { isWorthReporting, reportParameters } from "./crash_guard";
import { createPageRoute } from "./page_factory";

vi.mock("./route_table", async () => {
  const { LazyPage } = await import("./lazy_page");
  const page = new LazyPage(async () => () => null);
  return { routeTable: { "mine/aboutUs": page, "job/work_detail": page } };
});

test.each([
  [RequestError.lost(), false],
  [new ToastErrorException("请先登录"), false],
  [new Error("HttpException: Connection closed before full header was received"), false],
  [new TypeError("Failed to fetch dynamically imported module: https://x/page.js"), false],
  [new SyntaxError("broken"), true],
  ["a text", true],
])("%s", (error, expected) => {
  expect(isWorthReporting(error)).toBe(expected);
});

test("reports name the page on top without what belongs to its user", async () => {
  const host = fakeHost();
  startPageContainers(createPageRoute);
  const open = (name: string, pageArguments?: unknown) =>
    host.call("page_container", "open", { uniqueId: name, name, arguments: pageArguments });
  expect(reportParameters()).toEqual({ moduleUrl: "unknown", arguments: "{}", currentParams: "{}" });

  await open("mine/aboutUs", { phoneNum: "138", from: 2, data: '[{"realName":"林","id":1}]', paramJson: "{}" });
  expect(reportParameters()).toMatchObject({
    moduleUrl: "mine/aboutUs",
    arguments: "{phoneNum: ***, from: 2, data: [{realName: ***, id: 1}], paramJson: ***}",
  });
  await open("job/work_detail", { partJobId: 7, other: "x".repeat(400) });
  const { arguments: shown, currentParams } = reportParameters();
  expect(shown).toBe("{partJobId: 7}");
  expect(currentParams).toHaveLength("{route: job/work_detail, params: }".length + 300);
});

/*
 * Checks which errors are worth a crash report and what a report tells of the open pages. Pages
 * are opened and closed through a fake host, which runs the real route factory and argument filter
 * over a small route table.
 */
import { expect, test, vi } from "vitest";
import { RequestError, ToastErrorException } from "#http/request_error";
import { fakeHost } from "#platform/fake_host";
import { startPageContainers } from "#platform/page_containers";
import { isWorthReporting, reportParameters } from "./crash_guard";
import { createPageRoute } from "./page_factory";

// The mock is hoisted above the imports, so its factory has to import LazyPage itself. Two empty
// pages keep the real ones from being loaded.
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

test("reports name the page on top with ids and kinds alone", async () => {
  const host = fakeHost();
  startPageContainers(createPageRoute);
  const open = (name: string, pageArguments?: unknown) =>
    host.call("page_container", "open", { uniqueId: name, name, arguments: pageArguments });
  expect(reportParameters()).toEqual({ moduleUrl: "unknown", arguments: "{}", currentParams: "{}" });

  const application = {
    contactNo: "13800000000",
    message: "我叫林小夏",
    paramJson: '{"partJobId":1}',
    virtualJobId: "9",
  };
  // Being on the list isn't enough: partJobId holds an object here and is dropped, while fromType
  // 2 and virtualJobId stay.
  await open("mine/aboutUs", { ...application, fromType: 2, partJobId: { tel: "138" } });
  await open("job/work_detail", { partJobId: 7, workDetailData: '{"partJobId":1}', statusBarHeight: 44 });
  expect(reportParameters()).toEqual({
    moduleUrl: "job/work_detail",
    arguments: "{partJobId: 7}",
    currentParams: "{route: job/work_detail, params: {partJobId: 7}}",
  });
  // With the upper page closed, the arguments are again those of the page below it, in the order
  // in which they were passed.
  await host.call("page_container", "close", { uniqueId: "job/work_detail", animated: false });
  expect(reportParameters().arguments).toBe("{virtualJobId: 9, fromType: 2}");
  // Bare text has no named members, so nothing of it may show up in the report.
  await open("mine/aboutUs", "13800000000");
  expect(reportParameters()).toMatchObject({ arguments: "{}", currentParams: "{route: mine/aboutUs, params: {}}" });
});

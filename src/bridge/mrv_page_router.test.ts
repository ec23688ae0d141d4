import { beforeEach, expect, test, vi } from "vitest";
import { setErrorReporter } from "#platform/errors";
import { fakePage } from "#platform/fake_page";
import { connectHostPort } from "#platform/method_channel";
import { MrvPageRouter } from "./mrv_page_router";

let pushes: unknown[];

beforeEach(() => {
  pushes = [];
  // Keeps only the inner arguments, which are the jump itself. The port never replies, so no
  // opening settles and the tests discard the promises with void.
  connectHostPort({ postMessage: (text) => pushes.push(JSON.parse(text).argument.arguments), onmessage: null });
});

test("a jump goes to the host once until the page is covered, or a host has done nothing for seconds", () => {
  vi.useFakeTimers();
  const page = fakePage();
  const tap = (partJobId = 123) => void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId });
  tap();
  vi.advanceTimersByTime(2000);
  tap();
  expect(pushes).toEqual([
    {
      jumpKey: "USER_PART_JOB_DETAIL_PAGE",
      param: '[{"key":"partJobId","value":123},{"key":"jumpType","value":1}]',
    },
  ]);
  // Another job makes another JSON text, and that text is what askOnce tells jumps apart by, so
  // this one goes out at once.
  tap(456);
  expect(pushes).toHaveLength(2);
  page.tell("onPageHide");
  page.tell("onPageShow");
  tap();
  tap();
  expect(pushes).toHaveLength(3);
  // Two seconds weren't enough for a repeat, five are, without the page having been hidden.
  vi.advanceTimersByTime(5000);
  tap();
  expect(pushes).toHaveLength(4);
  vi.useRealTimers();
});

test.each([
  ["https://m.example/a?b=c:d", true],
  ["HTTP://m.example", true],
  ["www.m.example/a:b", true],
  ["//m.example/a", true],
  ["m.example.com:8080/a", true],
  ["/a", true],
  ["", true],
  [null, true],
  ["intent://pay#Intent;scheme=alipays;end", false],
  ["JavaScript:alert(1)", false],
  ["data:text/html,<script>", false],
  ["file:///data/data", false],
  ["tel:10086", false],
  ["m.example:call()", false],
  ["httpsx://m.example", false],
  [" \n\u0000intent://pay", false],
  ["java\tscr\u200bipt:alert(1)", false],
])("whether %j opens as a web page: %s", async (targetUrl, expected) => {
  const reported = vi.fn();
  setErrorReporter(reported);
  const jumpKey = "USER_STATIC_PAGE";
  // "FAQ:" has the form of a scheme, so the accepted cases also show that only targetUrl is
  // examined, not the whole text.
  const asMap = JSON.stringify({ title: "FAQ: pay", targetUrl });
  const asList = JSON.stringify([{ key: "targetUrl", value: targetUrl }]);
  const jumps = [
    { jumpKey, param: asMap, jumpParam: null },
    { jumpKey, param: null, jumpParam: asList },
    { jumpKey, param: targetUrl, jumpParam: null },
  ];
  for (const jump of jumps) void MrvPageRouter.openByUniversalJump(fakePage(), jump);
  void MrvPageRouter.open(fakePage(), jumpKey, { targetUrl });
  // Each address travels four ways: in a map, in a list, bare, and through open. Nothing is
  // awaited, so push must reach the port synchronously.
  expect(pushes).toHaveLength(expected ? 4 : 0);
  // The fourth is left out because open rewrites its parameters as a list with jumpType added.
  if (expected) expect(pushes.slice(0, 3)).toEqual(jumps);
  expect(reported).toHaveBeenCalledTimes(expected ? 0 : 4);
});

test("other jumps of the server pass as they came", () => {
  const jump = { jumpKey: "USER_CLIENT_OPEN_MINI_APP", param: "weixin://a", jumpParam: '{"targetUrl":"intent://a"}' };
  void MrvPageRouter.openByUniversalJump(fakePage(), jump);
  expect(pushes).toEqual([jump]);
});

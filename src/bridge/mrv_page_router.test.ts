import { expect, test, vi } from "vitest";
import { connectHostPort } from "#platform/method_channel";
import { MrvPageRouter } from "./mrv_page_router";

test("a jump goes to the host once for a double tap, and again later", () => {
  vi.useFakeTimers();
  const pushes: unknown[] = [];
  connectHostPort({ postMessage: (text) => pushes.push(JSON.parse(text).argument.arguments), onmessage: null });
  const tap = () => void MrvPageRouter.open("USER_PART_JOB_DETAIL_PAGE", { jumpType: 5, partJobId: 123 });
  tap();
  tap();
  expect(pushes).toEqual([
    {
      jumpKey: "USER_PART_JOB_DETAIL_PAGE",
      param: '[{"key":"jumpType","value":1},{"key":"partJobId","value":123}]',
    },
  ]);
  vi.advanceTimersByTime(700);
  tap();
  expect(pushes).toHaveLength(2);
  vi.useRealTimers();
});

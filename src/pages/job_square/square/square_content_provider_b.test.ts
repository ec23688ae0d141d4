import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { NotificationCenter } from "#bridge/notification_center";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { SquareContentProviderB } from "./square_content_provider_b";
import { SquarePageProvider } from "./square_page_provider";

const groupsPath = "/plate/general/module/list";
const feedPath = "/bffCoc/dataAgg/execute";

let slots: object[] | Error;
/** How long the answer with the slots is under way. */
let delay: number;
let square: SquarePageProvider;
let page: PageContext;
let provider: SquareContentProviderB;
let asked: string[];

beforeEach(async () => {
  vi.useFakeTimers();
  setErrorReporter(() => {});
  slots = [{ id: 1, status: 1, beginExpireTime: 60 }];
  asked = [];
  delay = 0;
  fakeServer(async ({ path }) => {
    asked.push(path);
    if (path === feedPath) return { success: true, data: { dataJson: [{ dataJson: { results: [] } }] } };
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    if (slots instanceof Error) return slots;
    return { success: true, data: [{ groupId: 1198, dataJson: JSON.stringify({ success: true, data: slots }) }] };
  });
  square = new SquarePageProvider();
  page = new PageContext("1", "", null);
  provider = new SquareContentProviderB(page, square);
  provider.init();
  await vi.advanceTimersByTimeAsync(100);
});

afterEach(() => {
  provider.dispose();
  square.dispose();
  vi.useRealTimers();
});

test.each([
  ["is lost", new Error("Connection closed")],
  ["comes from a server that is behind", [{ id: 1, status: 1, beginExpireTime: 0 }]],
])("a slot that has begun is shown soon, also when the first answer %s", async (_, first) => {
  slots = first;
  await vi.advanceTimersByTimeAsync(62_000);
  expect(square.seckill?.currentSeckill?.status).toBe(1);
  slots = [{ id: 1, status: 2 }];
  await vi.advanceTimersByTimeAsync(10_000);
  expect(square.seckill?.currentSeckill?.status).toBe(2);
});

test("an application renews the feed only for who hasn't scrolled it", async () => {
  const askedBy = async (scrollTop: number) => {
    asked = [];
    provider.scroller = { scrollTop } as HTMLElement;
    NotificationCenter.sendEvent("apply_partJob_success_notification", { partJobId: "1001" });
    await vi.advanceTimersByTimeAsync(100);
    return asked.sort();
  };
  expect(await askedBy(0)).toEqual([feedPath, groupsPath]);
  expect(await askedBy(900)).toEqual([groupsPath]);
});

test("the jobs don't wait for the flash sale, and a late one doesn't push them down", async () => {
  square.setSeckill(null);
  delay = 20_000;
  const refreshed = vi.fn();
  void provider.onRefresh().then(refreshed);
  await vi.advanceTimersByTimeAsync(1100);
  expect(refreshed).toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(delay);
  expect(square.seckill).toBeNull();
  page.tell("onPageHide");
  expect(square.seckill?.currentSeckill?.id).toBe(1);
});

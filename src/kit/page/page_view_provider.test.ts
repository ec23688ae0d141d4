import { beforeEach, expect, it, vi } from "vitest";
import { RequestError, ToastErrorException } from "#http/request_error";
import { noteChange } from "#http/server_state";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { PageContext } from "#platform/page_context";
import { UKToast } from "../toast";
import { RefreshType, UKPageViewProvider } from "./page_view_provider";

/** A page whose requests are answered by the test. */
class TestProvider extends UKPageViewProvider<string> {
  readonly requests: { resolve(data: string | null): void; reject(error: unknown): void }[] = [];

  protected override onRequest(): Promise<string | null> {
    return new Promise((resolve, reject) => this.requests.push({ resolve, reject }));
  }

  override load(refreshType: RefreshType): Promise<void> {
    return super.load(refreshType);
  }
}

let isLoggedIn: unknown = true;
let host: ReturnType<typeof fakeHost>;

beforeEach(() => {
  setErrorReporter(() => {});
  isLoggedIn = true;
  host = fakeHost(({ method, argument }) => {
    const { method: name } = (argument ?? {}) as { method?: string };
    if (name === "isLogin") return { code: 0, msg: "", data: isLoggedIn };
    return { code: method === "login" && isLoggedIn ? 0 : 1, msg: "", data: null };
  });
});

function open(settings: Partial<TestProvider> = {}): TestProvider {
  const provider = Object.assign(new TestProvider(new PageContext("1", "", null)), settings);
  provider.init();
  return provider;
}

const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

it.each([
  ["data", (p: TestProvider) => p.requests[0]?.resolve("data"), "onNormal"],
  ["nothing", (p: TestProvider) => p.requests[0]?.resolve(null), "onEmpty"],
  ["a refusal", (p: TestProvider) => p.requests[0]?.reject(new ToastErrorException("不行")), "onServiceError"],
])("a first load that brings %s", async (_, answer, state) => {
  const provider = open();
  expect(provider.state).toBe("onLoading");
  answer(provider);
  await settled();
  expect(provider.state).toBe(state);
});

it("without a connection, a failed load says so, and its button loads again", async () => {
  const onLine = vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  const provider = open();
  provider.requests[0]?.reject(new TypeError());
  await settled();
  expect(provider.state).toBe("onNetWorkError");
  onLine.mockRestore();
  provider.emptyPageModel.noNetworkInfo.action?.();
  expect(provider.state).toBe("onLoading");
  provider.requests[1]?.resolve("data");
  await settled();
  expect(provider.data).toBe("data");
});

it("a failed silent load keeps what is shown until the user is back, and a late answer of an older load changes nothing", async () => {
  const provider = open();
  provider.onlyRequest();
  provider.requests[1]?.resolve("newer");
  await settled();
  provider.requests[0]?.resolve("older");
  provider.onlyRequest();
  provider.requests[2]?.reject(new TypeError());
  await settled();
  expect(provider).toMatchObject({ data: "newer", state: "onNormal" });
  for (const event of ["onPageHide", "onPageShow", "onPageHide", "onPageShow"] as const) provider.page.tell(event);
  expect(provider.requests).toHaveLength(4);
});

it.each([
  ["that nobody has asked for", RefreshType.silent, false, []],
  ["for whose reasons users are told", RefreshType.silent, true, ["系统繁忙"]],
  ["by a pull", RefreshType.pullDown, false, ["系统繁忙"]],
])("a refused load %s", async (_, refreshType, tellsRefusals, toasts) => {
  const provider = open({ tellsRefusals });
  const toast = vi.spyOn(UKToast, "show").mockReturnValue();
  provider.requests[0]?.resolve("data");
  await settled();
  void provider.load(refreshType);
  provider.requests[1]?.reject(new RequestError(1, "系统繁忙"));
  await settled();
  expect(toast.mock.calls.map(([text]) => text)).toEqual(toasts);
  toast.mockRestore();
});

it("where there was nothing, a failed silent load offers to try again", async () => {
  const provider = open();
  provider.requests[0]?.resolve(null);
  await settled();
  provider.renew();
  expect(provider.state).toBe("onEmpty");
  provider.requests[1]?.reject(new TypeError());
  await settled();
  expect(provider.state).toBe("onServiceError");
});

it("a failed silent load that took the place of a visible one leaves no endless wait", async () => {
  const provider = open();
  provider.requests[0]?.resolve("data");
  await settled();
  provider.beginLoading();
  provider.onlyRequest();
  provider.requests[2]?.reject(new TypeError());
  await settled();
  expect(provider.state).toBe("onServiceError");
});

it("a page for logged-in users waits for the login, from its own button or from anywhere", async () => {
  isLoggedIn = false;
  const [byButton, byEvent] = [open({ needsLogin: true }), open({ needsLogin: true })];
  await settled();
  expect(byButton.state).toBe("toLogin");
  byButton.emptyPageModel.toLoginInfo.action?.();
  await settled();
  expect([byButton.state, byButton.requests.length]).toEqual(["toLogin", 0]);

  isLoggedIn = true;
  byButton.emptyPageModel.toLoginInfo.action?.();
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: true });
  await settled();
  expect([byButton.requests.length, byEvent.requests.length]).toEqual([1, 1]);
});

it("a login state that can't be learnt keeps nobody out", async () => {
  isLoggedIn = "?";
  const provider = open({ needsLogin: true });
  await settled();
  expect(provider.requests).toHaveLength(1);
});

it("nothing of a user stays after the logout, and the page loads for the next one once it is seen", async () => {
  const provider = open();
  provider.requests[0]?.resolve("his");
  await settled();
  provider.page.tell("onPageHide");
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  expect([provider.state, provider.data, provider.requests.length]).toEqual(["onLoading", null, 1]);
  provider.page.tell("onPageShow");
  provider.requests[1]?.resolve("hers");
  await settled();
  expect(provider.data).toBe("hers");
});

it("figures of the day are loaded anew at midnight, or when the user is back later, behind what is shown", async () => {
  vi.useFakeTimers({ toFake: ["Date", "setTimeout"], now: new Date("2027-01-04T23:59:00") });
  const provider = open({ isOfTheDay: true });
  const answer = async (data: string) => {
    provider.requests.at(-1)?.resolve(data);
    await vi.advanceTimersByTimeAsync(1);
  };
  await answer("monday");
  provider.page.tell("onPageHide");
  provider.page.tell("onPageShow");
  expect(provider.requests).toHaveLength(1);
  vi.advanceTimersByTime(65_000);
  expect([provider.requests.length, provider.state]).toEqual([2, "onNormal"]);
  await answer("tuesday");
  provider.page.tell("onPageHide");
  vi.advanceTimersByTime(24 * 60 * 60 * 1000);
  expect(provider.requests).toHaveLength(2);
  provider.page.tell("onPageShow");
  expect(provider.requests).toHaveLength(3);
  vi.useRealTimers();
});

it.each([
  ["opened right after midnight", "2027-01-05T00:00:02", 0],
  ["asked for before midnight and there after it", "2027-01-04T23:59:58", 8000],
])("figures of the day that were %s may be yesterday's, and are loaded once more", async (_, now, answerTime) => {
  vi.useFakeTimers({ toFake: ["Date", "setTimeout"], now: new Date(now) });
  const provider = open({ isOfTheDay: true });
  await vi.advanceTimersByTimeAsync(answerTime);
  provider.requests[0]?.resolve("monday");
  await vi.advanceTimersByTimeAsync(3001);
  provider.requests[1]?.resolve("tuesday");
  await vi.advanceTimersByTimeAsync(60_000);
  expect([provider.data, provider.requests.length]).toEqual(["tuesday", 2]);
  vi.useRealTimers();
});

it("on an iPhone, where no page is told to be shown, the app's return counts", async () => {
  const agent = vi.spyOn(navigator, "userAgent", "get").mockReturnValue("iPhone");
  const provider = open({ isOfTheVisit: true });
  provider.requests[0]?.resolve("old");
  await settled();
  provider.page.tell("onForeground");
  expect(provider.requests).toHaveLength(2);
  agent.mockRestore();
});

it("what the server has changed since is loaded before the user pays for it", async () => {
  const provider = open();
  provider.requests[0]?.resolve("to pay");
  await settled();
  expect(provider.isCurrent).toBe(true);
  noteChange();
  const isCurrent = provider.makeCurrent();
  await settled();
  provider.requests[1]?.resolve("paid");
  expect([await isCurrent, provider.data]).toEqual([true, "paid"]);
});

it("a page that a change has closed asks nothing more", async () => {
  const provider = open();
  await provider.changeAndReload(async () => provider.page.end());
  expect(provider.requests).toHaveLength(1);
});

it("a change whose answer is lost is looked up, and what can't be looked up is no longer offered", async () => {
  const provider = open();
  provider.requests[0]?.resolve("to pay");
  await settled();
  const changed = provider.changeAndReload(() => Promise.reject(RequestError.lost()));
  await settled();
  provider.requests[1]?.reject(new TypeError());
  expect(await changed).toBe("lost");
  expect([provider.state, provider.data]).toEqual(["onServiceError", null]);
});

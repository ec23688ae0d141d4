/*
 * Drives the refresh hook through page events on a fake clock, with the host's answer as the
 * configured interval. Each row hides the page for exactly its interval, then for a second more.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { PageContext, PageContextProvider } from "#platform/page_context";
import { useAutoRefresh } from "./auto_refresh";

// The fake clock also moves `Date.now()`, which the hook compares.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ["nothing", null, 30],
  ["its own interval", { Android_page: 120, iOS_page: 60 }, 120],
  ["nonsense", { Android_page: "soon" }, 30],
])(
  "with %s configured, a page is refreshed when it was hidden for longer than its interval",
  async (_, data, interval) => {
    fakeHost(() => ({ code: 0, msg: "", data }));
    const page = new PageContext("1", "test", null);
    const refresh = vi.fn();
    const View = () => {
      useAutoRefresh(refresh);
      return null;
    };
    render(
      <PageContextProvider value={page}>
        <View />
      </PageContextProvider>,
      document.createElement("div"),
    );
    // The configured interval arrives through a promise; hiding the page before it settles would
    // measure against the usual 30 seconds.
    await vi.advanceTimersByTimeAsync(100);
    const hideFor = (seconds: number) => {
      page.tell("onPageHide");
      vi.advanceTimersByTime(seconds * 1000);
      page.tell("onPageShow");
    };
    hideFor(interval);
    expect(refresh).not.toHaveBeenCalled();
    hideFor(interval + 1);
    expect(refresh).toHaveBeenCalledOnce();

    // Time in view doesn't count: going to the background notes a new moment, so an immediate
    // return finds nothing stale.
    vi.advanceTimersByTime(2 * interval * 1000);
    page.tell("onBackground"); // to look at a message
    page.tell("onForeground");
    expect(refresh).toHaveBeenCalledOnce();
  },
);

/*
 * Plays the host: pages are opened, hidden, shown and closed by calls on the `page_container`
 * channel, and the outcome is read from the answers, the body's text and the shared `events` list.
 * A page's name picks its view: one that notes what it is told, one that throws while drawing, or
 * one that throws on back and on cleanup. Open pages outlive a test, so `beforeEach` closes them
 * and empties the list only after their last effects.
 */
import { options } from "preact";
import { useEffect, useLayoutEffect } from "preact/hooks";
import { beforeEach, expect, test, vi } from "vitest";
import { ErrorBoundary } from "./error_boundary";
import { setErrorReporter } from "./errors";
import { fakeHost } from "./fake_host";
import { topPage } from "./open_pages";
import { startPageContainers } from "./page_containers";
import { useBackHandler, usePageContext, usePageObserver } from "./page_context";

let host: ReturnType<typeof fakeHost>;
const events: string[] = [];
const call = async (method: string, uniqueId?: string, name?: string) =>
  (await host.call("page_container", method, { uniqueId, name })).result;
// Effects run some time after the drawing. By these timers it is always before the test goes on.
options.requestAnimationFrame = (runEffects) => void setTimeout(runEffects);
const effects = () => new Promise((resolve) => setTimeout(resolve, 10));
const open = async (uniqueId: string, name = "plain") => {
  const result = await call("open", uniqueId, name);
  await effects();
  return result;
};

function Plain() {
  const { uniqueId } = usePageContext();
  const note = (event: string) => () => void events.push(`${uniqueId} ${event}`);
  usePageObserver({ onPageShow: note("shown"), onPageHide: note("hidden"), onForeground: note("foreground") });
  // The effect returns what `note` returns, so "gone" is noted as its cleanup, when the page is
  // unmounted.
  useEffect(() => note("gone"), []);
  return <p>{uniqueId}</p>;
}

function Broken(): never {
  throw new Error("can't be drawn");
}

function Stubborn() {
  useBackHandler(() => {
    throw new Error("can't go back");
  });
  // A layout effect runs with the drawing, so its failing cleanup is in place without waiting for
  // a timer.
  useLayoutEffect(
    () => () => {
      throw new Error("can't clean up");
    },
    [],
  );
  return <p>stubborn</p>;
}

const views: Record<string, () => preact.ComponentChildren> = { plain: Plain, broken: Broken, stubborn: Stubborn };

beforeEach(async () => {
  vi.stubGlobal("matchMedia", () => ({ matches: true })); // the user wants no motion
  host = fakeHost(() => true);
  setErrorReporter(() => {});
  startPageContainers(({ name }) => {
    const View = views[name];
    const view = View && (
      <ErrorBoundary onError={() => {}} fallback={() => <p>sorry</p>}>
        <View />
      </ErrorBoundary>
    );
    return view ? { view, ready: Promise.resolve() } : null;
  });
  while (topPage()) await call("close", topPage()?.uniqueId);
  await effects();
  events.length = 0;
});

test("pages are told what happens to them, and the latest shown one is on top", async () => {
  expect(await open("a")).toBe(true);
  expect(await open("b")).toBe(true);
  expect(await open("c", "unknown")).toBe(false);
  expect(document.body.textContent).toBe("ab");
  await call("hide", "a");
  await call("hide", "a");
  await call("hide", "b");
  expect(topPage()?.uniqueId).toBe("b"); // under a native page
  await call("show", "a");
  expect(topPage()?.uniqueId).toBe("a");
  await call("foreground");
  await call("close", "a");
  await effects();
  // The second hide of a is dropped. Showing a moved it to the end of the map, so b hears of the
  // foreground first; closing a page in view hides it before it is gone.
  expect(events).toEqual(["a hidden", "b hidden", "a shown", "b foreground", "a foreground", "a hidden", "a gone"]);
  expect(document.body.textContent).toBe("b");
});

test("an id that is opened again gets a new page", async () => {
  await open("a");
  await open("a", "broken");
  // The second open closes the first page under that id; the broken one never gets to observe
  // anything.
  expect(events).toEqual(["a hidden", "a gone"]);
  expect(document.body.textContent).toBe("sorry");
});

test("a page that fails leaves its neighbours alone, and can be left", async () => {
  await open("a");
  await open("b", "broken");
  await open("c", "stubborn");
  expect(document.body.textContent).toBe("asorrystubborn");
  await call("back", "c");
  // The failing handler counts as not having taken back, so the page asks the host to pop it.
  expect(host.argumentsOf("pop")).toEqual([{ uniqueId: "c", arguments: { animated: true } }]);
  expect(await call("close", "c")).toBe(true);
  expect(document.body.textContent).toBe("asorry");
});

test.each([
  ["Android", ["a shown"]],
  ["iPhone", []],
])("on %s the app's return shows the page again, once", async (userAgent, shown) => {
  vi.stubGlobal("navigator", { userAgent });
  await open("a");
  for (const method of ["background", "foreground"]) await call(method);
  expect(events.filter((event) => event === "a shown")).toEqual(shown);
  // Hidden while the app is away, the page no longer counts as left with the app: `foreground`
  // shows nothing, and only `show` adds an event.
  for (const method of ["background", "hide", "foreground", "show"]) await call(method, "a");
  expect(events.filter((event) => event === "a shown")).toEqual([...shown, "a shown"]);
  vi.unstubAllGlobals();
});

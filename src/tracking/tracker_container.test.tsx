/*
 * Drives tracked elements by hand and reads the outcome from the "tracker" calls that reach the
 * fake host. Time, scrolling and page events are all under the tests' control: fake timers set the
 * clock, a stubbed IntersectionObserver reports any visible fraction, and the page context is told
 * of its own events. A view has to be drawn and its effects run before scrollTo can reach it.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { PageContext, PageContextProvider } from "#platform/page_context";
import { TrackedButton, TrackerContainer } from "./tracker_container";

let page: PageContext;
let host: ReturnType<typeof fakeHost>;
let scrollTo: (visibleFraction: number) => void;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal(
    "IntersectionObserver",
    class {
      /**
       * Creating an observer redirects scrollTo to it, so a test reaches only the observer made
       * last and the element it was given last.
       */
      constructor(tell: (entries: object[]) => void) {
        scrollTo = (intersectionRatio) => tell([{ target, isIntersecting: intersectionRatio > 0, intersectionRatio }]);
      }
      observe(element: Element) {
        target = element;
      }
      unobserve() {}
    },
  );
  page = new PageContext("1", "test", null);
  host = fakeHost();
});
afterEach(() => {
  vi.runOnlyPendingTimers(); // effects that are left waiting would keep those of the next test waiting, too
  vi.useRealTimers();
});

/**
 * Assigned by observe() and not reset between tests, so that the last test can tell whether a new
 * element was watched.
 */
let target: Element;

async function show(props: Parameters<typeof TrackerContainer>[0]) {
  render(
    <PageContextProvider value={page}>
      <TrackerContainer {...props} />
    </PageContextProvider>,
    document.createElement("div"),
  );
  // Effects run some time after drawing; without this wait nothing would be observed yet.
  await vi.advanceTimersByTimeAsync(100);
}
const types = () => host.argumentsOf("tracker").map((event) => (event as { type: number }).type);

test("an event is sent each time its view comes into sight, at most once a second", async () => {
  await show({ event: { positionId: "100010011002" } });
  // The counts are running totals. 0.05 lies below the threshold of 0.1 and 0.15 above it. Going
  // from 0 to 0.5 is a new sighting, but falls within the same second and is dropped, not
  // postponed: only the next page event reports it. While the page is hidden, onForeground adds
  // nothing, and an element out of sight isn't reported by onPageShow.
  const steps: [action: () => void, exposures: number][] = [
    [() => scrollTo(0.05), 0],
    [() => scrollTo(0.15), 1],
    [() => scrollTo(1), 1],
    [() => scrollTo(0), 1],
    [() => scrollTo(0.5), 1],
    [() => vi.advanceTimersByTime(1000), 1],
    [() => page.tell("onForeground"), 2],
    [() => page.tell("onPageHide"), 2],
    [() => vi.advanceTimersByTime(1000), 2],
    [() => page.tell("onForeground"), 2],
    [() => page.tell("onPageShow"), 3],
    [() => scrollTo(0), 3],
    [() => vi.advanceTimersByTime(1000), 3],
    [() => page.tell("onPageShow"), 3],
  ];
  for (const [action, exposures] of steps) {
    action();
    expect(types(), String(action)).toEqual(Array(exposures).fill(1));
  }
});

// Where all is reported the order is 1 for the sighting, 2 for the tap, and 1 again when the page
// is shown a second later. canExpose governs exposures only, since a click still needs a position;
// null leaves the decision to the position rule.
test.each([
  ["a position", "100010011002", undefined, [1, 2, 1]],
  ["no position", "", undefined, []],
  ["no position, but leave", "", () => true, [1, 1]],
  ["a position, but no leave", "100010011002", () => false, [2]],
  ["a position and no opinion", "100010011002", () => null, [1, 2, 1]],
])("an event with %s", async (_, positionId, canExpose, expected) => {
  const onTap = vi.fn();
  await show({ event: { positionId }, canExpose, onTap });
  scrollTo(1);
  (target as HTMLElement).click();
  vi.advanceTimersByTime(1000);
  page.tell("onPageShow");
  expect(types()).toEqual(expected);
  // The tap reaches its handler even where no click is reported.
  expect(onTap).toHaveBeenCalledOnce();
});

test("what lay behind another thing is reported once it comes to the front", async () => {
  let isInFront = false;
  const root = document.createElement("div");
  const draw = () =>
    render(
      <PageContextProvider value={page}>
        <TrackerContainer event={{ positionId: "1" }} canExpose={() => isInFront} />
      </PageContextProvider>,
      root,
    );
  draw();
  await vi.advanceTimersByTimeAsync(100);
  scrollTo(1);
  expect(types()).toEqual([]);
  // The refused attempt has used up the current second, and only 100 ms pass here. The exposure
  // still goes out because the change of canExpose to true resets that limit.
  isInFront = true;
  draw();
  await vi.advanceTimersByTimeAsync(100);
  expect(types()).toEqual([1]);
});

// The click bubbles from the button outwards. The wrapper in between has no onTap and so takes
// nothing, the card finds the tap already taken, and the section, a plain listener, hears of it
// all the same.
test("a tracked button on a tracked card takes the tap alone, and whoever only listens still hears of it", () => {
  const taps: string[] = [];
  const root = document.createElement("div");
  const tap = (name: string) => () => void taps.push(name);
  render(
    <PageContextProvider value={page}>
      <section onClick={tap("sheet")}>
        <TrackerContainer onTap={tap("card")}>
          <TrackerContainer event={{ positionId: "1" }}>
            <TrackerContainer onTap={tap("button")} class="button" />
          </TrackerContainer>
        </TrackerContainer>
      </section>
    </PageContextProvider>,
    root,
  );
  root.querySelector<HTMLElement>(".button")?.click();
  expect(taps).toEqual(["button", "sheet"]);
});

test("a button without an event isn't watched", async () => {
  const lastTarget = target;
  const follow = vi.spyOn(page, "observe");
  render(
    <PageContextProvider value={page}>
      <TrackedButton onTap={() => {}} />
    </PageContextProvider>,
    document.createElement("div"),
  );
  await vi.advanceTimersByTimeAsync(100);
  expect(target).toBe(lastTarget);
  expect(follow).not.toHaveBeenCalled();
});

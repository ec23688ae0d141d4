import { gzipSync } from "node:zlib";
import type { CDPSession, Page } from "@playwright/test";
import { test as browserTest, type HostDriver } from "../tests/stand_in_host";
import { drag } from "../tests/touch";

/** The module does all that it does on a phone, also what browser tests spare the processor. */
export const test = browserTest.extend({ sparesProcessor: false, phone: { log: "no" } });

/** Prints one line, such as `mine/aboutUs, open to content: 31 ms (target 50 ms)`. */
export function figure(title: string, value: number, unit: string, target?: number): void {
  const shown = (number: number) => `${Number(number.toFixed(number < 10 ? 1 : 0))} ${unit}`;
  process.stdout.write(`${title}: ${shown(value)}${target === undefined ? "" : ` (target ${shown(target)})`}\n`);
}

export function median(values: number[]): number {
  const sorted = [...values].sort((one, other) => one - other);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

export interface Opening {
  name: string;
  arguments?: unknown;
  /** A text by which the page's first content is known. */
  content: string;
}

/** Opens a page; gives the milliseconds until its content was painted, and the scripts that were loaded by then. */
export function open(host: HostDriver, opening: Opening): Promise<{ milliseconds: number; scripts: string[] }> {
  return host.page.evaluate(async ({ name, arguments: pageArguments = null, content }) => {
    await window.standInHost.open(""); // answered, with a refusal, as soon as the module is ready
    const module = document.querySelector<HTMLIFrameElement>("#module")?.contentWindow as Window & typeof globalThis;
    const { document: pages, performance: moduleTimes } = module;
    const start = performance.now();
    const scripts = await new Promise<string[]>((resolve) => {
      const observer = new module.MutationObserver(() => {
        if (!pages.body.lastElementChild?.textContent.includes(content)) return;
        observer.disconnect();
        const addresses = moduleTimes.getEntriesByType("resource").map((entry) => entry.name);
        resolve([...new Set(addresses)].filter((address) => address.endsWith(".js")));
      });
      observer.observe(pages.body, { childList: true, subtree: true, characterData: true });
      void window.standInHost.open(name, pageArguments);
    });
    await new Promise((resolve) => module.requestAnimationFrame(() => setTimeout(resolve)));
    return { milliseconds: performance.now() - start, scripts };
  }, opening);
}

/** Kilobytes of files as they travel. */
export async function compressedSize(host: HostDriver, addresses: string[]): Promise<number> {
  const files = await Promise.all(addresses.map(async (address) => (await host.page.request.get(address)).body()));
  return files.reduce((sum, file) => sum + gzipSync(file).length, 0) / 1024;
}

/** Opens and closes a page again and again; gives the milliseconds of each opening. */
export async function openAgain(host: HostDriver, opening: Opening, times: number): Promise<number[]> {
  const openings: number[] = [];
  for (let count = 0; count < times; count++) {
    openings.push((await open(host, opening)).milliseconds);
    await host.page.evaluate(() => window.standInHost.pages.closeAll());
  }
  return openings;
}

/** Loads the module anew each time and opens the page at once, before the module has fetched anything ahead. */
export async function openFirst(host: HostDriver, opening: Opening, times: number) {
  const openings: Awaited<ReturnType<typeof open>>[] = [];
  for (let count = 0; count < times; count++) {
    await host.page.reload();
    openings.push(await open(host, opening));
  }
  return {
    milliseconds: median(openings.map(({ milliseconds }) => milliseconds)),
    scripts: openings[0]?.scripts ?? [],
  };
}

const sessions = new WeakMap<Page, Promise<CDPSession>>();

function devTools({ page }: HostDriver): Promise<CDPSession> {
  const session = sessions.get(page) ?? page.context().newCDPSession(page);
  sessions.set(page, session);
  return session;
}

/** Gives the page a fraction of the processor: 4 is like a cheap phone. */
export async function slowDown(host: HostDriver, times: number): Promise<void> {
  await (await devTools(host)).send("Emulation.setCPUThrottlingRate", { rate: times });
}

/** Lets each answer arrive so many milliseconds later, as on a mobile network. */
export async function delayNetwork(host: HostDriver, latency: number): Promise<void> {
  const conditions = { offline: false, latency, downloadThroughput: -1, uploadThroughput: -1 };
  await (await devTools(host)).send("Network.emulateNetworkConditions", conditions);
}

/** Waits until nothing has been loaded for a while: the module fetches the code of all its pages ahead. */
async function untilCodeIsThere({ page }: HostDriver): Promise<void> {
  let last = Date.now();
  const note = () => {
    last = Date.now();
  };
  page.on("request", note);
  while (Date.now() - last < 2000) await page.waitForTimeout(100);
  page.off("request", note);
}

/** Megabytes that scripts hold after a clean-up, with the code of all pages and without the stand-in host's log. */
export async function heapInUse(host: HostDriver): Promise<number> {
  await untilCodeIsThere(host);
  await host.page.evaluate(() => window.standInHost.log.clear());
  await host.page.waitForTimeout(200);
  const session = await devTools(host);
  for (let count = 0; count < 3; count++) await session.send("HeapProfiler.collectGarbage");
  const { usedSize } = await session.send("Runtime.getHeapUsage");
  return usedSize / 1e6;
}

/** A way of the finger, in pixels to the left or up. */
interface Way {
  x?: number;
  y?: number;
}

const longestStroke = 300;

/** Draws the module as a layer of its own, as on a phone: the page of the stand-in host isn't painted with it. */
const phoneAlone = `
  #phone { overflow: visible; border-radius: 0; box-shadow: none }
  #module { will-change: transform }
  nav, aside { visibility: hidden }
`;

/**
 * Moves a finger over the phone, in as many strokes as it takes. The page is prepared without Playwright's locators:
 * they leave touch listeners behind, for which the browser would wait before it scrolls.
 */
async function moveFinger(host: HostDriver, { x = 0, y = 0 }: Way): Promise<void> {
  await host.page.evaluate((css) => {
    const style = document.createElement("style");
    style.textContent = css;
    document.head.append(style);
  }, phoneAlone);
  const strokes = Math.ceil(Math.max(Math.abs(x), Math.abs(y)) / longestStroke);
  const [startX, startY] = [x > 0 ? 340 : 30, y > 0 ? 600 : 400];
  for (let stroke = 0; stroke < strokes; stroke++) {
    await drag(host, [
      [startX, startY],
      [startX - x / strokes, startY - y / strokes],
    ]);
    await host.page.waitForTimeout(600); // the content comes to rest
  }
}

/** What the browser tells of a frame that it was to draw. */
interface FrameReport {
  state: string;
  scroll_state: string;
  has_compositor_animation: boolean;
  has_missing_content: boolean;
}

/**
 * The share of frames, in % of those in which something moved, that didn't reach the screen or had blank places.
 * The browser moves what is scrolled by itself: scripts that run meanwhile hold up nothing that the user sees.
 */
export async function droppedFrames(host: HostDriver, way: Way): Promise<number> {
  const browser = host.page.context().browser();
  await browser?.startTracing(host.page, { categories: ["disabled-by-default-devtools.timeline.frame"] });
  await moveFinger(host, way);
  const trace = JSON.parse(String(await browser?.stopTracing()));
  const frames = new Map<number, FrameReport[]>();
  for (const { name, ph, ts, args } of trace.traceEvents) {
    if (name !== "PipelineReporter" || ph !== "b") continue;
    frames.set(ts, [...(frames.get(ts) ?? []), args.frame_reporter]);
  }
  const moving = [...frames.values()].filter((reports) =>
    reports.some((report) => report.scroll_state !== "SCROLL_NONE" || report.has_compositor_animation),
  );
  const dropped = moving.filter((reports) => {
    const isShown = reports.some(({ state }) => state !== "STATE_DROPPED");
    return !isShown || reports.some((report) => report.has_missing_content);
  });
  return (dropped.length / moving.length) * 100;
}

import { test as base, expect, type FrameLocator, type Locator, type Page } from "@playwright/test";
import type { Network, Platform } from "../host/settings";

export { expect } from "@playwright/test";

export interface Phone {
  platform?: Platform;
  width?: 320 | 360 | 375 | 414;
  login?: "no";
  loginDelay?: "50" | "500" | "Infinity";
  network?: Network;
  /** Adds the pages of host/gallery to the module. */
  gallery?: "yes";
  log?: "no";
}

/** Browser tests get the stand-in host with its phone; `test.use({ phone: { platform: "ios" } })` sets it up. */
export const test = base.extend<{ phone: Phone; sparesProcessor: boolean; host: HostDriver }>({
  phone: [{}, { option: true }],
  sparesProcessor: [true, { option: true }],
  host: async ({ page, phone, sparesProcessor }, use) => {
    const host = new HostDriver(page);
    await page.addInitScript(recordToasts);
    await page.addInitScript(takeTimeForTaps);
    if (sparesProcessor) await page.addInitScript(spareProcessor);
    await page.goto(`/host/?${new URLSearchParams(phone as Record<string, string>)}`);
    await use(host);
    expect(host.refused, "what the content policy refuses that hosts copy from their document").toEqual([]);
  },
});

/**
 * The module takes taps that follow fast for double taps. A test's pace depends on how busy the machine is, so that
 * its taps get a time of their own: those that it means as one, by their click count, come as fast as a finger's, all
 * others are well apart.
 */
function takeTimeForTaps(): void {
  const clock = Object.getOwnPropertyDescriptor(Event.prototype, "timeStamp");
  const times = new WeakMap<Event, number>();
  let last = 0;
  let lead = 0;
  Object.defineProperty(Event.prototype, "timeStamp", {
    get(this: Event) {
      const time = clock?.get?.call(this);
      if (!(this instanceof MouseEvent) || this.type !== "click") return time;
      const known = times.get(this);
      if (known !== undefined) return known;
      if (this.detail < 2) lead += 1000;
      last = this.detail < 2 ? time + lead : last + 80;
      times.set(this, last);
      return last;
    },
  });
}

/**
 * Most of a test's processor time would go into what no test looks at: endless motions, which are drawn without a
 * graphics card here, and the code of all pages, fetched ahead in idle time. The former rest, the latter comes late.
 */
export function spareProcessor(): void {
  if (parent === window) return;
  const animate = Element.prototype.animate;
  Element.prototype.animate = function (frames, options) {
    const motion = animate.call(this, frames, options);
    if (typeof options === "object" && options.iterations === Number.POSITIVE_INFINITY) {
      motion.pause();
      motion.play = () => {};
    }
    return motion;
  };
  const rest = new CSSStyleSheet(); // the module's content policy refuses an element for it
  rest.replaceSync("*, ::before, ::after { animation-iteration-count: 1 !important }");
  document.adoptedStyleSheets = [rest];
  const idleTime = 1000;
  window.requestIdleCallback = (work) =>
    window.setTimeout(() => work({ didTimeout: true, timeRemaining: () => 0 }), idleTime);
}

/** Toasts are gone after a moment, which a busy machine may miss: each is kept until a test asks for it. */
export function recordToasts(): void {
  const shown: string[] = [];
  Object.assign(window, { shownToasts: shown });
  new MutationObserver((records) => {
    for (const { target, addedNodes } of records) {
      if (!(target instanceof HTMLElement) || !("toasts" in target.dataset)) continue;
      for (const toast of addedNodes) shown.push(toast.textContent ?? "");
    }
  }).observe(document, { childList: true, subtree: true });
}

type Form = Record<string, string>;

/** Milliseconds that the module may need to take an answer in, or to send the host a message, at least. */
const underWay = 50;

/** Drives the stand-in host from a test. */
export class HostDriver {
  /** The module's document. */
  readonly module: FrameLocator;
  /** What the module was refused by its content policy. */
  readonly refused: string[] = [];
  #requests: { path: string; form: Form }[] = [];
  #answers = new Map<string, (params: never) => unknown>();

  constructor(readonly page: Page) {
    this.module = page.frameLocator("#module");
    page.on("console", (message) => {
      if (message.text().includes("Content Security Policy")) this.refused.push(message.text());
    });
    page.on("request", (request) => {
      const [, path] = /\/api\/\w+(\/[^?]*)/.exec(request.url()) ?? [];
      if (path) this.#requests.push({ path, form: Object.fromEntries(new URLSearchParams(request.postData() ?? "")) });
    });
  }

  /** The page on top, the last opened one. */
  get topPage(): Locator {
    return this.module.locator(".page-container").last();
  }

  async open(name: string, pageArguments: unknown = null): Promise<Locator> {
    const id = await this.page.evaluate((call) => window.standInHost.open(...call), [name, pageArguments] as const);
    if (id === null) throw new Error(`the module has no page "${name}"`);
    return this.topPage;
  }

  /** The system's back action. */
  async back(): Promise<void> {
    await this.page.evaluate(() => window.standInHost.pages.back());
  }

  async hide(): Promise<void> {
    await this.page.evaluate(() => window.standInHost.pages.setTopShown(false));
  }

  async show(): Promise<void> {
    await this.page.evaluate(() => window.standInHost.pages.setTopShown(true));
  }

  async setForeground(isInForeground: boolean): Promise<void> {
    await this.page.evaluate((is) => window.standInHost.setForeground(is), isInForeground);
  }

  async setLoggedIn(isLoggedIn: boolean): Promise<void> {
    await this.page.evaluate((is) => window.standInHost.setLoggedIn(is), isLoggedIn);
  }

  async setNetwork(network: Network): Promise<void> {
    await this.page.evaluate((mode) => window.standInHost.setNetwork(mode), network);
  }

  /** Posts an event of the host to the module. */
  async post(event: string, params: object = {}): Promise<void> {
    await this.page.evaluate((call) => window.standInHost.post(...call), [event, params as Form] as const);
  }

  /** Waits until the module has shown this toast. Toasts up to it are forgotten, so that it can be waited for again. */
  async toast(text: string): Promise<void> {
    const takeToast = (wanted: string) => {
      const { shownToasts } = window.frames[0] as unknown as { shownToasts: string[] };
      const index = shownToasts.indexOf(wanted);
      if (index >= 0) shownToasts.splice(0, index + 1);
      return index >= 0;
    };
    await expect.poll(() => this.page.evaluate(takeToast, text), `the toast "${text}"`).toBe(true);
  }

  /** Toasts that were shown, and not yet waited for. */
  newToasts(): Promise<string[]> {
    return this.page.evaluate(() => (window.frames[0] as unknown as { shownToasts: string[] }).shownToasts);
  }

  /**
   * Lets time pass on the module's own clock: whatever it was to do by then is done, however busy the machine is. A
   * wait of the test could end before the module has even heard of the last tap.
   */
  async pass(milliseconds: number): Promise<void> {
    await this.page.evaluate(async (time) => {
      await new Promise((resolve) => setTimeout(resolve, time));
      await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 2000 }));
    }, milliseconds);
  }

  /** Parameters of the module's calls of a host method, such as "storage.setValue", "login" or "push", oldest first. */
  async calls(method: string): Promise<unknown[]> {
    await this.pass(underWay);
    return this.page.evaluate(
      (name) => window.standInHost.log.entries.filter((entry) => entry.name === name).map((entry) => entry.sent),
      method,
    );
  }

  /** The pages and screens that the module has opened, oldest first: jump key and parameters. */
  async opened(): Promise<Record<string, unknown>[]> {
    const pushes = (await this.calls("push")) as { arguments: { jumpKey: string; param: string } }[];
    return pushes.map(({ arguments: { jumpKey, param } }) => {
      const params = JSON.parse(param || "null");
      const isList = Array.isArray(params);
      return { jumpKey, ...(isList ? Object.fromEntries(params.map(({ key, value }) => [key, value])) : params) };
    });
  }

  /** Tracking events that the module has sent, oldest first. */
  async tracked(): Promise<Record<string, unknown>[]> {
    await this.pass(underWay);
    return this.page.evaluate(() =>
      window.standInHost.log.entries
        .filter((entry) => entry.kind === "tracking")
        .map((entry) => entry.sent as Record<string, unknown>),
    );
  }

  /** Gives the data of a host method's answers from now on; a code other than 0 makes them refusals. */
  async answer(method: string, data: unknown, code = 0): Promise<void> {
    if (this.#answers.size === 0) {
      await this.page.exposeFunction("answerFromTest", (name: string, params: never) =>
        this.#answers.get(name)?.(params),
      );
    }
    this.#answers.set(method, typeof data === "function" ? (data as () => unknown) : () => data);
    await this.page.evaluate(
      ([name, answerCode]) =>
        window.standInHost.overruled.set(name, async (params) => ({
          code: answerCode,
          msg: "",
          data: await (window as unknown as Record<string, (...call: unknown[]) => unknown>).answerFromTest?.(
            name,
            params,
          ),
        })),
      [method, code] as const,
    );
  }

  /** Presses a button of a card over the phone: a login, a permission, a choice of pictures, a native page. */
  async choose(button: string): Promise<void> {
    const choice = this.page.locator("#cards").getByRole("button", { name: button, exact: true });
    const card = await choice.elementHandle();
    await choice.click();
    await card?.waitForElementState("hidden"); // from here on the module's page is on top again
  }

  /** Forms of the requests that went to a path of the API, oldest first. */
  requests(path: string): Form[] {
    return this.#requests.filter((request) => request.path === path).map(({ form }) => form);
  }

  /** Settles once the module has taken in the next answer for a path of the API. */
  async answered(path: string): Promise<void> {
    const response = await this.page.waitForResponse(`**/api/*${path}`);
    await response.finished();
    await this.pass(underWay);
  }

  /** Lets requests wait until the function is called that this gives: those with `text` in their form. */
  async hold(url: string, text = ""): Promise<() => void> {
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    await this.page.route(url, async (route) => {
      const form = new URLSearchParams(route.request().postData() ?? "");
      if ([...form.values()].join().includes(text)) await released;
      await route.fallback();
    });
    return release;
  }

  /** Overrules the API's answers for a path; the envelope's other members can be given too. */
  async respond(path: string, data: unknown, envelope: object = {}): Promise<void> {
    await this.page.route(`**/api/*${path}`, (route) =>
      route.fulfill({ json: { code: 4000, success: true, msg: "", data, ...envelope } }),
    );
  }
}

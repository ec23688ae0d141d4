import type { Page, Route } from "@playwright/test";
import { HostDriver, recordToasts, spareProcessor } from "../../tests/stand_in_host";

export interface Control {
  label: string;
  /** What looks alike, such as all job cards, has the same. */
  kind: string;
  /** What a field holds; null for all others. */
  value: string | null;
  /** Whether a tap on it is to do nothing, such as on the tab that is open. */
  isChosen: boolean;
  x: number;
  y: number;
}

/** What the server was asked for by module or host, and what came of it. */
export interface Effect {
  path: string;
  form: Record<string, string>;
  isDone: boolean;
}

/**
 * What becomes of the module's requests: answered late, lost on their way, carried out with the answer lost, or each of
 * them something else.
 */
type Network = "fine" | "late" | "lost" | "unheard" | "moody";
/** What becomes of the host's answers. */
type Bridge = "fine" | "late" | "twice";

const moods = ["fine", "late", "lost", "fine", "late", "unheard", "fine", "late"] as const;

const lateness = 2500;

/** A number from 0 to 1 that is always the same for a text. */
export function lotOf(text: string): number {
  let hash = 2166136261;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/** Lets the host's answers to the module come late, or twice. */
function disturbBridge(): void {
  if (parent !== window) return;
  const post = MessagePort.prototype.postMessage;
  MessagePort.prototype.postMessage = function (this: MessagePort, message: string) {
    const { bridge } = window as { bridge?: string };
    const isAnswer = typeof message === "string" && !message.includes('"channel"');
    if (isAnswer && bridge === "late") setTimeout(() => post.call(this, message), 1200);
    else post.call(this, message);
    if (isAnswer && bridge === "twice") post.call(this, message);
  } as typeof post;
}

/** What a finger could tap now. A card of the host covers the module. */
function findControls(): Control[] {
  const frame = document.querySelector("#module") as HTMLIFrameElement;
  const look = (root: Document | null, selector: string, left = 0, top = 0) =>
    [...(root?.querySelectorAll<HTMLElement>(selector) ?? [])].flatMap((element) => {
      const box = element.getBoundingClientRect();
      const [x, y] = [box.left + box.width / 2, box.top + box.height / 2];
      if (root?.elementFromPoint(x, y)?.closest(selector) !== element) return [];
      if (element.matches(":disabled, [aria-disabled=true]")) return [];
      const picture = element.querySelector("img")?.src.replace(/^.*\/|\.\w+$/g, "");
      const words = [element.ariaLabel, (element as HTMLInputElement).placeholder, element.textContent, picture];
      const label = words.find((text) => text?.trim()) ?? element.className;
      const isField = element.matches("input:not([type=checkbox], [type=radio]), textarea");
      return {
        label: label.trim().replace(/\s+/g, " ").slice(0, 24),
        kind: element.className,
        value: isField ? (element as HTMLInputElement).value : null,
        isChosen: element.matches("[aria-selected=true], [aria-pressed=true], [role=radio][aria-checked=true]"),
        x: x + left,
        y: y + top,
      };
    });
  const cards = look(document, "#cards .card:last-child button");
  if (cards.length > 0) return cards;
  const { left, top } = frame.getBoundingClientRect();
  const tappable = "button, [role=button], [data-tap], a, label, input, textarea";
  const own = look(frame.contentDocument, tappable, left, top);
  return [
    ...own.filter(({ x, y }) => document.elementFromPoint(x, y) === frame),
    ...look(document, "#apply-bar button"),
  ];
}

/** Whether the page on top shows that something is under way. */
function isLoading(): boolean {
  const signs = ":is([role=progressbar], img[src*=HUD_loading], fieldset:disabled > *)";
  const module = document.querySelector<HTMLIFrameElement>("#module")?.contentDocument;
  const found = module?.querySelectorAll(`.page-container:last-of-type > :not([data-leaving]) ${signs}`) ?? [];
  return [...found].some((sign) => sign.getClientRects().length > 0);
}

/** Prepares `noticed()`, which tells whether something has changed on the screen that doesn't move by itself. */
async function watchScreen(): Promise<void> {
  const module = document.querySelector<HTMLIFrameElement>("#module")?.contentDocument as Document;
  const moving = new Set<Node>();
  let isWatching = false;
  let hasChanged = false;
  const observer = new MutationObserver((changes) => {
    for (const { target, attributeName } of changes) {
      if (!isWatching) moving.add(target);
      else if (attributeName !== "data-pressed" && !moving.has(target)) hasChanged = true;
    }
  });
  for (const root of [module, document.querySelector("#cards") as Node]) {
    observer.observe(root, { subtree: true, childList: true, attributes: true });
  }
  const noteScrolling = ({ target }: Event) => {
    if (!isWatching) moving.add(target as Node);
    else if (!moving.has(target as Node)) hasChanged = true;
  };
  module.addEventListener("scroll", noteScrolling, { capture: true, passive: true });
  await new Promise((resolve) => setTimeout(resolve, 600));
  isWatching = true;
  setTimeout(() => observer.disconnect(), 2000); // what changes later does so by itself; only scrolling begins late
  const focus = module.activeElement;
  Object.assign(window, { noticed: () => hasChanged || module.activeElement !== focus });
}

/** Takes what the log has noted, and what toasts and pop-ups have said, since the last time. */
function takeNews() {
  const module = window.frames[0] as unknown as { document: Document; shownToasts: string[] };
  const popUps = [...module.document.querySelectorAll("[data-layer]:not([data-heard])")].filter(
    (layer) => layer.textContent,
  );
  for (const popUp of popUps) popUp.setAttribute("data-heard", "");
  const told = [...module.shownToasts.splice(0), ...popUps.map(({ textContent }) => textContent)];
  return { entries: window.standInHost.log.entries.splice(0), told };
}

/** A phone in the hands of somebody who does what he likes, on a network that does so, too. */
export class Phone extends HostDriver {
  readonly effects: Effect[] = [];
  readonly errors: string[] = [];
  readonly told: string[] = [];
  network: Network = "fine";
  bridge: Bridge = "fine";
  readonly #underWay = new Set<unknown>();
  #requestCount = 0;

  constructor(
    page: Page,
    readonly session: string,
  ) {
    super(page);
  }

  /** Phones with the same session belong to the same user; the server tells one of them what it does. */
  static async switchOn(page: Page, session = Math.random().toString(36).slice(2), log = "yes"): Promise<Phone> {
    const phone = new Phone(page, session);
    for (const script of [disturbBridge, recordToasts, spareProcessor]) await page.addInitScript(script);
    await page.route(/\/api\/\w+\/(?!host\/|pictures\/|media\/)/, (route) => phone.#carry(route).catch(() => {}));
    page.on("request", (request) => /\/api\/\w+\/(?!host\/)/.test(request.url()) && phone.#underWay.add(request));
    page.on("requestfinished", (request) => phone.#underWay.delete(request));
    page.on("requestfailed", (request) => phone.#underWay.delete(request));
    await page.goto(`/host/?session=${session}&log=${log}`);
    await page.evaluate(() => window.standInHost.open("")); // answered once the module is ready
    return phone;
  }

  /** What the host itself asks for always arrives. */
  async #carry(route: Route): Promise<void> {
    const isOfHost = route.request().frame() === this.page.mainFrame();
    const [path] = /(?<=\/api\/\w+)\/.*/.exec(route.request().url()) ?? [];
    const lot = lotOf(`${path} ${++this.#requestCount}`);
    const mood = moods[Math.floor(lot * moods.length)] ?? "fine";
    const network = isOfHost ? "fine" : this.network === "moody" ? mood : this.network;
    if (network === "late") await new Promise((resolve) => setTimeout(resolve, lateness * (0.1 + lot)));
    if (network === "unheard") await route.fetch();
    await (network === "lost" || network === "unheard" ? route.abort() : route.continue());
  }

  async disturbHost(bridge: Bridge): Promise<void> {
    this.bridge = bridge;
    await this.page.evaluate((kind) => Object.assign(window, { bridge: kind }), bridge);
  }

  /**
   * The system ends the module's web view, and the host starts it anew. Of its old requests nobody hears again, nor of how a
   * video ends that plays at that moment.
   */
  async restart(): Promise<void> {
    const leaveVideo = this.page.getByRole("button", { name: "Left early" });
    if (await leaveVideo.isVisible()) await leaveVideo.click();
    await this.page.evaluate(() => window.standInHost.reload());
    this.#underWay.clear();
    await this.page.evaluate(() => window.standInHost.open(""));
  }

  /** What the user, or his bank, does somewhere else. */
  async ask(path: string, form: Record<string, string> = {}): Promise<void> {
    await this.page.evaluate((request) => window.standInHost.request(...request), [path, form] as const);
  }

  controls(): Promise<Control[]> {
    return this.page.evaluate(findControls);
  }

  async tap({ x, y }: Control, times = 1): Promise<void> {
    await this.page.mouse.click(x, y, { clickCount: times, delay: 20 });
  }

  async fill(field: Control, text: string): Promise<void> {
    await this.tap(field);
    await this.page.keyboard.press("Control+A");
    await this.page.keyboard.insertText(text);
  }

  /** Takes over what was noted and told since the last time, and says whether there was anything. */
  async listen(): Promise<boolean> {
    const { entries, told } = await this.page.evaluate(takeNews);
    this.told.push(...told);
    for (const { kind, name, sent, answer } of entries) {
      if (kind === "crash") this.errors.push((sent as { error: string }).error);
      if (kind !== "request") continue;
      this.effects.push({
        path: name,
        form: sent as Effect["form"],
        isDone: (answer as { success?: boolean }).success === true,
      });
    }
    return told.length > 0 || entries.some(({ kind }) => kind !== "tracking" && kind !== "signing");
  }

  /** Whether a tap on the control brings anything. */
  async answers(label: string): Promise<boolean> {
    await this.page.evaluate(watchScreen);
    await this.listen();
    const control = (await this.controls()).find((other) => other.label === label);
    if (!control) return true;
    await this.tap(control);
    for (let look = 0; look < 40; look++) {
      await this.page.waitForTimeout(100);
      const isNoticed = await this.page.evaluate(() => (window as unknown as { noticed(): boolean }).noticed());
      if (isNoticed || (await this.listen())) return true;
    }
    return false;
  }

  /** Waits until nothing is under way any more; false when that takes too long. */
  async settle(patience = 15_000): Promise<boolean> {
    const end = Date.now() + patience;
    for (let quiet = 0; quiet < 4; ) {
      if (Date.now() > end) return false;
      await this.page.waitForTimeout(120);
      quiet = this.#underWay.size > 0 || (await this.page.evaluate(isLoading)) ? 0 : quiet + 1;
    }
    await this.listen();
    return true;
  }

  /** Leaves the screens of the host by their last button, mostly "Close" or "Cancel". */
  async closeCards(): Promise<void> {
    const cards = this.page.locator("#cards .card");
    while ((await cards.count()) > 0) await cards.last().getByRole("button").last().click();
  }

  depth(): Promise<number> {
    return this.module.locator(".page-container:not([data-leaving])").count();
  }

  /** What the fields on the screen hold, also those of forms that wait unseen. */
  async typed(): Promise<string> {
    const fields = this.module.locator("input, textarea");
    return (await fields.evaluateAll((all) => all.map((field) => (field as HTMLInputElement).value))).join("\n");
  }

  /** What the page on top tells, without its pop-ups and with a clock's time left out. */
  async text(): Promise<string> {
    const page = this.topPage.locator("> :not([data-layer])");
    const [text = ""] = await page.allInnerTexts();
    const switches = page.getByRole("switch");
    const states = await switches.evaluateAll((all) => all.map((one) => one.getAttribute("aria-checked")));
    return [text, ...states]
      .join(" ")
      .replace(/\s+/g, " ")
      .replace(/\d+( ?: ?\d+)+/g, "");
  }
}

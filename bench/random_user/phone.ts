import type { Page, Route } from "@playwright/test";
import { HostDriver, recordToasts, spareProcessor } from "../../tests/stand_in_host";

export interface Control {
  label: string;
  /** What looks alike, such as all job cards, has the same. */
  kind: string;
  isField: boolean;
  /** Whether a tap on it is to do nothing, such as on the tab that is open. */
  isChosen: boolean;
  x: number;
  y: number;
}

/** What the server was asked for by module or host, and what came of it. */
export interface Effect {
  path: string;
  form: Record<string, string>;
  code: number;
}

/** What becomes of the module's requests: answered late, lost on their way, or carried out with the answer lost. */
export const networks = ["fine", "late", "lost", "unheard"] as const;
/** What becomes of the host's answers. */
export const bridges = ["fine", "late", "twice"] as const;

const lateness = 2500;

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
      return {
        label: label.trim().replace(/\s+/g, " ").slice(0, 24),
        kind: element.className,
        isField: element.matches("input:not([type=checkbox], [type=radio]), textarea"),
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
  const signs = ":is([role=progressbar], img[src*=HUD_loading], fieldset:disabled)";
  const module = document.querySelector<HTMLIFrameElement>("#module")?.contentDocument;
  const found = module?.querySelectorAll(`.page-container:last-of-type > :not([data-leaving]) ${signs}`) ?? [];
  return [...found].some((sign) => sign.tagName === "FIELDSET" || sign.getClientRects().length > 0);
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
  await new Promise((resolve) => setTimeout(resolve, 600));
  isWatching = true;
  const focus = module.activeElement;
  Object.assign(window, { noticed: () => hasChanged || module.activeElement !== focus });
}

/** A phone in the hands of somebody who does what he likes, on a network that does so, too. */
export class Phone extends HostDriver {
  readonly effects: Effect[] = [];
  readonly errors: string[] = [];
  readonly toasts: string[] = [];
  network: (typeof networks)[number] = "fine";
  #underWay = new Set<unknown>();

  static async pickUp(page: Page, address: string): Promise<Phone> {
    const phone = new Phone(page);
    await page.addInitScript(disturbBridge);
    await page.addInitScript(recordToasts);
    await page.addInitScript(spareProcessor);
    await page.route(/\/api\/\w+\/(?!host\/|pictures\/|media\/)/, (route) => phone.#carry(route));
    page.on("request", (request) => /\/api\/\w+\/(?!host\/)/.test(request.url()) && phone.#underWay.add(request));
    page.on("requestfinished", (request) => phone.#underWay.delete(request));
    page.on("requestfailed", (request) => phone.#underWay.delete(request));
    await page.goto(`${address}/host/`);
    await page.evaluate(() => window.standInHost.open("")); // answered once the module is ready
    return phone;
  }

  async #carry(route: Route): Promise<void> {
    const isOfModule = route.request().frame() !== this.page.mainFrame();
    const network = isOfModule ? this.network : "fine";
    try {
      if (network === "late") await new Promise((resolve) => setTimeout(resolve, lateness));
      if (network === "unheard") await route.fetch();
      await (network === "lost" || network === "unheard" ? route.abort() : route.continue());
    } catch {
      // The page is gone.
    }
  }

  async disturbHost(bridge: (typeof bridges)[number]): Promise<void> {
    await this.page.evaluate((kind) => Object.assign(window, { bridge: kind }), bridge);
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

  /** Takes over what host and server have noted since the last time, and tells whether they were asked for anything. */
  async listen(): Promise<boolean> {
    const { entries, toasts } = await this.page.evaluate(() => ({
      entries: window.standInHost.log.entries.splice(0),
      toasts: (window.frames[0] as unknown as { shownToasts: string[] }).shownToasts.splice(0),
    }));
    this.toasts.push(...toasts);
    for (const { kind, name, sent, answer } of entries) {
      if (kind === "crash") this.errors.push((sent as { error: string }).error);
      if (kind !== "request") continue;
      this.effects.push({ path: name, form: sent as Effect["form"], code: (answer as Effect | null)?.code ?? 0 });
    }
    return entries.some(({ kind }) => kind !== "tracking" && kind !== "signing");
  }

  /** Whether a tap on the control brings anything. */
  async answers({ label }: Control): Promise<boolean> {
    await this.page.evaluate(watchScreen);
    await this.listen();
    const control = (await this.controls()).find((other) => other.label === label);
    if (!control) return true;
    await this.tap(control);
    for (let look = 0; look < 10; look++) {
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

  depth(): Promise<number> {
    return this.module.locator(".page-container:not([data-leaving])").count();
  }

  /** What the fields on the screen hold, also those of forms that wait unseen. */
  typed(): Promise<string> {
    return this.module
      .locator("input, textarea")
      .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value).join("\n"));
  }

  /** What the page on top tells, without its pop-ups and with a clock's time left out. */
  async text(): Promise<string> {
    const [text = ""] = await this.topPage.locator("> :not([data-layer])").allInnerTexts();
    return text
      .replace(/\s+/g, " ")
      .replace(/\d+( ?: ?\d+)+/g, "")
      .trim();
  }
}

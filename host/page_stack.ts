import { showNativePage } from "./cards";
import { findTarget } from "./jump_keys";

type CallModule = (method: string, argument?: unknown) => Promise<unknown>;
type Result = Record<string, unknown> | null;

interface OpenPage {
  uniqueId: string;
  name: string;
  arguments: unknown;
  /** Set for a native page, which is a card over the phone. */
  card?: HTMLElement;
  onClosed?: (result: Result) => void;
}

/** The pages that lie over each other in the phone, native ones included; the top one is shown. */
export class PageStack {
  #pages: OpenPage[] = [];
  #lastId = 0;

  constructor(private readonly callModule: CallModule) {}

  get top(): OpenPage | undefined {
    return this.#pages.at(-1);
  }

  /** Opens a page of the module over the others. Gives its id, or null when the module has no such page. */
  async open(name: string, pageArguments: unknown, onClosed?: OpenPage["onClosed"]): Promise<string | null> {
    const below = this.top;
    const page: OpenPage = { uniqueId: `page-${++this.#lastId}`, name, arguments: pageArguments, onClosed };
    this.#pages.push(page);
    const isStanding = await this.#openInModule(page);
    if (!isStanding) {
      this.#pages = this.#pages.filter((other) => other !== page);
      return null;
    }
    this.#tell("hide", below);
    return page.uniqueId;
  }

  /** What the module asks for with `push`: answered with the page's result once that page has closed. */
  push(name: string, pageArguments: Record<string, unknown>): Promise<Result> {
    const target = name ? { name, arguments: pageArguments } : findTarget(pageArguments);
    return new Promise((resolve) => {
      if (!target) return this.#openNativePage(pageArguments, resolve);
      void this.open(target.name, target.arguments, resolve).then((uniqueId) => {
        if (uniqueId === null) this.#openNativePage({ "no such page": target.name, ...pageArguments }, resolve);
      });
    });
  }

  async close(uniqueId: string, result: Result = null): Promise<boolean> {
    const page = this.#pages.find((other) => other.uniqueId === uniqueId);
    if (!page) return false;
    const wasOnTop = page === this.top;
    this.#pages = this.#pages.filter((other) => other !== page);
    if (wasOnTop) this.#tell("show", this.top);
    if (page.card) page.card.remove();
    else await this.callModule("close", { uniqueId });
    page.onClosed?.(result);
    return true;
  }

  async closeAll(): Promise<void> {
    while (this.top) await this.close(this.top.uniqueId);
  }

  /** The system's back action. */
  async back(): Promise<void> {
    if (!this.top) return;
    const { uniqueId, card } = this.top;
    if (card) await this.close(uniqueId);
    else await this.callModule("back", { uniqueId });
  }

  /** Covers or uncovers the top page, as a native page over it would. */
  setTopShown(isShown: boolean): void {
    this.#tell(isShown ? "show" : "hide", this.top);
  }

  /** Opens the pages anew in a module that was loaded again. */
  async restore(): Promise<void> {
    for (const page of this.#pages) {
      if (page.card) continue;
      await this.#openInModule(page);
      if (page !== this.top) this.#tell("hide", page);
    }
  }

  #openInModule({ uniqueId, name, arguments: pageArguments }: OpenPage): Promise<unknown> {
    return this.callModule("open", { uniqueId, name, arguments: pageArguments });
  }

  #openNativePage(details: Record<string, unknown>, onClosed: OpenPage["onClosed"]): void {
    const uniqueId = `native-${++this.#lastId}`;
    const title = `Native page ${String(details.jumpKey ?? "")}`;
    const card = showNativePage(title, details, () => void this.close(uniqueId));
    this.#tell("hide", this.top);
    this.#pages.push({ uniqueId, name: title, arguments: details, card, onClosed });
  }

  #tell(method: "show" | "hide", page: OpenPage | undefined): void {
    if (page && !page.card) void this.callModule(method, { uniqueId: page.uniqueId });
  }
}

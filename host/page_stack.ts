import { showNativePage } from "./cards";
import { findTarget, parametersOf } from "./jump_keys";

export type Parameters = Record<string, unknown>;
type Result = Parameters | null;

const mineTab = 3;

export interface OpenPage {
  uniqueId: string;
  name: string;
  arguments: unknown;
  openedAt: number;
  /** Data of the job that the user sees, once the module has told it; null while the job is still to come. */
  jobInView?: Parameters | null;
  /** Set for a native page, which is a card over the phone. */
  card?: HTMLElement;
  onClosed?: (result: Result) => void;
}

interface Host {
  callModule(method: string, argument?: unknown): Promise<unknown>;
  post(event: string, params?: Parameters): Promise<unknown>;
  completeArguments(name: string, pageArguments: unknown): Promise<unknown>;
  statusBarHeight(): number;
}

/** The pages that lie over each other in the phone, native ones included; the top one is shown. */
export class PageStack {
  onChange: () => void = () => {};
  onClosed: (page: OpenPage) => void = () => {};
  #pages: OpenPage[] = [];
  #lastId = 0;
  #coming: Promise<unknown> = Promise.resolve();
  #closing: Promise<unknown> = Promise.resolve();

  constructor(private readonly host: Host) {}

  get top(): OpenPage | undefined {
    return this.#pages.at(-1);
  }

  setJobInView(uniqueId: unknown, job: Parameters | null): void {
    const page = this.#pages.find((other) => other.uniqueId === uniqueId);
    if (page) page.jobInView = job;
    this.onChange();
  }

  /** Opens a page of the module over the others. Gives its id, or null when the module has no such page. */
  async open(name: string, given: unknown, onClosed?: OpenPage["onClosed"]): Promise<string | null> {
    const completing = this.host.completeArguments(name, given);
    this.#coming = completing.catch(() => {});
    const pageArguments = await completing;
    const below = this.top;
    const page = this.#add({ uniqueId: `page-${++this.#lastId}`, name, arguments: pageArguments, onClosed });
    const isStanding = await this.#openInModule(page);
    if (!isStanding) {
      this.#remove(page);
      return null;
    }
    const isStillOpen = this.#pages.includes(page); // the user may have gone back meanwhile
    if (isStillOpen) this.#tell("hide", below);
    return page.uniqueId;
  }

  /** What the module asks for with `push`: answered with the page's result once that page has closed. */
  push(name: string, pageArguments: Parameters): Promise<Result> {
    const target = name ? { name, arguments: pageArguments } : findTarget(pageArguments);
    if (pageArguments.jumpKey === "USER_SELECT_TAB") {
      return this.showTab(parametersOf(pageArguments).tabIndex).then(() => null);
    }
    return new Promise((resolve) => {
      if (!target) return this.#openNativePage(pageArguments, resolve);
      void this.open(target.name, target.arguments, resolve).then((uniqueId) => {
        if (uniqueId === null) this.#openNativePage({ "no such page": target.name, ...pageArguments }, resolve);
      });
    });
  }

  async close(uniqueId: string, result: Result = null, animated = true): Promise<boolean> {
    const page = this.#pages.find((other) => other.uniqueId === uniqueId);
    if (!page) return false;
    const wasOnTop = page === this.top;
    this.#remove(page);
    if (wasOnTop) this.#tell("show", this.top);
    if (page.card) {
      page.card.remove();
    } else {
      this.#closing = this.host.callModule("close", { uniqueId, animated });
      await this.#closing;
    }
    page.onClosed?.(result);
    this.onClosed(page);
    return true;
  }

  async closeAll(): Promise<void> {
    while (this.top) await this.close(this.top.uniqueId, null, false);
  }

  /** Goes to the root of the app, of whose tabs the module draws two. */
  async showTab(tabIndex: unknown): Promise<void> {
    await this.closeAll();
    await this.open(Number(tabIndex) === mineTab ? "mine/page" : "jobSquare", null);
  }

  /** The system's back action, for a page that is still to come too. One that closes at once is gone when this settles. */
  async back(): Promise<void> {
    await this.#coming;
    if (!this.top) return;
    const { uniqueId, card } = this.top;
    if (card) await this.close(uniqueId);
    else await this.host.callModule("back", { uniqueId });
    await this.#closing.catch(() => {}); // whoever closes it hears of the failure
  }

  /** Covers or uncovers the top page, as a native page over it would. */
  setTopShown(isShown: boolean): void {
    this.#tell(isShown ? "show" : "hide", this.top);
  }

  /** Opens the pages anew in a module that was loaded again. */
  async restore(): Promise<void> {
    for (const page of this.#pages) {
      if (page.card) continue;
      const told = page.arguments as Parameters | null;
      if (told?.statusBarHeight) told.statusBarHeight = this.host.statusBarHeight(); // the phone may have another size now
      await this.#openInModule(page, false);
      if (page !== this.top) this.#tell("hide", page);
    }
  }

  #add(page: Omit<OpenPage, "openedAt">): OpenPage {
    const added = { ...page, openedAt: Date.now() };
    this.#pages.push(added);
    this.onChange();
    return added;
  }

  #remove(page: OpenPage): void {
    this.#pages = this.#pages.filter((other) => other !== page);
    this.onChange();
  }

  #openInModule({ uniqueId, name, arguments: pageArguments }: OpenPage, animated = true): Promise<unknown> {
    return this.host.callModule("open", { uniqueId, name, arguments: pageArguments, animated });
  }

  #openNativePage(jump: Parameters, onClosed: OpenPage["onClosed"]): void {
    const uniqueId = `native-${++this.#lastId}`;
    const below = this.top;
    const card = showNativePage(jump, async (outcomes) => {
      // What the user has done there is known by the time that the page below is back.
      for (const [event, params] of outcomes) await this.host.post(event, params ?? parametersOf(jump)).catch(() => {});
      void this.close(uniqueId);
    });
    this.#add({ uniqueId, name: String(jump.jumpKey), arguments: jump, card, onClosed });
    this.#tell("hide", below);
  }

  #tell(method: "show" | "hide", page: OpenPage | undefined): void {
    if (page && !page.card) void this.host.callModule(method, { uniqueId: page.uniqueId });
  }
}

import { createContext } from "preact";
import { useContext, useEffect, useRef } from "preact/hooks";
import type { Remover } from "./change_notifier";
import { reportError } from "./errors";
import { MethodChannel } from "./method_channel";
import { Overlay } from "./overlay";

export const pageContainerChannel = new MethodChannel("page_container");

/** A host that hasn't closed a page by then never will: the user can ask again. */
const popTime = 5000;

/** What happens to a page from outside; each part is optional. */
interface PageObserver {
  onPageShow?(): void;
  onPageHide?(): void;
  onForeground?(): void;
  onBackground?(): void;
}

/** Everything around one opened page. Who holds it can tell whether the page still lives, and put layers over it. */
export class PageContext {
  readonly overlay = new Overlay();
  isAlive = true;
  isShown = true;
  readonly #observers = new Set<PageObserver>();
  readonly #backHandlers: (() => boolean)[] = [];
  #popping: Promise<boolean> | null = null;

  constructor(
    readonly uniqueId: string,
    readonly name: string,
    readonly pageArguments: unknown,
  ) {}

  observe(observer: PageObserver): Remover {
    this.#observers.add(observer);
    return () => this.#observers.delete(observer);
  }

  tell(event: keyof PageObserver): void {
    if (event === "onPageShow") this.isShown = true;
    if (event === "onPageHide") this.isShown = false;
    for (const observer of [...this.#observers]) {
      try {
        observer[event]?.();
      } catch (error) {
        reportError(error);
      }
    }
  }

  /** Lets a page take the system's back action: the handler answers whether it did. The latest is asked first. */
  handleBack(handler: () => boolean): Remover {
    this.#backHandlers.push(handler);
    return () => {
      const index = this.#backHandlers.indexOf(handler);
      if (index >= 0) this.#backHandlers.splice(index, 1);
    };
  }

  /** The system's back action: a layer takes it, else the page, else the page closes. */
  back(): void {
    if (this.overlay.back()) return;
    if ([...this.#backHandlers].reverse().some(takesBack)) return;
    this.pop().catch(reportError);
  }

  /** Whether the page itself has something to say when the user goes back. */
  get takesBack(): boolean {
    return this.#backHandlers.length > 0;
  }

  /**
   * Asks the host to close this page; the arguments are its result for whoever opened it. While the host is at it,
   * further calls ask for nothing.
   */
  pop(pageResult: Record<string, unknown> = {}): Promise<boolean> {
    if (!this.isAlive) return Promise.resolve(true); // a host might close the page that is on top now
    this.#popping ??= pageContainerChannel
      .invoke("pop", { uniqueId: this.uniqueId, arguments: { animated: true, ...pageResult } }, { timeout: popTime })
      .then((isClosed) => isClosed === true)
      .finally(() => {
        this.#popping = null;
      });
    return this.#popping;
  }
}

/** A page whose handler fails can still be left. */
function takesBack(handler: () => boolean): boolean {
  try {
    return handler();
  } catch (error) {
    reportError(error);
    return false;
  }
}

const Context = createContext<PageContext | null>(null);
export const PageContextProvider = Context.Provider;

export function usePageContext(): PageContext {
  const context = useContext(Context);
  if (!context) throw new Error("There is no page around this view");
  return context;
}

/** Follows the page's visibility for the life of the calling view; the latest observer is told. */
export function usePageObserver(observer: PageObserver): void {
  const page = usePageContext();
  const latest = useRef(observer);
  latest.current = observer;
  useEffect(
    () =>
      page.observe({
        onPageShow: () => latest.current.onPageShow?.(),
        onPageHide: () => latest.current.onPageHide?.(),
        onForeground: () => latest.current.onForeground?.(),
        onBackground: () => latest.current.onBackground?.(),
      }),
    [page],
  );
}

/** Takes the system's back action for the life of the calling view. */
export function useBackHandler(handler: () => boolean): void {
  const page = usePageContext();
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => page.handleBack(() => latest.current()), [page]);
}

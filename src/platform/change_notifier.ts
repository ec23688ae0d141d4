import { useLayoutEffect, useReducer, useRef } from "preact/hooks";
import { reportError } from "./errors";

type Listener = () => void;
export type Remover = () => void;

/** State that views follow: it keeps its listeners and calls them when something changed. */
export class ChangeNotifier {
  readonly #listeners = new Set<Listener>();
  /** Counts the notifications, so that a view can see that it missed one while it was being mounted. */
  version = 0;

  addListener(listener: Listener): Remover {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  /** Calls them in the order in which they came. One that fails doesn't cost the others the news. */
  notifyListeners(): void {
    this.version++;
    for (const listener of [...this.#listeners]) {
      try {
        if (this.#listeners.has(listener)) listener();
      } catch (error) {
        reportError(error);
      }
    }
  }

  /** Tells later whether nothing has changed since. */
  watch(): () => boolean {
    const { version } = this;
    return () => this.version === version;
  }
}

/** Draws the calling view again whenever the notifier notifies. */
export function useNotifier<N extends ChangeNotifier | null | undefined>(notifier: N): N;
/** Draws the calling view again when the selected value is another one than at its last drawing. */
export function useNotifier<N extends ChangeNotifier, T>(notifier: N, select: (notifier: N) => T): T;
export function useNotifier<N extends ChangeNotifier, T>(notifier: N, select?: (notifier: N) => T): N | T {
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  const drawn = useRef<{ value: unknown; select?: (notifier: N) => T }>({ value: undefined });
  const read = (from?: (notifier: N) => T) => (from && notifier ? from(notifier) : notifier?.version);
  const value = read(select);
  drawn.current = { value, select };

  useLayoutEffect(() => {
    if (!notifier) return;
    const follow = () => {
      if (!Object.is(read(drawn.current.select), drawn.current.value)) redraw();
    };
    follow(); // a notification may have come between drawing and mounting
    return notifier.addListener(follow);
  }, [notifier]);

  return select ? (value as T) : notifier;
}

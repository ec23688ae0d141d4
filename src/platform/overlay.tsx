import type { ComponentChildren } from "preact";
import { createContext } from "preact";
import { useContext } from "preact/hooks";
import { ChangeNotifier, useNotifier } from "./change_notifier";
import { ErrorBoundary } from "./error_boundary";
import { reportError } from "./errors";
import css from "./overlay.module.css";

interface LayerOptions {
  /**
   * What the system's back action does to this layer: `close` it, `ignore` back while it is open, or let it pass
   * to what lies below (the default, for layers that aren't there to be left, such as a small video window).
   */
  back?: "close" | "ignore" | "pass";
  /** Whether the layer covers the page and takes its taps (the default), or leaves them to the page. */
  takesTaps?: boolean;
  /** Milliseconds that a closed layer stays to be seen leaving; it is marked `data-leaving` and takes no taps. */
  leaveTime?: number;
}

/** One layer over a page: a dialog, a sheet, a loading box. It closes only itself. */
export class Layer<R = unknown> {
  readonly closed: Promise<R | undefined>;
  #settle!: (result?: R) => void;

  constructor(
    readonly id: number,
    readonly view: (layer: Layer<R>) => ComponentChildren,
    readonly options: LayerOptions,
    private readonly remove: (layer: Layer<R>) => void,
  ) {
    this.closed = new Promise((resolve) => {
      this.#settle = resolve;
    });
  }

  isOpen = true;

  /** Takes the layer away and hands its result to whoever opened it. Further calls do nothing. */
  close = (result?: R): void => {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.remove(this);
    this.#settle(result);
  };
}

/** The layers over one page, the latest on top. */
export class Overlay extends ChangeNotifier {
  readonly #layers: Layer[] = [];
  #lastId = 0;

  get layers(): readonly Layer[] {
    return this.#layers;
  }

  open<R = unknown>(view: (layer: Layer<R>) => ComponentChildren, options: LayerOptions = {}): Layer<R> {
    const layer = new Layer<R>(++this.#lastId, view, options, () => {
      if (options.leaveTime) setTimeout(() => this.#remove(layer as Layer), options.leaveTime);
      else this.#remove(layer as Layer);
      this.notifyListeners();
    });
    this.#layers.push(layer as Layer);
    this.notifyListeners();
    return layer;
  }

  #remove(layer: Layer): void {
    this.#layers.splice(this.#layers.indexOf(layer), 1);
    this.notifyListeners();
  }

  /** Whether the system's back action is for a layer, and not for the page. */
  get takesBack(): boolean {
    return this.#layerForBack !== undefined;
  }

  get #layerForBack(): Layer | undefined {
    return this.#layers
      .filter(({ isOpen, options }) => isOpen && (options.back === "close" || options.back === "ignore"))
      .pop();
  }

  /** Hands the system's back action to the topmost layer that wants it; false when there is none. */
  back(): boolean {
    const layer = this.#layerForBack;
    if (!layer) return false;
    if (layer.options.back === "close") layer.close();
    return true;
  }

  closeAll(): void {
    for (const layer of [...this.#layers]) layer.close();
  }
}

const LayerContext = createContext<Layer | null>(null);

/** The layer that the calling view stands in, or null in the page itself. */
export function useLayer(): Layer | null {
  return useContext(LayerContext);
}

export function OverlayView({ overlay }: { overlay: Overlay }) {
  useNotifier(overlay);
  return (
    <>
      {overlay.layers.map((layer) => (
        <LayerView key={layer.id} layer={layer} />
      ))}
    </>
  );
}

function LayerView({ layer }: { layer: Layer }) {
  const dropBroken = (error: unknown) => {
    reportError(error);
    layer.close();
  };
  return (
    <LayerContext.Provider value={layer}>
      <div
        class={layer.options.takesTaps === false ? css.open : css.layer}
        data-layer
        data-leaving={!layer.isOpen || undefined}
      >
        <ErrorBoundary onError={dropBroken} fallback={() => null}>
          <LayerContent layer={layer} />
        </ErrorBoundary>
      </div>
    </LayerContext.Provider>
  );
}

/** Draws in a view of its own, so that the boundary around it catches what a layer throws. */
function LayerContent({ layer }: { layer: Layer }) {
  return <>{layer.view(layer)}</>;
}

import type { ComponentChildren } from "preact";
import { createContext } from "preact";
import { useContext } from "preact/hooks";
import { ChangeNotifier, useNotifier } from "./change_notifier";
import { wantsNoMotion } from "./device";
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
  /**
   * Names the layer as a form. Closed while something is under way that was begun in it, mostly a save, it is only put
   * aside: opened again it is as the user has left it, so that nothing typed is lost and nothing is saved twice.
   */
  form?: string;
}

/** One layer over a page: a dialog, a sheet, a loading box. It closes only itself. */
export class Layer<R = unknown> {
  /** Brings what the layer was closed with, once it is. */
  closed!: Promise<R | undefined>;
  isOpen = true;
  /** Whether it is a form that waits, unseen, for what is under way. */
  isAside = false;
  #settle!: (result?: R) => void;

  constructor(
    readonly id: number,
    readonly view: (layer: Layer<R>) => ComponentChildren,
    readonly options: LayerOptions,
    private readonly leave: (layer: Layer<R>) => void,
  ) {
    this.open();
  }

  open(): void {
    this.isOpen = true;
    this.isAside = false;
    this.closed = new Promise((resolve) => {
      this.#settle = resolve;
    });
  }

  /** Takes the layer away and hands its result to whoever opened it. Further calls do nothing. */
  close = (result?: R): void => {
    if (!this.isOpen && !this.isAside) return;
    this.isOpen = false;
    this.leave(this);
    this.#settle(result);
  };
}

/** The layers over one page, the latest on top. */
export class Overlay extends ChangeNotifier {
  readonly #layers: Layer[] = [];
  #lastId = 0;
  /** Where each work that is under way was begun: in a form, or in the page itself. */
  readonly #placesOfWork: (Layer | null)[] = [];

  get layers(): readonly Layer[] {
    return this.#layers;
  }

  /**
   * Runs what the user has begun here, such as a save. Until it ends, the fields of that place rest: those of the form
   * that is open, or else of the page.
   */
  async during<T>(work: () => Promise<T>): Promise<T> {
    const place = this.#layers.filter(({ isOpen, options }) => isOpen && options.form).pop() ?? null;
    this.#placesOfWork.push(place);
    this.notifyListeners();
    try {
      return await work();
    } finally {
      this.#placesOfWork.splice(this.#placesOfWork.indexOf(place), 1);
      this.notifyListeners();
    }
  }

  get isWorking(): boolean {
    return this.#placesOfWork.length > 0;
  }

  /** Whether something is under way that was begun in this layer, if it is a form, or else in the page itself. */
  isWorkingIn(layer: Layer | null): boolean {
    return this.#placesOfWork.includes(layer?.options.form ? layer : null);
  }

  open<R = unknown>(view: (layer: Layer<R>) => ComponentChildren, options: LayerOptions = {}): Layer<R> {
    const waiting = this.#layers.find(({ isAside, options: { form } }) => isAside && form === options.form);
    if (waiting) return this.#openAgain(waiting) as Layer<R>;
    const layer = new Layer<R>(++this.#lastId, view, options, () => this.#leave(layer as Layer));
    this.#layers.push(layer as Layer);
    this.notifyListeners();
    return layer;
  }

  #openAgain(layer: Layer): Layer {
    this.#layers.push(...this.#layers.splice(this.#layers.indexOf(layer), 1));
    layer.open();
    this.notifyListeners();
    return layer;
  }

  #leave(layer: Layer): void {
    const { form, leaveTime } = layer.options;
    layer.isAside = form !== undefined && this.isWorkingIn(layer);
    if (!layer.isAside && leaveTime && !wantsNoMotion()) setTimeout(() => this.#remove(layer), leaveTime);
    else if (!layer.isAside) this.#remove(layer);
    this.notifyListeners();
  }

  #remove(layer: Layer): void {
    layer.isAside = false;
    this.#layers.splice(this.#layers.indexOf(layer), 1);
    this.notifyListeners();
  }

  /** Whether the system's back action is for a layer, and not for the page. */
  get takesBack(): boolean {
    return this.#layerForBack !== undefined;
  }

  get #layerForBack(): Layer | undefined {
    return this.#layers.filter((layer) => layer.isOpen && isPopUp(layer)).pop();
  }

  /** Hands the system's back action to the topmost layer that wants it; false when there is none. */
  back(): boolean {
    const layer = this.#layerForBack;
    if (!layer) return false;
    if (layer.options.back === "close") layer.close();
    return true;
  }

  /** Closes all layers for good. */
  closeAll(): void {
    for (const layer of [...this.#layers]) this.#end(layer);
  }

  /** The same for what the user has to leave, such as a sheet; a small video plays on. */
  closePopUps(): void {
    for (const layer of this.#layers.filter(isPopUp)) this.#end(layer);
  }

  #end(layer: Layer): void {
    layer.close();
    if (layer.isAside) this.#remove(layer);
  }
}

const isPopUp = ({ options: { back } }: Layer) => back === "close" || back === "ignore";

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

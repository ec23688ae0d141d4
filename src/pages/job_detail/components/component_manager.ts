import type { ComponentType } from "preact";
import type { JsonMap } from "#json/json_safety";
import { ChangeNotifier } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { ComponentListBean, TitleInfoBean } from "../records";
import type { ComponentFrame } from "./component_container";

/** One component of a job's page, read and ready to be drawn. This is what its view gets. */
export interface ComponentAnalyzeEntity<E> {
  componentCode: string;
  /** For the `ComponentContainer`'s title row. */
  titleInfo: TitleInfoBean | null;
  /** What the kind's `read` made of the server's data. */
  entity: E;
  /** Set where the components stand on one white sheet instead of being cards of their own. */
  isFlat: boolean;
}

/** How components of one code are read and drawn. */
export interface ComponentKind<E> {
  /** Reads the server's data, once. Null when there is nothing to show: the component then takes no place at all. */
  read(widgetInfo: JsonMap): E | null;
  view: ComponentType<ComponentAnalyzeEntity<E>>;
  /** How the frame around the view differs from the usual one; null for kinds that have none, or bring their own. */
  frame?: ((component: ComponentAnalyzeEntity<E>) => ComponentFrame) | null;
  /** What a component without any data shows; such a component takes no place when this isn't given. */
  withoutData?: E;
  /** Set for kinds that never get a tab, even if the server names one. */
  hasNoTab?: boolean;
  /** Set for kinds that count the time from when their data came: the same data, sent again, is news. */
  ages?: boolean;
}

// biome-ignore lint/suspicious/noExplicitAny: every kind reads an entity of its own
export type AnyComponentKind = ComponentKind<any>;
/** Kinds by component code. */
export type ComponentTable = Readonly<Record<string, AnyComponentKind>>;

/** A component in its place on the page. */
export interface ComponentItem extends ComponentAnalyzeEntity<unknown> {
  /** Tells it from all others, so that its view is kept while the list around it changes. */
  id: number;
  locationTabName: string | null;
  /** Null while the code of this kind is still on its way. */
  kind: AnyComponentKind | null;
}

let lastId = 0;

/** Turns what the server sent into components that can be drawn. It knows the kinds that the tables gave it. */
class Manager extends ChangeNotifier {
  #kinds: ComponentTable = {};
  /** Whether all kinds are there: those far down the page may come after the first screen. */
  isComplete = false;

  add(kinds: ComponentTable, { isComplete }: { isComplete: boolean }): void {
    this.#kinds = { ...this.#kinds, ...kinds };
    this.isComplete = isComplete;
    this.notifyListeners();
  }

  /** Null for a component that shows nothing: of an unknown kind, without data, or with data that can't be read. */
  getComponent({ componentCode, componentData }: ComponentListBean): ComponentItem | null {
    const kind = Object.hasOwn(this.#kinds, componentCode) ? this.#kinds[componentCode] : null;
    if (!kind && this.isComplete) return null;
    const entity = kind ? analyzeComponentData(kind, componentData?.widgetInfo ?? null) : null;
    if (kind && entity === null) return null;
    return {
      id: ++lastId,
      componentCode,
      kind: kind ?? null,
      entity,
      titleInfo: componentData?.titleInfo ?? null,
      locationTabName: (componentData?.widgetInfo && !kind?.hasNoTab && componentData.locationTabName) || null,
      isFlat: false,
    };
  }
}

export const ComponentManager = new Manager();

/** A component that can't be read costs nobody else anything. */
function analyzeComponentData(kind: AnyComponentKind, widgetInfo: JsonMap | null): unknown {
  if (!widgetInfo) return kind.withoutData ?? null;
  try {
    return kind.read(widgetInfo);
  } catch (error) {
    reportError(error);
    return null;
  }
}

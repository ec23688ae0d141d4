import { type ComponentChildren, createContext } from "preact";
import { useContext, useEffect, useLayoutEffect, useMemo, useState } from "preact/hooks";
import { type PageContext, usePageContext } from "./page_context";

interface Scope {
  provided: object;
  outer: Scope | null;
}

// biome-ignore lint/suspicious/noExplicitAny: any constructor will do, also an abstract one with arguments
type Class<T> = abstract new (...parameters: any[]) => T;

const ScopeContext = createContext<Scope | null>(null);

/** Hands an object, mostly a page's provider, to the views below. */
export function Provide({ of: provided, children }: { of: object; children: ComponentChildren }) {
  const outer = useContext(ScopeContext);
  const scope = useMemo(() => ({ provided, outer }), [provided, outer]);
  return <ScopeContext.Provider value={scope}>{children}</ScopeContext.Provider>;
}

/** The nearest provided object of a class (or of a subclass). */
export function useProvided<T extends object>(type: Class<T>): T {
  const found = useProvidedOrNull(type);
  if (!found) throw new Error(`No ${type.name} is provided here`);
  return found;
}

/** The same where there may be none. */
export function useProvidedOrNull<T extends object>(type: Class<T>): T | null {
  for (let scope = useContext(ScopeContext); scope; scope = scope.outer) {
    if (scope.provided instanceof type) return scope.provided;
  }
  return null;
}

interface Owned {
  init?(): void;
  afterFirstLook?(): void;
  dispose(): void;
}

/**
 * Makes an object with the view, lets it begin, and disposes it with the view. `init` runs before the view is first drawn:
 * what it asks for is on its way early. What the first look can do without begins in `afterFirstLook`, so as not to
 * hold it up.
 */
export function useOwned<T extends Owned>(create: (page: PageContext) => T): T {
  const page = usePageContext();
  const [owned] = useState(() => {
    const created = create(page);
    created.init?.();
    return created;
  });
  useLayoutEffect(() => () => owned.dispose(), [owned]); // also for a view that goes before it was painted
  useEffect(() => void owned.afterFirstLook?.(), [owned]);
  return owned;
}

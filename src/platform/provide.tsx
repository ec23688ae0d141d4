import { type ComponentChildren, createContext } from "preact";
import { useContext, useEffect, useMemo, useState } from "preact/hooks";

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

/** Makes an object with the view and disposes it with the view. */
export function useOwned<T extends { dispose(): void }>(create: () => T): T {
  const [owned] = useState(create);
  useEffect(() => () => owned.dispose(), [owned]);
  return owned;
}

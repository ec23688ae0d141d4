import { useEffect, useState } from "preact/hooks";

/** Milliseconds that the first content has for itself. */
const headStart = 100;

/**
 * Whether a view's first content has been painted. The user is to see it as early as can be: what lies beyond the
 * screen follows.
 */
export function useFirstPaint(): boolean {
  const [isPainted, setPainted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPainted(true), headStart);
    return () => clearTimeout(timer);
  }, []);
  return isPainted;
}

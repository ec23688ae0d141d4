import { useEffect, useState } from "preact/hooks";

/** Code that the calling view can do without at first: it comes once the view stands. `load` asks for it again. */
export function useLazyCode<T extends object>(
  fetchCode: () => Promise<T>,
): { code: T | null; load: () => Promise<void> } {
  const [code, setCode] = useState<T | null>(null);
  const load = () => fetchCode().then(setCode);
  useEffect(() => void load().catch(() => {}), []);
  return { code, load };
}

/** Waits until the phone has nothing better to do: the time to fetch code that the user may need next. */
export function idle(): Promise<void> {
  return new Promise((resolve) => {
    if ("requestIdleCallback" in window) requestIdleCallback(() => resolve(), { timeout: 5000 });
    else setTimeout(resolve, 200);
  });
}

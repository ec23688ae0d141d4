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

/** What a page on the screen waits for. */
const underWay = new Set<Promise<unknown>>();

/** Marks code or data that a page waits for: nothing is fetched ahead until it is there. */
export function urgent<T>(work: Promise<T>): Promise<T> {
  const end = () => underWay.delete(work);
  underWay.add(work);
  work.then(end, end);
  return work;
}

/** Waits until no page waits for anything: the time to fetch code that the user may need next. */
export async function spareTime(): Promise<void> {
  do {
    await Promise.allSettled(underWay);
    await idle();
  } while (underWay.size > 0);
}

/** Waits until the processor has nothing better to do. */
export function idle(): Promise<void> {
  return new Promise((resolve) => {
    if ("requestIdleCallback" in window) requestIdleCallback(() => resolve(), { timeout: 5000 });
    else setTimeout(resolve, 200);
  });
}

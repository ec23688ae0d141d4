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

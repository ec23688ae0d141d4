import { useEffect, useState } from "preact/hooks";

const perFrame = 2;

/** How many of `count` parts to draw now: a few more with every frame, so that none is held up by their number. */
export function useGradual(count: number, atFirst = perFrame): number {
  const [drawn, setDrawn] = useState(atFirst);
  useEffect(() => {
    if (drawn < count) setDrawn(drawn + perFrame);
  }, [drawn, count]);
  return drawn;
}

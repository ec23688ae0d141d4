import type { HostDriver } from "./stand_in_host";

type Place = [x: number, y: number];

/** Moves a finger over the phone from place to place, and lets go unless told to stay. */
export async function drag({ page }: HostDriver, places: Place[], { letGo = true } = {}): Promise<void> {
  const phone = await page.locator("#module").boundingBox();
  const session = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", points: Place[]) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: points.map(([x, y]) => ({ x: x + (phone?.x ?? 0), y: y + (phone?.y ?? 0) })),
    });
  const [start, ...others] = places;
  let [x, y] = start ?? [0, 0];
  await touch("touchStart", [[x, y]]);
  for (const [toX, toY] of others) {
    const steps = 10;
    const [stepX, stepY] = [(toX - x) / steps, (toY - y) / steps];
    for (let step = 1; step <= steps; step++) await touch("touchMove", [[(x += stepX), (y += stepY)]]);
  }
  if (letGo) await touch("touchEnd", []);
}

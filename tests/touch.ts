import type { HostDriver } from "./stand_in_host";

type Place = [x: number, y: number];

interface Ending {
  letGo?: boolean;
  /** The finger rests before it lets go, so that nothing is flung. */
  rests?: boolean;
}

/** Moves a finger over the phone from place to place, and lets go unless told to stay. */
export async function drag({ page }: HostDriver, places: Place[], ending: Ending = {}): Promise<void> {
  const { letGo = true, rests = false } = ending;
  const phone = await page.locator("#module").boundingBox();
  const session = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", points: Place[]) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: points.map(([x, y]) => ({ x: x + (phone?.x ?? 0), y: y + (phone?.y ?? 0) })),
    });
  const [start = [0, 0], ...others] = places;
  let from: Place = start;
  await touch("touchStart", [from]);
  const steps = 10;
  for (const to of others) {
    for (let step = 1; step <= steps; step++) {
      const at = (axis: 0 | 1) => from[axis] + ((to[axis] - from[axis]) * step) / steps;
      await touch("touchMove", [[at(0), at(1)]]);
    }
    from = to;
  }
  if (rests) await page.waitForTimeout(200);
  if (letGo) await touch("touchEnd", []);
}

import type { CDPSession, Locator, Page } from "@playwright/test";
import type { HostDriver } from "./stand_in_host";

type Place = [x: number, y: number];

interface Phone {
  session: CDPSession;
  x: number;
  y: number;
}

const phones = new WeakMap<Page, Promise<Phone>>();

/**
 * Looks for the phone once: each look makes work for the page, which would disturb measurements. A locator would
 * leave touch listeners behind, for which the browser waits before it scrolls.
 */
async function findPhone(page: Page): Promise<Phone> {
  const session = await page.context().newCDPSession(page);
  const { x, y } = await page.evaluate(() => {
    const place = document.querySelector("#module")?.getBoundingClientRect();
    return { x: place?.x ?? 0, y: place?.y ?? 0 };
  });
  return { session, x, y };
}

interface Manner {
  /** The finger is faster than the page can follow. */
  flings?: boolean;
  letGo?: boolean;
  /** The finger rests before it lets go, so that nothing is flung. */
  rests?: boolean;
}

/** Moves a finger over the phone from place to place, and lets go unless told to stay. */
export async function drag({ page }: HostDriver, places: Place[], manner: Manner = {}): Promise<void> {
  const { flings = false, letGo = true, rests = false } = manner;
  const found = phones.get(page) ?? findPhone(page);
  phones.set(page, found);
  const phone = await found;
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", points: Place[]) =>
    phone.session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: points.map(([x, y]) => ({ x: x + phone.x, y: y + phone.y })),
    });
  const [start = [0, 0], ...others] = places;
  let from: Place = start;
  await touch("touchStart", [from]);
  const steps = 10;
  for (const to of others) {
    for (let step = 1; step <= steps; step++) {
      const at = (axis: 0 | 1) => from[axis] + ((to[axis] - from[axis]) * step) / steps;
      const move = touch("touchMove", [[at(0), at(1)]]);
      if (!flings) await move;
    }
    from = to;
  }
  if (rests) await page.waitForTimeout(200);
  if (letGo) await touch("touchEnd", []);
}

/** Taps the same place as fast as a finger can, wherever the control has gone meanwhile. */
export async function tapQuickly(control: Locator, times: number): Promise<void> {
  await control.hover(); // once it rests
  const { mouse } = control.page();
  for (let clickCount = 1; clickCount <= times; clickCount++) {
    await mouse.down({ clickCount });
    await mouse.up({ clickCount });
    await control.page().waitForTimeout(120);
  }
}

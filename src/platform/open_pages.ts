import type { PageContext } from "./page_context";

export interface Container {
  page: PageContext;
  element: HTMLElement;
  isPopUp: boolean;
  /** Whether the page is on its way in or out, and shows what lies below it. */
  isMoving: boolean;
  /** The page that could be seen when this one opened. Others may lie under a native page. */
  below: Container | null;
}

/** The open pages, the latest shown last. */
export const containers = new Map<string, Container>();
/** Closed pages that are still on their way out. */
export const leaving = new Set<Container>();

/** The module's page that lies on top, also while a native page covers it; null when none is open. */
export function topPage(): PageContext | null {
  return [...containers.values()].at(-1)?.page ?? null;
}

export function setMoving(container: Container, isMoving: boolean): void {
  container.isMoving = isMoving;
  container.element.toggleAttribute("data-moving", isMoving);
  drawWhatIsSeen();
}

/** Covered pages cost nothing while they aren't drawn. A pop-up, and a page in motion, cover nothing. */
export function drawWhatIsSeen(): void {
  const all = [...containers.values(), ...leaving];
  const isSeen = (container: Container): boolean =>
    container.isMoving ||
    container.page.isShown ||
    all.some((other) => other.below === container && (other.isPopUp || other.isMoving) && isSeen(other));
  for (const container of all) container.element.classList.toggle("covered", !isSeen(container));
}

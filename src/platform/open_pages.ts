import type { PageContext } from "./page_context";
import { PageSlide } from "./page_motion";

export interface Container {
  page: PageContext;
  element: HTMLElement;
  isPopUp: boolean;
  /** Set while the page is on its way in or out, and shows what lies below it. */
  slide: PageSlide | null;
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

export function beginSlide(container: Container, place: number): PageSlide {
  const below: HTMLElement[] = [];
  for (let page = container.below; page; page = page.isPopUp ? page.below : null) below.push(page.element);
  container.slide = new PageSlide(container.element, below, place);
  container.element.toggleAttribute("data-moving", true);
  drawWhatIsSeen();
  return container.slide;
}

export function endSlide(container: Container): void {
  container.slide?.end();
  container.slide = null;
  container.element.toggleAttribute("data-moving", false);
  drawWhatIsSeen();
}

/** Covered pages cost nothing while they aren't drawn. A pop-up, and a page in motion, cover nothing. */
export function drawWhatIsSeen(): void {
  const all = [...containers.values(), ...leaving];
  const isSeen = (container: Container): boolean =>
    container.slide !== null ||
    container.page.isShown ||
    all.some((other) => other.below === container && (other.isPopUp || other.slide) && isSeen(other));
  for (const container of all) container.element.classList.toggle("covered", !isSeen(container));
}

/** Whether anything between the touched element and the given one is scrolled down, so that a pull belongs to it. */
export function isScrolledDown(touched: EventTarget | null, until: Element): boolean {
  for (let element = touched as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
    if (element === until) return false;
  }
  return false;
}

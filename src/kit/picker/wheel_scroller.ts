import { listen } from "#platform/listen";
import { dragWithMouse } from "./mouse_drag";

/** Beyond a quarter turn a row is behind the wheel. */
const quarterTurn = Math.PI / 2;
/** How far the eye is from the wheel, in pixels: nearer looks more bulging. */
const eyeDistance = 700;

/**
 * Makes a wheel of a scroller: the browser scrolls it, with its own momentum and snap points, and this bends its
 * rows around a cylinder and tells which of them stands in the middle.
 */
export class WheelScroller {
  /** The row that the picker knows to be in the middle. */
  #told = -1;
  /** The row that the wheel turns to by itself, after a tap or a drag. */
  #goal: number | null = null;
  #lastSpin = Number.NEGATIVE_INFINITY;
  #bent: Element[] = [];
  #chosen: Element | undefined;

  /** The scroller's first child holds the rows, all of one height, each with one element in it that can be bent. */
  constructor(
    readonly element: HTMLElement,
    readonly rowHeight: number,
    readonly radius: number,
    readonly onTurn: (index: number) => void,
  ) {
    listen(element, "scroll", () => this.#scrolled());
    listen(element, "touchstart", () => this.#forgetGoal());
    listen(element, "wheel", () => this.#forgetGoal());
    listen(element, "click", ({ target }) => {
      const index = this.#rows.findIndex((row) => row.contains(target as Node));
      if (index >= 0) this.#turnTo(index);
    });
    dragWithMouse(element, (momentum) => this.#turnTo(this.#rowAt(element.scrollTop + momentum)));
  }

  /** Shows a row that others chose, and whatever rows there are now. */
  show(index: number): void {
    if (index !== this.#told) this.#jump(index);
    this.#bend();
  }

  /** Stops the wheel where it is, or where it was sent, and tells the row in the middle. */
  settle(): number {
    const index = this.#goal ?? this.#rowAt(this.element.scrollTop);
    this.#jump(index);
    this.#bend();
    return index;
  }

  get #rows(): Element[] {
    return Array.from(this.element.firstElementChild?.children ?? []);
  }

  #jump(index: number): void {
    const { element } = this;
    this.#told = index;
    this.#forgetGoal();
    if (performance.now() - this.#lastSpin < 100) {
      // The momentum would carry the wheel on; a frame that can't be scrolled ends it.
      element.style.overflowY = "hidden";
      requestAnimationFrame(() => {
        element.style.overflowY = "";
      });
    }
    element.scrollTop = index * this.rowHeight;
  }

  #turnTo(index: number): void {
    this.#goal = index;
    this.element.scrollTo({ top: index * this.rowHeight, behavior: "smooth" });
    this.#tell(index);
  }

  #scrolled(): void {
    this.#bend();
    const { scrollTop } = this.element;
    if (scrollTop !== this.#told * this.rowHeight) this.#lastSpin = performance.now();
    if (this.#goal !== null) {
      const isUnderWay = Math.abs(scrollTop - this.#goal * this.rowHeight) >= 1;
      if (isUnderWay) return;
      this.#forgetGoal();
    }
    this.#tell(this.#rowAt(scrollTop));
  }

  #forgetGoal(): void {
    if (this.#goal === null) return;
    this.#goal = null;
    this.element.style.scrollSnapType = ""; // a drag has switched it off
  }

  #tell(index: number): void {
    if (index === this.#told) return;
    this.#told = index;
    this.onTurn(index);
  }

  #rowAt(scrollTop: number): number {
    return Math.max(0, Math.min(Math.round(scrollTop / this.rowHeight), this.#rows.length - 1));
  }

  #bend(): void {
    const { scrollTop } = this.element;
    const middle = this.#rowAt(scrollTop);
    const reach = Math.ceil((this.radius * quarterTurn) / this.rowHeight);
    const first = Math.max(0, middle - reach);
    const near = this.#rows.slice(first, middle + reach + 1);
    for (const row of this.#bent) if (!near.includes(row)) bend(row, "");
    for (const [index, row] of near.entries()) bend(row, this.#placeOf((first + index) * this.rowHeight - scrollTop));
    this.#bent = near;
    this.#mark(this.#rows[middle]);
  }

  #mark(row: Element | undefined): void {
    if (row === this.#chosen) return;
    this.#chosen?.removeAttribute("aria-selected");
    row?.setAttribute("aria-selected", "true");
    this.#chosen = row;
  }

  /** Moves a row from its place in the flat list to its place on the wheel. */
  #placeOf(distance: number): string {
    const angle = Math.max(-quarterTurn, Math.min(distance / this.radius, quarterTurn));
    const size = eyeDistance / (eyeDistance + this.radius * (1 - Math.cos(angle)));
    const shift = this.radius * Math.sin(angle) * size - distance;
    return `translateY(${shift.toFixed(2)}px) scale(${size.toFixed(4)}) perspective(${eyeDistance}px) rotateX(${-angle.toFixed(4)}rad)`;
  }
}

/** What is in the row moves, not the row itself: it would take its snap point along. */
function bend(row: Element, transform: string): void {
  (row.firstElementChild as HTMLElement).style.transform = transform;
}

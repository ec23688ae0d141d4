/** Whatever can be tapped: a view that isn't a button says so with `data-tap`. */
export const tappable = "button, [role=button], [data-tap]";

const takenTaps = new WeakSet<Event>();

/**
 * For the click handlers of things that can lie in each other, such as a button on a card: the innermost takes the
 * tap, and only there the answer is true. Whoever just wants to know of a tap, say to hide the keyboard, still does.
 */
export function takeTap(click: Event): boolean {
  if (takenTaps.has(click)) return false;
  takenTaps.add(click);
  return true;
}

interface Size {
  width: number;
  height: number;
}

interface LabelPlace {
  left: number;
  top: number;
  /** Where the label lies, as seen from the element. */
  side: "above" | "below";
  /** How far from the label's left edge its arrow points at the element. */
  tip: number;
}

const margin = 10;
const distance = 9;
const tipInset = 20;

/** Finds room for a label: above the element, else below it, else at the top of the screen. */
export function placeLabel(element: Size & { left: number; top: number }, label: Size, screen: Size): LabelPlace {
  const topAbove = element.top - distance - label.height;
  const topBelow = element.top + element.height + distance;
  const fitsAbove = topAbove >= margin;
  const isBelow = !fitsAbove && topBelow + label.height <= screen.height - margin;

  const room = screen.width - label.width;
  const isTooWide = room < 2 * margin;
  const left = isTooWide ? room / 2 : clamp(element.left - label.width / 2, margin, room - margin);
  const tip = Math.min(Math.max(left, element.left) + tipInset, left + label.width - tipInset) - left;
  return {
    left,
    top: isBelow ? topBelow : Math.max(topAbove, margin),
    side: isBelow ? "below" : "above",
    tip,
  };
}

function clamp(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}

import { circle, type Picture, path, pick } from "./svg";

const glyphs = [
  [path("M12 2c1 4 6 6 6 12a6 6 0 0 1-12 0c0-3 2-4 2-7 2 1 3 2 3 4 1-2 2-5 1-9z", "#ff5a3c")],
  [path("M3 8l5 4 4-7 4 7 5-4-2 11H5z", "#ffab1a")],
  [circle(12, 14, 7, "#ffab1a"), path("M7 2h4l1 5h-3zM17 2h-4l-1 5h3z", "#ff7a45")],
  [path("M12 2l3 6.5 7 .8-5.200 4.800 1.400 7-6.200-3.500-6.200 3.500 1.400-7L2 9.300l7-.8z", "#3d8bff")],
];

/** Small icons of labels and boards: a flame, a crown, a medal, a star. */
export function drawIcon(number: number): Picture {
  return { width: 24, height: 24, shapes: pick(glyphs, number) };
}

/*
 * Compares the breathing button's easing curve with sampled values.
 */
import { expect, test } from "vitest";
import { customSpringInterpolator } from "./btn_animate_type_c_widget";

test("the spring overshoots, falls back and comes to rest", () => {
  // At 0.26 the sine peaks, giving 1 + 2^-2.6, about 1.165.
  const curve = [0, 0.1, 0.26, 0.5, 0.75, 1].map((progress) => customSpringInterpolator(0.52, progress));
  expect(curve.map((value) => value.toFixed(3))).toEqual(["0.000", "0.823", "1.165", "0.970", "1.005", "1.000"]);
});

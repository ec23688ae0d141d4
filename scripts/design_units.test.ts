import { expect, test } from "vitest";
import { convertUnits } from "./design_units";

test.each([
  ["padding: 12du -7.5du", "padding: 3.2vw -2vw"],
  ["font-size: 15sp", "font-size: calc(4vw / var(--text-scale, 1))"],
  ["font-size: 10sp", "font-size: calc(max(10px, 2.6667vw) / var(--text-scale, 1))"],
  ["margin: -12px 0px 24px", "margin: min(-12px, -2.5vw) 0px max(24px, 5vw)"],
  ["border: 1px solid #e8ebf0", "border: 1px solid #e8ebf0"],
  ["@media (min-width: 376px) {", "@media (min-width: 376px) {"],
])("%s", (css, plain) => expect(convertUnits(css)).toBe(plain));

/*
 * Checks the length of the reels, their resting prizes and that each holds all prizes, for one,
 * two and many.
 */
import { expect, test } from "vitest";
import { RafflePrizeList } from "#activity/play_records";
import { buildReels } from "./reels";

const reelsOf = (count: number) =>
  buildReels(Array.from({ length: count }, (_, index) => new RafflePrizeList({ name: String(index + 1) })));

// A single prize gets no resting cell of its own, hence 15 cells instead of 16.
test.each([
  [1, 15, ["1", "1", "1"]],
  [2, 16, ["1", "1", "2"]],
  [7, 16, ["1", "2", "3"]],
])("with %i prizes the reels have %i cells and rest on %j", (count, length, resting) => {
  const reels = reelsOf(count);
  expect(reels.map((reel) => reel.length)).toEqual([length, length, length]);
  expect(reels.map((reel) => reel.at(-1)?.name)).toEqual(resting);
  for (const reel of reels) expect(new Set(reel.map(({ name }) => name)).size).toBe(count);
});

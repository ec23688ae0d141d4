/*
 * Feeds frame times to the counter and checks its worst drop, average and count.
 */
import { expect, test } from "vitest";
import { FrameCounter } from "./frame_rate_monitor";

test("dropped frames are counted from the third frame on", () => {
  const counter = new FrameCounter();
  const add = (...frames: number[]) => {
    for (const milliseconds of frames) counter.add(milliseconds);
    return { worst: counter.worst, average: counter.average, count: counter.count };
  };
  expect(add(500, 500)).toEqual({ worst: 0, average: 0, count: 0 });
  // 49 ms drop 3 frames, the others none: (60 + 60 + 57) / 3 = 59.
  expect(add(15.9, 3, 49)).toEqual({ worst: 3, average: 59, count: 3 });
  counter.reset();
  // A reset doesn't skip two opening frames again.
  expect(add(16, 8, 8)).toEqual({ worst: 1, average: 59.67, count: 3 });
});

import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Countdown } from "./countdown";
import { CKTimeCountDowner } from "./time_count_downer";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  [3725, "01:02:05"],
  [360_000, "100:00:00"],
  [1.5, "00:00:02"],
  [0, "00:00:00"],
  [-7, "00:00:00"],
])("%f seconds are shown as %s", (seconds, text) => {
  expect(new CKTimeCountDowner(seconds).text).toBe(text);
});

test("the end is told once, and only by a countdown that ran", () => {
  const ended = vi.fn();
  new CKTimeCountDowner(0, ended);
  new CKTimeCountDowner(3, ended);
  new CKTimeCountDowner(2, ended).dispose();
  vi.advanceTimersByTime(2999);
  expect(ended).not.toHaveBeenCalled();
  vi.advanceTimersByTime(10_000);
  expect(ended).toHaveBeenCalledOnce();
});

test("time goes on while timers stand still", () => {
  const ended = vi.fn();
  const countDowner = new CKTimeCountDowner(3600, ended);
  vi.setSystemTime(Date.now() + 600_400);
  vi.advanceTimersByTime(1000);
  expect(countDowner.text).toBe("00:49:59");
  vi.advanceTimersByTime(600); // back in step with the clock
  expect(countDowner.text).toBe("00:49:58");
  vi.setSystemTime(Date.now() + 3_600_000);
  vi.advanceTimersByTime(1000);
  expect(countDowner.text).toBe("00:00:00");
  expect(ended).toHaveBeenCalledOnce();
});

test("shorter steps show hundredths of a second", () => {
  const countDowner = new CKTimeCountDowner(300, undefined, 150);
  vi.advanceTimersByTime(150);
  expect([countDowner.minute, countDowner.sec, countDowner.hundredth]).toEqual(["04", "59", "85"]);
});

test("the view writes its own text, and nothing around it is drawn again", () => {
  const drawn = vi.fn();
  const textOf = vi.fn(({ minute, sec }: CKTimeCountDowner) => `${minute}:${sec}`);
  const countDowner = new CKTimeCountDowner(65);
  const root = document.createElement("div");
  const Page = ({ unit }: { unit: string }) => {
    drawn();
    return <Countdown of={countDowner} text={(shown) => textOf(shown) + unit} />;
  };
  render(<Page unit="" />, root);
  expect(root.textContent).toBe("01:05");
  vi.advanceTimersByTime(6000);
  expect(root.textContent).toBe("00:59");
  expect(drawn).toHaveBeenCalledOnce();
  render(<Page unit="后" />, root);
  expect(root.textContent).toBe("00:59后");
  render(null, root);
  textOf.mockClear();
  vi.advanceTimersByTime(2000);
  expect(textOf).not.toHaveBeenCalled();
});

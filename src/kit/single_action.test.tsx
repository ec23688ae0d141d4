/*
 * Checks that useHostAction ignores a second tap while its action is pending and accepts one again
 * after ten seconds.
 */
import { render } from "preact";
import { afterEach, expect, test, vi } from "vitest";
import { useHostAction } from "./single_action";

afterEach(() => void vi.useRealTimers());

test("a host that does nothing at all leaves no dead button", async () => {
  vi.useFakeTimers();
  const action = vi.fn(() => new Promise(() => {}));
  let tap = async () => {};
  const Button = () => {
    ({ run: tap } = useHostAction(action));
    return null;
  };
  render(<Button />, document.createElement("div"));
  void tap();
  void tap();
  expect(action).toHaveBeenCalledTimes(1);
  // The async variant also runs the promise callbacks that free the button; moving the clock alone
  // would leave it busy.
  await vi.advanceTimersByTimeAsync(10_000);
  void tap();
  expect(action).toHaveBeenCalledTimes(2);
});

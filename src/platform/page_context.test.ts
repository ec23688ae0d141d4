/*
 * The answer stays pending, so the second tap gets the first one's promise; going to the
 * background empties the map, and the third tap asks anew.
 */
import { expect, test, vi } from "vitest";
import { PageContext } from "./page_context";

test("the host is asked once for what is to cover the page, and again by a user who is back from another app", () => {
  const page = new PageContext("1", "", null);
  const ask = vi.fn(() => new Promise(() => {}));
  const tap = () => void page.askOnce("Alipay", ask);
  tap();
  tap();
  expect(ask).toHaveBeenCalledTimes(1);
  page.tell("onBackground");
  page.tell("onForeground");
  tap();
  expect(ask).toHaveBeenCalledTimes(2);
});

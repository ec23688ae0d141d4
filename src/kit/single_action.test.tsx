import { render } from "preact";
import { expect, test, vi } from "vitest";
import { PageContext, PageContextProvider } from "#platform/page_context";
import { useHostAction } from "./single_action";

test("a host that never answers leaves no dead button", async () => {
  vi.useFakeTimers();
  const page = new PageContext("1", "", null);
  const action = vi.fn(() => new Promise(() => {}));
  let run = async () => {};
  const Button = () => {
    ({ run } = useHostAction(action));
    return null;
  };
  const root = document.createElement("div");
  render(
    <PageContextProvider value={page}>
      <Button />
    </PageContextProvider>,
    root,
  );
  const tap = async () => {
    await vi.advanceTimersByTimeAsync(100);
    void run();
  };
  await tap();
  await tap();
  expect(action).toHaveBeenCalledTimes(1);
  page.tell("onPageShow");
  await tap();
  expect(action).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(10_000);
  await tap();
  expect(action).toHaveBeenCalledTimes(3);
  render(null, root);
  vi.useRealTimers();
});

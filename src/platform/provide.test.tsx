import { type ComponentChild, render } from "preact";
import { expect, test, vi } from "vitest";
import { PageContext, PageContextProvider } from "./page_context";
import { useOwned } from "./provide";

test("what a view owns gets the page, begins in two steps around the first look, and ends with the view", async () => {
  const steps: string[] = [];
  const note = (step: string) => () => void steps.push(step);
  function View() {
    useOwned(({ name }) => {
      steps.push(`made for ${name}`);
      return { init: note("init"), afterFirstLook: note("after the first look"), dispose: note("disposed") };
    });
    steps.push("drawn");
    return null;
  }
  const root = document.createElement("div");
  const page = new PageContext("1", "a page", null);
  const draw = (view: ComponentChild) => render(<PageContextProvider value={page}>{view}</PageContextProvider>, root);

  draw(<View />);
  expect(steps).toEqual(["made for a page", "init", "drawn"]);
  await vi.waitFor(() => expect(steps.splice(0).at(-1)).toBe("after the first look"));
  draw(<View />);
  expect(steps).toEqual(["drawn"]);
  draw(null);
  expect(steps.splice(0).at(-1)).toBe("disposed");
  draw(<View />);
  draw(null); // before it was painted
  expect(steps.at(-1)).toBe("disposed");
});

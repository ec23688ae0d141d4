import { type ComponentChildren, render } from "preact";
import { PageContext, PageContextProvider } from "./page_context";

/** A page for unit tests, which the user is on. */
export const fakePage = () => new PageContext("1", "", null);

/** Draws a view as the content of a page, and gives the element around it. */
export function drawInPage(view: ComponentChildren, page = fakePage()): HTMLElement {
  const root = document.createElement("div");
  render(<PageContextProvider value={page}>{view}</PageContextProvider>, root);
  return root;
}

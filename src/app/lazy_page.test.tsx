/*
 * Checks that a lazy page replaces its loading state with its content.
 */
import { render } from "preact";
import { expect, it } from "vitest";
import { PageContext, PageContextProvider } from "#platform/page_context";
import { LazyPage, LazyPageView } from "./lazy_page";

it("shows a page whose code arrives just after the first drawing", async () => {
  const page = new LazyPage(async () => () => <p>content</p>);
  const root = document.createElement("div");
  // Loading starts before the drawing but ends after it, so the view must still reach the
  // component's state.
  page.load();
  render(
    <PageContextProvider value={new PageContext("1", "some/page", null)}>
      <LazyPageView page={page} />
    </PageContextProvider>,
    root,
  );
  await expect.poll(() => root.textContent).toBe("content");
});

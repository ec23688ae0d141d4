/*
 * Renders a list whose presenter is made anew with each drawing, then reloads it and changes its
 * filter in one go. The recorded filters show which presenter each request used.
 */
import { render } from "preact";
import { useState } from "preact/hooks";
import { expect, test, vi } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { PageContext, PageContextProvider } from "#platform/page_context";
import {
  AutoRefreshListViewController,
  RefreshListViewDataPresenter,
  UKAutoRefreshListView,
} from "./auto_refresh_list_view";

const asked = vi.fn<(filter: string) => void>();
const ask = async (filter: string) => {
  asked(filter);
  // Never settles, so the list stays at loading and only the requests themselves are looked at.
  return new Promise<never>(() => {});
};

class FilteredData extends RefreshListViewDataPresenter<string> {
  constructor(readonly filter: string) {
    super();
  }

  override fetchDataEntity = () => ask(this.filter);
}

test("a list reloads by the filter that was chosen at the same tap", async () => {
  fakeHost();
  asked.mockClear();
  const root = document.createElement("div");
  const context = new PageContext("1", "", null);
  const controller = new AutoRefreshListViewController();
  let choose = (_filter: string) => {};
  const Page = () => {
    const [filter, setFilter] = useState("all");
    // Hands the state setter out, so the test can change the filter from outside the component.
    choose = setFilter;
    return (
      <UKAutoRefreshListView
        controller={controller}
        dataPresenter={new FilteredData(filter)}
        itemPresenter={{ rowCount: () => 0, items: () => null }}
      />
    );
  };
  render(
    <PageContextProvider value={context}>
      <Page />
    </PageContextProvider>,
    root,
  );
  // Called before the filter changes, yet the reload waits for a timer, by which time the page is
  // drawn with "new".
  controller.reload();
  choose("new");
  await expect.poll(() => asked.mock.calls).toEqual([["all"], ["new"]]);
  render(null, root);
});

/*
 * Checks how a presenter's sections become one flat array of rows, and that a second build with
 * the same builder reuses them. The tests share one presenter, whose taps land in the module's
 * `taps`.
 */
import { render } from "preact";
import { expect, it } from "vitest";
import { ListViewItemBuilder, type RefreshListViewItemIPresenter } from "./list_view_item_builder";

const taps: string[] = [];
const presenter: RefreshListViewItemIPresenter = {
  sectionCount: () => 2,
  // Section 0 is empty, yet its header must still appear.
  rowCount: (section) => [0, 2][section] ?? 0,
  items: (section, row) => `row ${section}.${row}`,
  headerWidget: () => "top",
  sectionHeader: (section) => `section ${section}`,
  itemShouldTap: (_, row) => row === 1,
  itemOnTap: (section, row) => taps.push(`${section}.${row}`),
};

it("shows sections with their decorations and tells which row was tapped", () => {
  const root = document.createElement("ul");
  const rows = new ListViewItemBuilder().build(presenter);
  render(
    rows.map((row) => <li key={row}>{row.createWidget()}</li>),
    root,
  );
  const texts = [...root.children].map(({ textContent }) => textContent);
  expect(texts).toEqual(["top", "section 0", "section 1", "row 1.0", "row 1.1"]);
  // With `itemShouldTap` false, row 1.0 is drawn without a button, so one click happens.
  for (const tappable of root.querySelectorAll<HTMLElement>("[role=button]")) tappable.click();
  expect(taps).toEqual(["1.1"]);
});

it("keeps the rows of places that stay", () => {
  const builder = new ListViewItemBuilder();
  // The last row moves from index 4 to 6 when section 0 gets two rows, but its key stays `1+1`.
  const before = builder.build(presenter);
  const after = builder.build({ ...presenter, rowCount: () => 2 });
  expect(after.at(-1)).toBe(before.at(-1));
});

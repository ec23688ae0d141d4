/*
 * Shows a list fed by two presenters: one fetches numbers, the other turns them into rows and a
 * header. Each number is the count of the load that brought it, so the small print in a row tells
 * which fetch it is from. The buttons act on the list through the controller, and a tapped row is
 * told in the header.
 */
import { useState } from "preact/hooks";
import {
  AutoRefreshListViewController,
  RefreshListViewDataPresenter,
  UKAutoRefreshListView,
} from "#kit/list/auto_refresh_list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { wait } from "#platform/time";
import css from "./demo_page.module.css";

class NumberPresenter extends RefreshListViewDataPresenter<number> {
  #loads = 0;

  override async fetchDataEntity() {
    await wait(300);
    // Counted up first, so the rows of the first load carry 1, the number that NumberRow looks
    // for.
    const load = ++this.#loads;
    // Pages below 3 are full with 20 rows; from page 3 on there are 5.
    const list = Array.from({ length: this.pageNum < 3 ? 20 : 5 }, () => load);
    // Being offline is reported through `success`, not thrown.
    return { success: navigator.onLine, list };
  }
}

function NumberRow({ row, load }: { row: number; load: number | undefined }) {
  // Rows count from 0, so this is the one labelled 3. It throws only while its number is 1.
  if (row === 2 && load === 1) throw new Error("This row is broken on purpose, until the next load");
  return (
    <div class={css.card} style={{ height: "72px" }}>
      第 {row + 1} 行<small> {load}</small>
    </div>
  );
}

/** A list that has presenters in place of a provider. */
export function PresentedListDemo() {
  const [controller] = useState(() => new AutoRefreshListViewController());
  // Kept in state, since a tap renders the page again and a new presenter would lose its rows and
  // its count.
  const [data] = useState(() => new NumberPresenter());
  const [tapped, setTapped] = useState(0);
  const list = (
    <UKAutoRefreshListView
      controller={controller}
      dataPresenter={data}
      itemPresenter={{
        rowCount: () => data.dataList.length,
        sectionHeader: () => (
          <div class={css.card}>
            {data.dataList.length} rows, tapped {tapped}
          </div>
        ),
        items: (_, row) => <NumberRow row={row} load={data.dataList[row]} />,
        itemOnTap: (_, row) => setTapped(row + 1),
      }}
    />
  );
  return (
    <PageFrame
      bar={
        <>
          <UKNavigationBar title="List with presenters" />
          <div class={css.buttons}>
            <button type="button" onClick={() => controller.reload()}>
              Reload list
            </button>
            <button type="button" onClick={() => controller.refresh()}>
              Refresh list
            </button>
          </div>
        </>
      }
    >
      {list}
    </PageFrame>
  );
}

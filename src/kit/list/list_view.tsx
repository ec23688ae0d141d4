import type { ComponentChildren } from "preact";
import { useState } from "preact/hooks";
import { type PageContext, usePageContext } from "#platform/page_context";
import { UKPageView } from "../page/page_view";
import type { UKBaseItemAdapter } from "./item_adapter";
import { ListFooter } from "./list_footer";
import css from "./list_view.module.css";
import type { UKListViewProvider } from "./list_view_provider";
import { RefreshScroller } from "./refresh_scroller";
import { VirtualList } from "./virtual_list";

// biome-ignore lint/suspicious/noExplicitAny: the view doesn't look into the rows
export type AnyListProvider = UKListViewProvider<any>;

interface Props<P extends AnyListProvider> {
  create: (page: PageContext) => P;
  frame?: (content: ComponentChildren, provider: P) => ComponentChildren;
  /** What scrolls away above the rows. */
  header?: (provider: P) => ComponentChildren;
  columns?: number;
  rowHeight?: number;
  /** For the area of all rows, such as room at its sides. */
  rowsClass?: string;
}

/** A page whose content is a list. */
export function UKListView<P extends AnyListProvider>({ create, frame, ...list }: Props<P>) {
  return (
    <UKPageView create={create} frame={frame}>
      {(provider) => <UKList provider={provider} {...list} />}
    </UKPageView>
  );
}

interface ListProps<P extends AnyListProvider> extends Omit<Props<P>, "create" | "frame"> {
  provider: P;
  /** The rows to show when they aren't the provider's data themselves; a new array draws them again. */
  rows?: readonly UKBaseItemAdapter[];
}

/** The loaded rows of a provider: refreshed by pulling, going on at their end. */
export function UKList<P extends AnyListProvider>({
  provider,
  rows: otherRows,
  header,
  columns,
  rowHeight,
  rowsClass,
}: ListProps<P>) {
  const page = usePageContext();
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const rows: readonly UKBaseItemAdapter[] = otherRows ?? provider.data ?? [];
  const renderRow = (index: number) => {
    const row = rows[index];
    row?.updateIndex(page, index);
    return row?.createWidget();
  };
  return (
    <RefreshScroller
      canRefresh={provider.enablePullDown}
      onRefresh={() => provider.onRefresh()}
      class={provider.isChoosing ? css.choosing : ""}
      onScroller={(element) => {
        provider.scroller = element;
        setScroller(element);
      }}
    >
      {header?.(provider)}
      {scroller && (
        <VirtualList
          scroller={scroller}
          rows={rows}
          renderRow={renderRow}
          onSeen={(seen) => provider.seeRows(seen)}
          version={otherRows ?? provider.version}
          columns={columns}
          rowHeight={rowHeight}
          class={rowsClass}
        />
      )}
      {scroller && provider.enablePullUp && <ListFooter provider={provider} scroller={scroller} />}
    </RefreshScroller>
  );
}

import {
  elementScroll,
  measureElement,
  observeElementOffset,
  observeElementRect,
  Virtualizer,
} from "@tanstack/virtual-core";
import { Component, type ComponentChildren, type RefObject } from "preact";
import { useLayoutEffect, useReducer, useRef, useState } from "preact/hooks";

interface Props {
  scroller: HTMLElement;
  rows: readonly object[];
  /** Draws a row; it is called again for rows on the screen when `version` changes. */
  renderRow: (index: number) => ComponentChildren;
  version: unknown;
  /** Rows stand side by side in so many columns, each under the shortest one. */
  columns?: number;
  /** The likely height of a row, until it has been measured. */
  rowHeight?: number;
}

const rowIds = new WeakMap<object, number>();
let lastRowId = 0;

/** The same number for the same row, wherever it moves to, so that its measured height goes with it. */
function idOf(row: object | undefined): number {
  if (!row) return 0;
  const id = rowIds.get(row) ?? ++lastRowId;
  rowIds.set(row, id);
  return id;
}

/** Rows of any height, of which only those near the screen exist. */
export function VirtualList({ scroller, rows, renderRow, version, columns = 1, rowHeight = 140 }: Props) {
  const list = useRef<HTMLDivElement>(null);
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  const [virtualizer] = useState(
    () => new Virtualizer<HTMLElement, HTMLElement>({ ...noRows, onChange: () => redraw() }),
  );
  const scrollMargin = useScrollMargin(list, scroller);
  virtualizer.setOptions({
    count: rows.length,
    getScrollElement: () => scroller,
    estimateSize: () => rowHeight,
    getItemKey: (index) => idOf(rows[index]),
    lanes: columns,
    overscan: 4,
    scrollMargin,
    observeElementRect,
    observeElementOffset,
    scrollToFn: elementScroll,
    measureElement,
    onChange: () => redraw(),
  });
  useLayoutEffect(() => virtualizer._didMount(), [virtualizer]);
  useLayoutEffect(() => virtualizer._willUpdate());

  const width = `${100 / columns}%`;
  return (
    <div ref={list} style={{ position: "relative", height: `${virtualizer.getTotalSize()}px` }}>
      {virtualizer.getVirtualItems().map(({ key, index, start, lane }) => (
        <div
          key={key}
          data-index={index}
          ref={(element) => virtualizer.measureElement(element)}
          style={{
            position: "absolute",
            top: 0,
            left: `${(lane * 100) / columns}%`,
            width,
            transform: `translateY(${start - scrollMargin}px)`,
          }}
        >
          <Row row={rows[index]} index={index} version={version} renderRow={renderRow} />
        </div>
      ))}
    </div>
  );
}

const noRows = {
  count: 0,
  getScrollElement: () => null,
  estimateSize: () => 0,
  observeElementRect,
  observeElementOffset,
  scrollToFn: elementScroll,
};

interface RowProps {
  row: object | undefined;
  index: number;
  version: unknown;
  renderRow: (index: number) => ComponentChildren;
}

/** Scrolling moves rows without drawing them again. */
class Row extends Component<RowProps> {
  override shouldComponentUpdate({ row, index, version }: RowProps): boolean {
    return row !== this.props.row || index !== this.props.index || version !== this.props.version;
  }

  override render({ index, renderRow }: RowProps) {
    return renderRow(index);
  }
}

/** How far the rows stand below the start of what scrolls: what is above them may grow. */
function useScrollMargin(list: RefObject<HTMLElement | null>, scroller: HTMLElement): number {
  const [margin, setMargin] = useState(0);
  useLayoutEffect(() => {
    const measure = () => {
      if (!list.current) return;
      const top = list.current.getBoundingClientRect().top - scroller.getBoundingClientRect().top + scroller.scrollTop;
      setMargin(Math.round(top));
    };
    measure();
    const observer = new ResizeObserver(measure);
    for (const sibling of list.current?.parentElement?.children ?? []) {
      if (sibling !== list.current) observer.observe(sibling);
    }
    return () => observer.disconnect();
  }, [scroller]);
  return margin;
}

import {
  elementScroll,
  measureElement,
  observeElementOffset,
  observeElementRect,
  Virtualizer,
} from "@tanstack/virtual-core";
import { Component, type ComponentChildren, type RefObject } from "preact";
import { useEffect, useLayoutEffect, useMemo, useReducer, useRef, useState } from "preact/hooks";
import { ErrorBoundary } from "#platform/error_boundary";
import { reportError } from "#platform/errors";
import { listen, observeSize, together } from "#platform/listen";
import { useFirstPaint } from "../first_paint";

interface Props {
  scroller: HTMLElement;
  rows: readonly object[];
  /** Draws a row; it is called again for rows on the screen when `version` changes. */
  renderRow: (index: number) => ComponentChildren;
  version: unknown;
  /** Is told which rows the user sees, whenever they are others. */
  onSeen?: (rows: { first: number; last: number }) => void;
  /** How many columns there are. Each further row goes under the shortest one. */
  columns?: number;
  /** The likely height of a row, until it has been measured. */
  rowHeight?: number;
  /** For the area of all rows, such as room at its sides. */
  class?: string;
}

/** How many rows beyond each edge of the screen are there before they are scrolled into view. */
const rowsAhead = 4;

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
export function VirtualList({
  scroller,
  rows,
  renderRow,
  version,
  onSeen,
  columns = 1,
  rowHeight = 140,
  class: extra,
}: Props) {
  const list = useRef<HTMLDivElement>(null);
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  const [virtualizer] = useState(() => new Virtualizer<HTMLElement, HTMLElement>({ ...domParts, ...noRows }));
  // Rows that take the place of others after a reload are probably as high: the list keeps its place.
  const [heights] = useState<number[]>([]);
  const getItemKey = useMemo(() => (index: number) => idOf(rows[index]), [rows, version]);
  const scrollMargin = useScrollMargin(list, scroller);
  const [initialRect] = useState(() => ({ width: innerWidth, height: scroller.clientHeight || innerHeight }));
  const isPainted = useFirstPaint();
  virtualizer.setOptions({
    ...domParts,
    count: rows.length,
    getScrollElement: () => scroller,
    initialRect,
    estimateSize: (index) => heights[index] ?? rowHeight,
    measureElement: (element, entry, instance) => {
      const height = measureElement(element, entry, instance);
      heights[instance.indexFromElement(element)] = height;
      return height;
    },
    getItemKey,
    lanes: columns,
    overscan: isPainted ? rowsAhead : 0,
    scrollMargin,
    onChange: () => redraw(),
  });
  // What the user sees stays when a row above it gets another height. The virtualizer itself would do so from where he
  // was a frame ago, and undo a jump to other rows.
  virtualizer.shouldAdjustScrollPositionOnItemSizeChange = ({ start }, change) => {
    if (start < scroller.scrollTop) scroller.scrollTop += change / columns;
    return false;
  };
  useLayoutEffect(() => virtualizer._didMount(), [virtualizer]);
  useLayoutEffect(() => virtualizer._willUpdate());
  const { startIndex: first = 0, endIndex: last = 0 } = virtualizer.range ?? {};
  useEffect(() => onSeen?.({ first, last }), [first, last]);
  useReadersRow(scroller, virtualizer);

  const width = `${100 / columns}%`;
  return (
    <div ref={list} class={extra} style={{ position: "relative", height: `${virtualizer.getTotalSize()}px` }}>
      {virtualizer.getVirtualItems().map(({ key, index, start, lane }) => (
        <div
          key={key}
          data-index={index}
          ref={virtualizer.measureElement}
          style={{
            position: "absolute",
            contain: "layout style",
            top: `${start - scrollMargin}px`,
            left: `${(lane * 100) / columns}%`,
            width,
          }}
        >
          <Row row={rows[index]} index={index} version={version} renderRow={renderRow} />
        </div>
      ))}
    </div>
  );
}

const domParts = { observeElementRect, observeElementOffset, scrollToFn: elementScroll };
const noRows = { count: 0, getScrollElement: () => null, estimateSize: () => 0 };

interface RowProps {
  row: object | undefined;
  index: number;
  version: unknown;
  renderRow: (index: number) => ComponentChildren;
}

/** Scrolling brings and takes rows without drawing the others again; a row that can't be drawn leaves no gap. */
class Row extends Component<RowProps> {
  override shouldComponentUpdate({ row, index, version }: RowProps): boolean {
    return row !== this.props.row || index !== this.props.index || version !== this.props.version;
  }

  override render({ index, version, renderRow }: RowProps) {
    return (
      <ErrorBoundary onError={reportError} fallback={() => null} version={version}>
        <RowContent index={index} renderRow={renderRow} />
      </ErrorBoundary>
    );
  }
}

function RowContent({ index, renderRow }: Pick<RowProps, "index" | "renderRow">) {
  return renderRow(index);
}

/** On a phone that is turned or unfolded all rows get other heights: whoever has scrolled goes on reading where he was. */
function useReadersRow(scroller: HTMLElement, virtualizer: Virtualizer<HTMLElement, HTMLElement>): void {
  useLayoutEffect(() => {
    let { clientWidth: width } = scroller;
    let row = -1; // as long as he sees what stands above the rows
    const noteRow = () => {
      const { index = -1, start = 0 } = virtualizer.getVirtualItemForOffset(scroller.scrollTop) ?? {};
      row = start <= scroller.scrollTop ? index : -1;
    };
    const keepRow = () => {
      const { clientWidth } = scroller;
      if (clientWidth === width || clientWidth === 0) return; // covered pages have none
      width = clientWidth;
      if (row >= 0) virtualizer.scrollToIndex(row, { align: "start" });
    };
    return together(listen(scroller, "scroll", noteRow), observeSize(scroller, keepRow));
  }, [scroller]);
}

/** How far the rows stand below the start of what scrolls: what is above them may grow. */
function useScrollMargin(list: RefObject<HTMLElement | null>, scroller: HTMLElement): number {
  const [margin, setMargin] = useState(() => heightAbove(scroller));
  useLayoutEffect(() => {
    const content = list.current?.parentElement;
    if (!content) return;
    let last = offsetWithin(scroller, list.current);
    setMargin(last);
    // Some browsers hold on to what is read when something above it grows, but not always.
    let place = scroller.scrollTop;
    const notePlace = () => {
      place = scroller.scrollTop;
    };
    const measure = () => {
      const now = offsetWithin(scroller, list.current);
      if (now !== last && place > last && scroller.scrollTop === place) scroller.scrollTop += now - last;
      place = scroller.scrollTop;
      last = now;
      setMargin(now);
    };
    return together(listen(scroller, "scroll", notePlace), observeSize(content, measure));
  }, [scroller]);
  return margin;
}

/** What stands above the rows is there before them. */
function heightAbove({ firstElementChild: content }: HTMLElement): number {
  const last = content?.lastElementChild;
  return last instanceof HTMLElement ? last.offsetTop + last.offsetHeight : 0;
}

/** Offsets leave a pull of the content, which is a transform, out of account. */
function offsetWithin(scroller: HTMLElement, element: HTMLElement | null): number {
  let offset = 0;
  for (let part = element; part && part !== scroller; part = part.offsetParent as HTMLElement | null) {
    offset += part.offsetTop;
  }
  return offset;
}

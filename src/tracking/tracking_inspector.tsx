/*
 * Draws a debugging layer that shows which tracked element lies under the finger and what it would
 * report. A press collects the elements at that point into state, and each animation frame redraws
 * their outlines and the label from fresh measurements. The events come from the trackedEvents map
 * that the tracked elements fill; the same press, if held, hands the event of the smallest one to
 * the caller.
 */
import { useEffect, useLayoutEffect, useReducer, useRef, useState } from "preact/hooks";
import type { JsonMap } from "#json/json_safety";
import { textForm } from "#json/text_form";
import { placeLabel } from "./inspector_label";
import { trackedEvents } from "./tracker_container";
import css from "./tracking_inspector.module.css";

/**
 * In milliseconds; the two distances below are in CSS pixels.
 */
const longPress = 500;
const dragFrom = 10;
const edge = 1;

interface Props {
  onLongPress: (event: JsonMap) => void;
}

/**
 * Lies over the whole screen and tells which event the element under the finger reports: the smallest tracked
 * one is marked, what lies around it is outlined. A long press hands its event on.
 */
export function TrackerInfoInspector({ onLongPress }: Props) {
  const layer = useRef<HTMLDivElement>(null);
  const [candidates, setCandidates] = useState<Element[]>([]);
  // Kept in a ref, as a change of it needs no redraw and the handlers of later drawings must see
  // the same timer.
  const touch = useRef({ x: 0, y: 0, timer: 0 }).current;
  useEveryFrame(); // what is marked may move or go

  const press = ({ clientX: x, clientY: y }: PointerEvent) => {
    const found = candidatesAt(x, y, layer.current);
    setCandidates(found);
    const upload = () => {
      // Looked up when the time is over, not at the press: an element that has left the document
      // by then reports nothing, nor does one without an event.
      const event = found[0]?.isConnected && trackedEvents.get(found[0]);
      if (event) onLongPress(event.toJson());
    };
    // A second finger may come down before the first is lifted, and its timer would otherwise fire
    // as well.
    clearTimeout(touch.timer);
    Object.assign(touch, { x, y, timer: setTimeout(upload, longPress) });
  };
  // Measured from where the press began. A shift of 6 by 8 is exactly 10 and still counts as
  // holding still.
  const hasMoved = ({ clientX, clientY }: PointerEvent) => Math.hypot(clientX - touch.x, clientY - touch.y) > dragFrom;
  const move = (event: PointerEvent) => {
    if (hasMoved(event)) clearTimeout(touch.timer);
  };
  /** A swipe from the screen's edge clears the marks. */
  const release = (event: PointerEvent) => {
    clearTimeout(touch.timer);
    const { x, y } = touch;
    // Judges the starting point, not the end: with a window 375 wide, a swipe that began at x 1 or
    // 374 came from the edge.
    const fromInside = x > edge && y > edge && x < window.innerWidth - edge && y < window.innerHeight - edge;
    if (hasMoved(event) && !fromInside) setCandidates([]);
  };

  const [selected, ...others] = candidates.filter((element) => element.isConnected);
  // Once the smallest element is gone, nothing is marked; the next larger one doesn't take its
  // place.
  const isShown = selected !== undefined && selected === candidates[0];
  return (
    <div
      ref={layer}
      class={css.layer}
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={release}
      onPointerCancel={release}
    >
      {isShown && <Outline element={selected} class={css.selected} />}
      {isShown && others.map((element, index) => <Outline key={index} element={element} />)}
      {isShown && <Label element={selected} />}
    </div>
  );
}

/**
 * The elements at a point from the smallest tracked one up to the largest. Where nothing is tracked, only the
 * largest.
 */
function candidatesAt(x: number, y: number, inspector: Element | null): Element[] {
  // The inspector covers the screen and would be found at every point, so its own elements are
  // dropped before sorting.
  const elements = document
    .elementsFromPoint(x, y)
    .filter((element) => !inspector?.contains(element))
    .map((element) => ({ element, area: areaOf(element) }))
    .sort((one, other) => one.area - other.area)
    .map(({ element }) => element);
  // Without a tracked element the index is -1, and slice(-1) keeps just the last, largest one.
  // With areas 10, 50 and 900 of which 50 is tracked, the result is 50 and 900.
  const first = elements.findIndex((element) => trackedEvents.has(element));
  return elements.slice(first);
}

function areaOf(element: Element): number {
  const { width, height } = element.getBoundingClientRect();
  return width * height;
}

function Outline({ element, class: extra = "" }: { element: Element; class?: string }) {
  const { left, top, width, height } = element.getBoundingClientRect();
  const style = { left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` };
  return <div class={`${css.outline} ${extra}`} style={style} />;
}

function Label({ element }: { element: Element }) {
  const box = useRef<HTMLDivElement>(null);
  const event = trackedEvents.get(element);
  // Has no dependency list, so it runs after each drawing and the label follows its element. The
  // label must be laid out before its size can be read, and a layout effect still moves it before
  // the browser paints.
  useLayoutEffect(() => {
    if (!box.current) return;
    const { offsetWidth: width, offsetHeight: height, style } = box.current;
    const screen = { width: window.innerWidth, height: window.innerHeight };
    const place = placeLabel(element.getBoundingClientRect(), { width, height }, screen);
    style.transform = `translate(${place.left}px, ${place.top}px)`;
    style.setProperty("--tip", `${place.tip}px`);
    box.current.dataset.side = place.side;
  });
  return (
    <div ref={box} class={css.label}>
      <p>{event ? textForm(event.toJson()) : "nope"}</p>
    </div>
  );
}

function useEveryFrame(): void {
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  useEffect(() => {
    let request = requestAnimationFrame(function frame() {
      redraw();
      // Each frame stores the request for the next, so that the cleanup cancels the one that is
      // pending.
      request = requestAnimationFrame(frame);
    });
    return () => cancelAnimationFrame(request);
  }, []);
}

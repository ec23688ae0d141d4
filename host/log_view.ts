/*
 * Draws the log as a list with a checkbox for each kind, a text filter and a button to clear it.
 * Changes of the log are gathered into one delayed drawing, while the filter and the checkboxes
 * draw at once. Each drawing filters all entries anew but uses the rows made before.
 */
import { find, make, readable } from "./dom";
import { type Log, type LogEntry, type LogKind, logKinds } from "./log";

/** The log beside the phone: kinds to switch on and off, a text filter, and entries that open on a click. */
export function showLog(log: Log): void {
  const shownKinds = new Set<LogKind>(logKinds.filter((kind) => kind !== "signing"));
  // Keeps one row per entry, so a row that is open stays open when the list is drawn again. The
  // map is weak: rows go when the log drops their entries.
  const rows = new WeakMap<LogEntry, HTMLDetailsElement>();
  const list = find("#log");
  const search = make("input", { type: "search", placeholder: "Filter the log", oninput: () => draw() });
  const kinds = logKinds.map((kind) => {
    const box = make("input", { type: "checkbox", checked: shownKinds.has(kind) });
    box.onchange = () => {
      if (box.checked) shownKinds.add(kind);
      else shownKinds.delete(kind);
      draw();
    };
    return make("label", {}, box, kind);
  });
  find("#log-controls").append(search, make("button", { textContent: "Clear", onclick: () => log.clear() }), ...kinds);

  // The module runs on the same thread: drawing seldom leaves the time to it.
  let willDraw = false;
  log.onChange = () => {
    if (willDraw) return;
    willDraw = true;
    setTimeout(() => {
      // Cleared before drawing, so a change from now on plans the next drawing.
      willDraw = false;
      draw();
    }, 250);
  };

  function draw(): void {
    const wanted = search.value.toLowerCase();
    const shown = log.entries.filter(
      (entry) => shownKinds.has(entry.kind) && (wanted === "" || textOf(entry).includes(wanted)),
    );
    // Measured before the rows are replaced, as that changes the height. Within 20px of the end
    // the list follows new entries; further up it stays where the reader is.
    const isAtEnd = list.scrollTop + list.clientHeight > list.scrollHeight - 20;
    // The limit comes after the filter, so these are the last 300 that match.
    list.replaceChildren(...shown.slice(-300).map(rowOf));
    if (isAtEnd) list.scrollTop = list.scrollHeight;
  }

  function rowOf(entry: LogEntry): HTMLDetailsElement {
    const row = rows.get(entry) ?? makeRow(entry);
    rows.set(entry, row);
    // Set at each drawing, because an entry can fail after its row was made.
    row.classList.toggle("failed", entry.hasFailed === true);
    return row;
  }
}

function textOf(entry: LogEntry): string {
  return `${entry.kind} ${entry.name} ${JSON.stringify(entry.sent)}`.toLowerCase();
}

function makeRow(entry: LogEntry): HTMLDetailsElement {
  const time = new Date(entry.time).toTimeString().slice(0, 8);
  const summary = make(
    "summary",
    {},
    make("small", { textContent: time }),
    make("i", { textContent: entry.kind }),
    entry.name,
  );
  const row = make("details", { className: entry.kind }, summary);
  row.ontoggle = () => {
    // The text is made anew at each opening, so an answer that came meanwhile is shown.
    row.querySelector("pre")?.remove();
    if (!row.open) return;
    const answer = entry.answer === undefined ? "" : `\n\nanswer ${readable(entry.answer)}`;
    row.append(make("pre", { textContent: readable(entry.sent) + answer }));
  };
  return row;
}

import type { ComponentChildren } from "preact";

const card = { background: "white", borderRadius: "12px", overflow: "hidden" };

/** The plain white card of a row. */
export function UKBaseItemContainer({ children }: { children: ComponentChildren }) {
  return <div style={card}>{children}</div>;
}

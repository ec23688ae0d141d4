import { du } from "./screen_util";

interface Props {
  text: string | number | null | undefined;
  /** The width that it may take, in units of the design. */
  room: number;
}

/** An amount is written smaller where it has no room: without its last digits it would be another one. */
export function Amount({ text, room }: Props) {
  const characters = Array.from(String(text ?? ""));
  const heights = characters.reduce((sum, character) => sum + (character > "\u2e7f" ? 1 : 0.62), 0);
  const size = `min(1em, calc(${du(room / Math.max(1, heights))} / var(--text-scale, 1)))`;
  return <span style={{ fontSize: size }}>{text}</span>;
}

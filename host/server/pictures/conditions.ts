import { type Picture, pick } from "./svg";

const colours = ["#00c08b", "#3d8bff", "#ff8f3d", "#9254de"];

const calendar = "M4 6h16v14H4zM4 10h16M8 3v4M16 3v4";
const clock = "M12 3a9 9 0 1 1 0 18 9 9 0 0 1 0-18zM12 7v5l4 2";
const pin = "M12 21c-5-5-7-8-7-11a7 7 0 0 1 14 0c0 3-2 6-7 11zM12 7.5a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5z";
const list = "M6 4h12v17H6zM9 3h6v3H9zM9 11h6M9 15h4";
const person = "M12 4a4 4 0 1 1 0 8 4 4 0 0 1 0-8zM4 21c0-4 3-6.5 8-6.5s8 2.5 8 6.5";
const health = "M4 8h16v12H4zM9 8V5h6v3M12 11v6M9 14h6";
const tick = "M12 4a8 8 0 1 1 0 16 8 8 0 0 1 0-16zM8.5 12l2.5 2.5 4.5-5";
const screen = "M3 5h18v12H3zM8 21h8M12 17v4";
const cap = "M2 9l10-5 10 5-10 5zM6 11v5c3 3 9 3 12 0v-5";
const shield = "M12 3l8 3v6c0 4-3 7-8 9-5-2-8-5-8-9V6zM8.5 12l2.5 2.5 4.5-5";
const game = "M7 7h10a5 5 0 0 1 5 5c0 5-3 7-5 4H7c-2 3-5 1-5-4a5 5 0 0 1 5-5zM8 10v4M6 12h4M16 11v.1M18 13v.1";
const camera = "M3 7h5l1.5-2.5h5L16 7h5v12H3zM12 9.5a3.5 3.5 0 1 1 0 7 3.5 3.5 0 0 1 0-7z";

/** Line drawings beside working conditions and requirements; their numbers are what the samples name. */
const drawings = [calendar, clock, pin, list, person, health, tick, screen, cap, shield, game, camera];

export function drawCondition(number: number): Picture {
  const line = `fill="none" stroke="${pick(colours, number)}" stroke-width="1.8" stroke-linejoin="round" stroke-linecap="round"`;
  return { width: 24, height: 24, shapes: [`<path d="${pick(drawings, number)}" ${line}/>`] };
}

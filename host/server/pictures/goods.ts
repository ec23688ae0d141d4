import { backdrop, circle, glow, type Picture, path, pick, rect } from "./svg";

const tables = [
  ["#fdf2e9", "#f3d3bd"],
  ["#eaf4f4", "#b8d8d8"],
  ["#f3eefb", "#cdbfe8"],
  ["#fff7d6", "#f4d58d"],
];

const goods: ((colour: string) => string[])[] = [
  // A mug.
  (colour) => [
    `<path d="M252 170 a34 34 0 1 1 0 68" fill="none" stroke="${colour}" stroke-width="16"/>`,
    path("M136 138 h120 v104 q0 30 -30 30 h-60 q-30 0 -30 -30 Z", colour),
    `<ellipse cx="196" cy="138" rx="60" ry="13" fill="#5b3a29"/>`,
    rect(150, 160, 12, 84, "#ffffff55", 6),
  ],
  // Earphones in their case.
  (colour) => [
    rect(120, 168, 160, 112, "#fdfdfd", 46),
    path("M120 214 v-26 q0 -76 80 -76 q80 0 80 76 v26 Z", colour),
    circle(168, 196, 17, "#f1f3f6"),
    circle(232, 196, 17, "#f1f3f6"),
    rect(190, 240, 20, 5, "#9fd8b4", 2),
  ],
  // A backpack.
  (colour) => [
    `<path d="M168 118 q0 -34 32 -34 q32 0 32 34" fill="none" stroke="#3d405b" stroke-width="10"/>`,
    rect(122, 110, 156, 180, colour, 44),
    rect(140, 206, 120, 70, "#00000022", 16),
    rect(140, 168, 120, 8, "#ffffff66", 4),
  ],
  // A phone.
  (colour) => [
    rect(146, 84, 108, 206, "#22252e", 20),
    rect(153, 92, 94, 190, colour, 14),
    circle(200, 160, 28, "#ffffff66"),
    rect(172, 214, 56, 9, "#ffffff99", 4),
    rect(182, 232, 36, 7, "#ffffff66", 3),
  ],
  // A gift.
  (colour) => [
    rect(122, 168, 156, 116, colour, 8),
    rect(110, 140, 180, 36, colour, 8),
    rect(110, 170, 180, 6, "#00000018"),
    rect(188, 140, 24, 144, "#fff3c4"),
    path("M200 140 q-62 -8 -44 -42 q26 -20 44 42 q18 -62 44 -42 q18 34 -44 42 Z", "#ffe08a"),
  ],
];

export function drawGoods(number: number): Picture {
  const [light = "", dark = ""] = pick(tables, number);
  const draw = pick(goods, number);
  return {
    width: 400,
    height: 400,
    shapes: [
      backdrop(400, 400, light, dark),
      glow(120, 90, 150, "#fff"),
      `<ellipse cx="200" cy="290" rx="110" ry="16" fill="#00000022"/>`,
      ...draw(pick(["#e76f51", "#2a9d8f", "#4f7cac", "#f4a261", "#8d79b8", "#e5989b", "#3a6ea5"], number * 3)),
    ],
  };
}

import { backdrop, circle, glow, type Picture, path, pick, rect } from "./svg";

const hill = (colour: string) => path("M0 262 Q160 214 330 250 T640 232 V320 H0 Z", colour);

const projects = [
  // A sapling in its mound.
  {
    sky: ["#bfe8d2", "#f2fbe9"],
    shapes: [
      hill("#8fcf9a"),
      path("M238 276 q82 -62 164 0 Z", "#8a5a44"),
      rect(314, 138, 12, 112, "#6f4a35", 6),
      path("M322 168 q8 -76 92 -78 q-4 80 -92 78 Z", "#2f9e5f"),
      path("M318 196 q-14 -62 -84 -60 q8 66 84 60 Z", "#52bf7b"),
    ],
  },
  // An open book before a village school.
  {
    sky: ["#ffd9a8", "#fff4df"],
    shapes: [
      hill("#f0b56c"),
      path("M196 152 L320 84 L444 152 Z", "#d9583b"),
      rect(214, 150, 212, 92, "#fffaf2"),
      ...[236, 372].map((x) => rect(x, 172, 32, 36, "#7fb7d9", 3)),
      rect(298, 178, 44, 64, "#b5734a", 3),
      path("M206 258 q60 -28 114 0 q54 -28 114 0 v36 q-60 -24 -114 0 q-54 -24 -114 0 Z", "#ffffff"),
      path("M317 258 h6 v36 h-6 Z", "#d8dde6"),
    ],
  },
  // A stray cat with its bowl.
  {
    sky: ["#cfd9ff", "#f5f2ff"],
    shapes: [
      hill("#a9b4ea"),
      path("M250 268 q-8 -96 58 -104 q70 8 62 104 Z", "#f2a65a"),
      path("M262 128 l4 -50 l32 26 h24 l32 -26 l4 50 q4 58 -48 58 q-52 0 -48 -58 Z", "#f7b873"),
      ...[290, 330].map((x) => circle(x, 134, 6, "#43352b")),
      path("M304 148 h12 l-6 8 Z", "#d9583b"),
      path("M392 238 h92 l-14 36 h-64 Z", "#4a6cf7"),
      path("M400 238 q38 -24 76 0 Z", "#8a5a44"),
    ],
  },
  // A heart that is given from hand to hand.
  {
    sky: ["#ffc9c9", "#fff1ef"],
    shapes: [
      hill("#ffb0a8"),
      path("M320 232 q-104 -66 -84 -122 q26 -50 84 -6 q58 -44 84 6 q20 56 -84 122 Z", "#ec4d5c"),
      path("M262 132 q4 -28 30 -26 q-20 6 -22 30 Z", "#ffffff99"),
      path("M176 246 q70 -18 144 6 q74 -24 144 -6 q-50 54 -144 50 q-94 4 -144 -50 Z", "#ffe0c7"),
    ],
  },
  // Bottles on a clean beach.
  {
    sky: ["#a9e1f2", "#effbff"],
    shapes: [
      path("M0 196 Q160 176 320 196 T640 196 V320 H0 Z", "#56b6d6"),
      path("M0 256 Q200 216 640 262 V320 H0 Z", "#f5dfae"),
      path("M252 150 h136 l-14 134 h-108 Z", "#2f9e5f"),
      rect(240, 134, 160, 20, "#25824d", 8),
      path("M320 172 l32 52 h-18 v28 h-28 v-28 h-18 Z", "#ffffff"),
    ],
  },
];

/** What volunteers care for. */
export function drawWelfare(number: number): Picture {
  const { sky, shapes } = pick(projects, number);
  return {
    width: 640,
    height: 320,
    shapes: [backdrop(640, 320, sky[0] ?? "", sky[1] ?? ""), glow(520, 60, 120, "#ffffff"), ...shapes],
  };
}

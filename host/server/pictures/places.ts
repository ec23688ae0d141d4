import { backdrop, circle, glow, type Picture, path, pick, rect, text } from "./svg";

const shops = [
  { name: "青禾咖啡", sign: "#2f5d50", awning: "#6ba58f", wall: "#efe6d8" },
  { name: "好邻便利", sign: "#e4572e", awning: "#f6a04d", wall: "#f6f3ee" },
  { name: "一碗面馆", sign: "#8c2f39", awning: "#d96c5f", wall: "#ead7c0" },
  { name: "暖阳书店", sign: "#33658a", awning: "#86bbd8", wall: "#f0ead6" },
  { name: "甜橙茶饮", sign: "#f26419", awning: "#f6ae2d", wall: "#fff4e4" },
  { name: "云朵烘焙", sign: "#6d597a", awning: "#e5989b", wall: "#faf0ee" },
];

/** A shop whose sign stays in sight when a page shows no more than the middle of the picture. */
export function drawShop(number: number): Picture {
  const { name, sign, awning, wall } = pick(shops, number);
  const stripes = Array.from({ length: 8 }, (_, index) => {
    const x = 30 + index * 42.5;
    return path(`M${x} 138 h42.5 v24 a21 14 0 0 1 -42.5 0 Z`, index % 2 ? "#fff" : awning);
  });
  return {
    width: 400,
    height: 300,
    shapes: [
      backdrop(400, 300, "#bfe0f5", "#f7e9d7"),
      rect(20, 64, 360, 206, wall),
      rect(30, 90, 340, 46, sign, 6),
      text(200, 123, 28, "#fff", name),
      rect(46, 150, 180, 98, "#37474f", 4),
      glow(136, 200, 74, "#ffdf9e"),
      rect(46, 222, 180, 26, "#a9825a"),
      ...[70, 112, 154, 196].map((x, index) =>
        circle(x, 214, 11, pick(["#e07a5f", "#f2cc8f", "#81b29a"], index + number)),
      ),
      rect(258, 150, 84, 120, sign, 4),
      rect(268, 160, 64, 78, "#ffe9bf"),
      ...stripes,
      rect(0, 270, 400, 30, "#b9b2a6"),
      circle(366, 236, 26, "#5f9b6b"),
      circle(382, 214, 20, "#74b07f"),
      rect(356, 252, 24, 24, "#b5654a", 3),
    ],
  };
}

/** The same shop in the proportions of a video. */
export function drawShopFront(number: number): Picture {
  const { width, shapes } = drawShop(number);
  return { width, height: 224, shapes: [`<g transform="translate(0 -60)">${shapes.join("")}</g>`] };
}

const moods = [
  { sky: ["#8fd3f4", "#fdf3d8"], hills: ["#8fbf9f", "#5e9c76", "#3c7a5a"], sun: "#fff6c8" },
  { sky: ["#ffb88c", "#ffe8cf"], hills: ["#c98a8a", "#9a6377", "#6b4760"], sun: "#fff1d0" },
  { sky: ["#a8c0ff", "#eef2ff"], hills: ["#9fb3d9", "#7390c4", "#50699e"], sun: "#ffffff" },
  { sky: ["#5fc3b0", "#e9f9d9"], hills: ["#7fc8a9", "#4b9e8a", "#2c7470"], sun: "#fffbd6" },
];

/** A view that someone might have photographed on a walk. */
export function drawLandscape(number: number): Picture {
  const { sky, hills, sun } = pick(moods, number);
  const shift = (number * 37) % 90;
  return {
    width: 400,
    height: 300,
    shapes: [
      backdrop(400, 300, sky[0] ?? "", sky[1] ?? ""),
      glow(110 + shift * 2, 90, 80, sun),
      circle(110 + shift * 2, 90, 22, sun),
      path(`M0 190 Q${70 + shift} 100 170 176 T400 150 V300 H0 Z`, hills[0] ?? ""),
      path(`M0 226 Q110 ${150 + shift / 3} 220 214 T400 196 V300 H0 Z`, hills[1] ?? ""),
      path("M0 262 Q140 216 260 252 T400 240 V300 H0 Z", hills[2] ?? ""),
      ...[40, 64, 330, 352, 376].map((x) => path(`M${x} 276 l-11 0 l11 -46 l11 46 Z`, "#24504a")),
    ],
  };
}

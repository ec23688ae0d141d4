import { backdrop, circle, glow, type Picture, path, pick } from "./svg";

const skins = ["#f6d3b8", "#f0c4a2", "#fadcc6", "#e9b793"];
const hairs = ["#2b2320", "#3d2b22", "#1f1d24", "#5a3d2b"];
const clothes = ["#4f7cac", "#e58b76", "#7a9e7e", "#f2c14e", "#8d79b8", "#e9ecf2"];
const rooms = [
  ["#cfe6e4", "#8fb9b5"],
  ["#fbe3cf", "#e8b594"],
  ["#dfe3f5", "#a3add6"],
  ["#e7efd7", "#aebf8f"],
];

/** What lies behind the face, and what falls over the forehead. */
const hairCuts = [
  {
    back: "M88 150 Q84 66 150 64 Q216 66 212 150 L224 238 Q150 262 76 238 Z",
    front: "M94 140 Q96 82 152 78 Q206 82 206 142 Q190 106 156 104 Q116 112 94 140 Z",
  },
  {
    back: "M94 146 Q86 70 150 66 Q214 70 206 146 Z",
    front: "M96 132 Q92 74 150 72 Q210 74 204 132 Q196 108 172 102 Q120 116 96 132 Z",
  },
  {
    back: "M90 160 Q82 62 150 60 Q218 62 210 160 L208 196 L92 196 Z",
    front: "M94 138 Q94 78 150 76 Q206 78 206 138 Q150 96 94 138 Z",
  },
];

export function drawPerson(number: number): Picture {
  const skin = pick(skins, number);
  const hair = pick(hairs, number >> 1);
  const cut = pick(hairCuts, number);
  const [light = "", dark = ""] = pick(rooms, number + 1);
  return {
    width: 300,
    height: 300,
    shapes: [
      backdrop(300, 300, light, dark),
      glow(70, 60, 90, "#fff"),
      path(cut.back, hair),
      path("M40 300 Q48 232 122 222 L178 222 Q252 232 260 300 Z", pick(clothes, number * 5 + 2)),
      path("M126 190 h48 v34 q-24 24 -48 0 Z", "#d9a988"),
      `<ellipse cx="150" cy="150" rx="50" ry="60" fill="${skin}"/>`,
      path(cut.front, hair),
      circle(131, 152, 5, "#33262a"),
      circle(169, 152, 5, "#33262a"),
      circle(122, 172, 9, "#f29a8a66"),
      circle(178, 172, 9, "#f29a8a66"),
      path("M134 180 q16 17 32 0 q-16 6 -32 0 Z", "#c25b52"),
    ],
  };
}

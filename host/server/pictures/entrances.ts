import { backdrop, circle, type Picture, path, pick, rect, text } from "./svg";

const size = 60;

const entrances = [
  { top: "#ff8a5c", bottom: "#f5432f", name: "天天抽奖", sign: giftBox() },
  { top: "#ffc24a", bottom: "#ff8a1f", name: "金币商城", sign: shoppingBag() },
  { top: "#8f7bff", bottom: "#5b48f0", name: "邀请好友", sign: twoFriends() },
  { top: "#35d6a4", bottom: "#00b383", name: "早起打卡", sign: sun() },
];

/** Round entrances to activities, with their names below. */
export function drawEntrance(number: number): Picture {
  const { top, bottom, name, sign } = pick(entrances, number);
  return {
    width: size,
    height: size,
    shapes: [
      `<clipPath id="c">${circle(30, 24, 22, "#000")}</clipPath>`,
      circle(30, 24, 24, "#ffffffcc"),
      `<g clip-path="url(#c)">${backdrop(size, 48, top, bottom)}</g>`,
      ...sign,
      rect(4, 44, 52, 15, "#fff", 7.5),
      text(30, 55, 10, bottom, name),
    ],
  };
}

function giftBox(): string[] {
  return [
    rect(20, 20, 20, 15, "#fff", 2),
    rect(18, 16, 24, 6, "#fff", 2),
    rect(28, 16, 4, 19, "#ffb199"),
    path("M30 16c-8 0-8-8-4-8 3 0 4 5 4 8zm0 0c8 0 8-8 4-8-3 0-4 5-4 8z", "#ffe9a8"),
  ];
}

function shoppingBag(): string[] {
  return [
    path("M20 17h20l2 17a2 2 0 0 1-2 2H20a2 2 0 0 1-2-2z", "#fff"),
    path("M24 19v-4a6 6 0 0 1 12 0v4h-2.500v-4a3.500 3.500 0 0 0-7 0v4z", "#b85a00"),
    circle(30, 27, 4.5, "#ffb01f"),
  ];
}

function twoFriends(): string[] {
  return [
    circle(37, 18, 5, "#d6ceff"),
    path("M28 35c0-14 18-14 18 0z", "#d6ceff"),
    circle(25, 18, 6, "#fff"),
    path("M14 36c0-16 22-16 22 0z", "#fff"),
  ];
}

function sun(): string[] {
  return [
    circle(30, 26, 9, "#fff4b8"),
    rect(29, 10, 2.5, 5, "#fff", 1),
    path("M17 17l2-2 3.500 3.500-2 2zM43 17l-2-2-3.500 3.500 2 2z", "#fff"),
    rect(14, 29, 32, 9, "#fff", 3),
  ];
}

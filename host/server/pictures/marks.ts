import { type Picture, pick, rect, text } from "./svg";

const marks = [
  { words: "安心找工作", width: 75, colour: "#00a870", ground: "none" },
  { words: "名企认证", width: 64, colour: "#7a4a00", ground: "#ffe3b0" },
  { words: "优质商家", width: 64, colour: "#ffffff", ground: "#00b386" },
  { words: "金牌顾问", width: 86, colour: "#7a4a00", ground: "#ffe3b0" },
  { words: "资深讲师", width: 75, colour: "#3d5af1", ground: "#e6ebff" },
  { words: "先上岗 后付费 工资平台担保", width: 327, colour: "#00805a", ground: "#e5fcf4" },
  { words: "工资担保", width: 189, colour: "#00805a", ground: "#e5fcf4" },
  { words: "意外保险", width: 130, colour: "#3d5af1", ground: "#e6ebff" },
];

/** Words on a coloured ground, as the server sends them to stand beside names. */
export function drawMark(number: number): Picture {
  const { words, width, colour, ground } = pick(marks, number);
  const height = width > 100 ? 40 : 20;
  const size = ground === "none" ? 15 : 13;
  return {
    width,
    height,
    shapes: [rect(0, 0, width, height, ground, 4), text(width / 2, height / 2 + 4.6, size, colour, words)],
  };
}

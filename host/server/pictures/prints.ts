import { backdrop, circle, type Picture, path, pick, rect, text } from "./svg";

const slogans = [
  { title: "暑期兼职季", line: "日结高薪 · 在家附近就上班", colours: ["#ff7a45", "#ffc069"] },
  { title: "新人专享", line: "首单完成立得红包", colours: ["#00b386", "#7be0b4"] },
  { title: "校园招募", line: "课余时间 轻松赚零花", colours: ["#4a6cf7", "#8fb3ff"] },
  { title: "周末去哪儿", line: "展会 · 音乐节 · 市集", colours: ["#9254de", "#f0a6ff"] },
  { title: "名企实习", line: "把简历写得更漂亮", colours: ["#13548a", "#5fc3e4"] },
];

export function drawBanner(number: number): Picture {
  const { title, line, colours } = pick(slogans, number);
  return {
    width: 690,
    height: 200,
    shapes: [
      backdrop(690, 200, colours[0] ?? "", colours[1] ?? ""),
      circle(590, 40, 130, "#ffffff2e"),
      circle(640, 170, 90, "#ffffff2e"),
      text(44, 96, 48, "#fff", title, "start"),
      text(44, 142, 24, "#ffffffd9", line, "start"),
      rect(500, 62, 120, 92, "#fff", 12),
      path("M538 62 v-14 h44 v14 h-9 v-6 h-26 v6 Z", "#fff"),
      rect(500, 100, 120, 8, colours[0] ?? ""),
      rect(550, 94, 20, 20, colours[0] ?? "", 4),
    ],
  };
}

export function drawPoster(number: number): Picture {
  const { title, line, colours } = pick(slogans, number);
  return {
    width: 600,
    height: 800,
    shapes: [
      backdrop(600, 800, colours[0] ?? "", colours[1] ?? ""),
      circle(470, 180, 210, "#ffffff26"),
      circle(110, 640, 160, "#ffffff26"),
      text(300, 190, 84, "#fff", title),
      text(300, 250, 32, "#ffffffd9", line),
      rect(90, 330, 420, 300, "#fff", 28),
      ...[0, 1, 2].flatMap((row) => [
        circle(150, 400 + row * 80, 24, colours[row % 2] ?? ""),
        rect(200, 384 + row * 80, 240 - row * 40, 14, "#d5dbe6", 7),
        rect(200, 408 + row * 80, 160, 10, "#e8ecf3", 5),
      ]),
      rect(190, 680, 220, 64, "#fff", 32),
      text(300, 723, 30, colours[0] ?? "", "立即报名"),
    ],
  };
}

/** Says that the platform knows an employer. */
export function drawCertificate(): Picture {
  const shield = "M506 62 l74 26 v50 c0 44 -32 68 -74 82 c-42 -14 -74 -38 -74 -82 v-50 Z";
  return {
    width: 622,
    height: 276,
    shapes: [
      backdrop(622, 276, "#eef4ff", "#d6e4ff"),
      text(44, 132, 48, "#1d3a75", "名企实名认证", "start"),
      text(44, 182, 24, "#5b7399", "营业执照已由平台核验", "start"),
      path(shield, "#4a7bf0"),
      path("M506 62 l74 26 v50 c0 44 -32 68 -74 82 Z", "#3564d6"),
      path("M470 142 l12 -12 l18 18 l38 -38 l12 12 l-50 50 Z", "#fff"),
    ],
  };
}

const companies = [
  ["禾", "#2f7d5d"],
  ["橙", "#f26419"],
  ["星", "#3d5af1"],
  ["云", "#3fa7d6"],
  ["朵", "#e05780"],
  ["木", "#8a5a44"],
  ["海", "#13548a"],
];

export function drawLogo(number: number): Picture {
  const [letter = "", colour = ""] = pick(companies, number);
  return {
    width: 160,
    height: 160,
    shapes: [rect(0, 0, 160, 160, colour), circle(124, 30, 56, "#ffffff24"), text(80, 110, 84, "#fff", letter)],
  };
}

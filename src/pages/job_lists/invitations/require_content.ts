import type { CardJobEntity } from "./records";

const sexes: Record<string, string> = { "0": "不限性别", "1": "仅限男生", "2": "仅限女生" };
const diplomas: Record<number, string> = {
  2: "限高中及以上",
  3: "限大专及以上",
  4: "限本科及以上",
  6: "限硕士及以上",
  7: "限博士",
};

/** What a job asks of those who apply, in one line. */
export function requireContent(card: CardJobEntity): string {
  const { sexRequire, needLiveExper, needPicture, diploma, needHealth, needHeight, heightRequire } = card;
  const parts = [
    sexes[sexRequire?.key ?? "0"],
    ageText(card),
    needLiveExper === 1 && "有直播经验",
    needPicture === 1 && "需要照片",
    diplomas[diploma ?? 0],
    needHealth && "需要健康证 ",
    needHeight && heightRequire,
  ];
  return parts.filter(Boolean).join(" | ");
}

function ageText({ minAge, maxAge }: CardJobEntity): string {
  const from = minAge !== null && minAge > 0 ? `${minAge}岁以上` : "";
  const to = isBetween(maxAge) ? `${maxAge}岁以下` : "";
  return from || to ? `限${from}${to}` : "不限年龄";
}

/** The server says 0 or 100 for an age without a limit. */
function isBetween(age: number | null): boolean {
  return age !== null && age >= 1 && age <= 99;
}

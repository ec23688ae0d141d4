import { expect, test } from "vitest";
import { CardJobEntity } from "./records";
import { requireContent } from "./require_content";

test.each([
  [{ minAge: 18, maxAge: 100 }, "不限性别 | 限18岁以上"],
  [{ sexRequire: { key: "2" }, minAge: 18, maxAge: 25 }, "仅限女生 | 限18岁以上25岁以下"],
  [{ minAge: 0, maxAge: 30, diploma: 4, needHealth: true }, "不限性别 | 限30岁以下 | 限本科及以上 | 需要健康证 "],
  [{ sexRequire: { key: "9" }, minAge: 0, maxAge: 0, diploma: 5, needHeight: true, heightRequire: "" }, "不限年龄"],
  [{ needPicture: 1, needLiveExper: "1", heightRequire: "165cm" }, "不限性别 | 不限年龄 | 有直播经验 | 需要照片"],
])("%j asks for「%s」", (card, text) => {
  expect(requireContent(CardJobEntity.fromJson(card))).toBe(text);
});

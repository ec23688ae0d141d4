import { expect, test } from "vitest";
import { iconContent } from "../icon_content_entity";
import { requirementCell } from "./requirement_cell";
import { JobDetailRequirementEntity } from "./requirement_entity";

const named = (key: string, more: object = {}) => ({ key, name: key, content: "text", ...more });
const place = (lat: unknown, lon: unknown) => named("location", { content: { lat, lon } });

test.each([
  ["an online job", 1, ["job_date", "personal_require", "job_requires"], ["job_requires", "personal_require"]],
  ["a job at a place", 0, ["personal_require", "job_online_tip", "job_date"], ["job_date", "personal_require"]],
])("%s shows its own conditions, in the page's order", (_, jobMode, sent, shown) => {
  const { dynamicIconList } = JobDetailRequirementEntity.fromJson({ jobMode, requires: sent.map((key) => named(key)) });
  expect(dynamicIconList.map(({ key }) => key)).toEqual(shown);
});

test("the first condition that can be shown stands for its kind", () => {
  const requires = [named("job_time", { name: "" }), named("job_time", { title: "时间" }), named("job_time"), null];
  const places = [place(0, 121.4), place(-31.2, 121.4), named("location"), place("31.2", "121.4"), place(30, 120)];
  const { dynamicIconList } = JobDetailRequirementEntity.fromJson({ requires: [...requires, ...places] });
  expect(dynamicIconList).toMatchObject([{ name: "时间", strContent: "text" }, { address: { lat: 31.2, lon: 121.4 } }]);
});

test.each([
  ["sexRequire", { content: "2" }, "女生"],
  ["sexRequire", { content: "0" }, null],
  ["age", { content: "18" }, "18岁以上"],
  ["age", { content: "不限" }, null],
  ["diploma", { content: "5" }, null],
  ["diploma", { content: "本科" }, null],
  ["dayTimes", { content1: "2", content2: "6" }, "2~6小时"],
  ["dayTimes", { content1: 4, content2: 4 }, "4小时"],
  ["dayTimes", { content: "8小时", content1: "2", content2: "" }, "8小时"],
  ["trywork", { content: "1" }, ""],
  ["trywork", { content: "0" }, null],
  ["needHealth", { content: "1", name: "健康证" }, "健康证"],
  ["needHealth", { content: "0", name: "健康证" }, null],
  ["constructor", { content: "1", strContent: "as sent" }, "as sent"],
  ["age", { content: "18", icon: "" }, null],
])("a requirement of kind %s with %o reads %s", (key, sent, words) => {
  expect(requirementCell(iconContent({ key, icon: "icon", ...sent }))?.words ?? null).toBe(words);
});

import { expect, test } from "vitest";
import { MyResumeDetailEntity, UserSchoolPracticesBean } from "#profile/records";
import { assemblePartJobExrString, assemblePreferenceString, assembleString, baseInfoRate } from "./resume_texts";

test.each([
  [{ sex: { key: "FEMALE" }, age: 20, professionName: "学生党", name: "林小夏" }, "女生 · 20周岁 · 学生党", 0],
  [{ sex: { key: "MALE" }, age: 20 }, "男生 · 20周岁", 30],
  [{ sex: { key: "OTHER" }, age: "20", name: "" }, "20周岁", 40],
  [{ sex: "MALE", age: "?" }, "", 50],
])("basic information %j", (resume, summary, missingRate) => {
  const entity = MyResumeDetailEntity.fromJson(resume);
  expect([assembleString(entity), baseInfoRate(entity)]).toEqual([summary, missingRate]);
});

test.each([
  [["A", "", "B"], ["X", null, "Y"], "A · B · X、Y"],
  [["A"], [], "A"],
  [[], ["X"], "X"],
  [[], [], ""],
])("wanted jobs: answers %j, preferences %j", (answers, contents, summary) => {
  const resume = {
    userProblemOptions: answers.map((answerContent) => ({ answerContent })),
    userPreferencesV1: contents.map((content) => ({ content })),
  };
  expect(assemblePreferenceString(MyResumeDetailEntity.fromJson(resume))).toBe(summary);
});

test.each([
  [{ enterpriseName: "书店", startTime: "2021-09", endTime: "2022-01" }, "书店·2021.09-2022.01"],
  [{ enterpriseName: "书店", startTime: "2021.09" }, "书店"],
  [{ startTime: "2021.09", endTime: "至今" }, "2021.09-至今"],
  [{ practiceDesc: "收银" }, ""],
])("a job that the user had: %j", (practice, summary) => {
  expect(assemblePartJobExrString(UserSchoolPracticesBean.fromJson(practice))).toBe(summary);
});

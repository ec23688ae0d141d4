import { expect, test } from "vitest";
import { MyResumeDetailEntity } from "#profile/records";
import { BaseInformationForm } from "./base_information_form";

const resume = (fields: object) => MyResumeDetailEntity.fromJson(fields);

test("a reload replaces only what the user hasn't changed", () => {
  const form = new BaseInformationForm();
  form.fill(resume({ sex: { key: "OTHER" }, professionName: "学生党" }));
  form.values.name = "林小夏";
  form.values.professionName = "";
  form.fill(resume({ name: "旧名字", sex: { key: "MALE" }, professionName: "学生党", birthday: "2004-3-8" }));
  expect(form.values).toEqual({ name: "林小夏", sexIndex: 0, professionName: "", birthday: "2004-3-8", isAnonym: 0 });
  expect(form.isSettled("name")).toBe(false);
  expect(form.isSettled("birthday")).toBe(true);
});

test("after a certification the certified name wins, other changes stay", () => {
  const form = new BaseInformationForm();
  form.values.name = "小夏";
  form.values.professionName = "宝妈";
  form.fill(resume({ name: "林小夏", professionName: "" }), true);
  expect(form.values).toMatchObject({ name: "林小夏", professionName: "宝妈" });
  expect(form.isSettled("name")).toBe(true);
});

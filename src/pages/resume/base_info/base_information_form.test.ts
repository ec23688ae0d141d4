import { expect, test } from "vitest";
import { MyResumeDetailEntity } from "#profile/records";
import { BaseInformationForm } from "./base_information_form";

/** A form, and the function that brings the server's next resume. */
function formOver(fields: object) {
  let resume = MyResumeDetailEntity.fromJson(fields);
  const load = (next: object) => {
    resume = MyResumeDetailEntity.fromJson(next);
  };
  return { form: new BaseInformationForm(() => resume), load };
}

test("a reload replaces only what the user hasn't changed", () => {
  const { form, load } = formOver({ sex: { key: "OTHER" }, professionName: "学生党" });
  form.change({ name: "林小夏", professionName: "" });
  load({ name: "旧名字", sex: { key: "MALE" }, professionName: "学生党", birthday: "2004-3-8" });
  expect(form.values).toEqual({ name: "林小夏", sexIndex: 0, professionName: "", birthday: "2004-3-8", isAnonym: 0 });
  expect(form.isSettled("name")).toBe(false);
  expect(form.isSettled("birthday")).toBe(true);
});

test("after a certification the certified name wins, other changes stay", () => {
  const { form, load } = formOver({});
  const { known } = form;
  form.change({ name: "小夏", professionName: "宝妈" });
  load({ name: "林小夏", professionName: "" });
  form.takeNews(known);
  expect(form.values).toMatchObject({ name: "林小夏", professionName: "宝妈" });
  expect(form.isSettled("name")).toBe(true);
});

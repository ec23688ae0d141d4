import { expect, test } from "vitest";
import { AccountInfo } from "#bridge/account_info";
import { descriptionOf, isBaseInfoComplete, nameOf } from "./account_texts";
import { videosToday } from "./task_view";

test.each([
  [
    { totalCnt: 5, finishCnt: 2, coinAmount: 10.5 },
    { isDone: false, coins: 31 },
  ],
  [
    { totalCnt: 5, finishCnt: 5, coinAmount: 10.5 },
    { isDone: true, coins: 52 },
  ],
  [
    { totalCnt: 3, finishCnt: 5, coinAmount: 10 },
    { isDone: true, coins: 30 },
  ],
  [
    { totalCnt: 0, finishCnt: 0, coinAmount: null },
    { isDone: false, coins: 0 },
  ],
  [undefined, { isDone: false, coins: 0 }],
])("videos of the day %j", (task, expected) => {
  expect(videosToday(task)).toEqual(expected);
});

const complete = { name: "林小夏", sex: { key: "FEMALE" }, birthday: "2004-3-8", professionName: "学生党" };

test.each([
  [complete, true],
  [{ ...complete, sex: { key: "OTHER" } }, false],
  [{ ...complete, sex: null }, false],
  [{ ...complete, birthday: null }, false],
])("basic information of %j", (account, isComplete) => {
  expect(isBaseInfoComplete(AccountInfo.fromJson(account))).toBe(isComplete);
});

test("what the header says of an account", () => {
  const account = AccountInfo.fromJson({ name: "", displayName: "用户8000", professionName: "学生党", age: 20 });
  expect([nameOf(account), descriptionOf(account)]).toEqual(["用户8000", "学生党 20岁"]);
  expect([nameOf(undefined), descriptionOf(undefined)]).toEqual(["–", "–"]);
});

import { afterEach, expect, test, vi } from "vitest";
import { AccountInfo } from "#bridge/account_info";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { drawInPage, fakePage } from "#platform/fake_page";
import { Provide } from "#platform/provide";
import { descriptionOf, isBaseInfoComplete, nameOf } from "./account_texts";
import { MineBaseProvider } from "./mine_base_provider";
import { MineRecordView } from "./record/record_view";
import { videosToday } from "./task_view";

afterEach(() => void vi.useRealTimers());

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

test("whoever tries again gets all that the tab has lost, once also by a double tap", async () => {
  vi.useFakeTimers();
  setErrorReporter(() => {});
  let isUp = false;
  const { requests } = fakeServer(
    () => (isUp ? { success: true, data: [] } : new Error("lost")),
    ({ method }) => ({ code: 0, msg: "", data: method !== "pushMsgManager" || { app_push_state: true } }),
  );
  const page = fakePage();
  const tab = new MineBaseProvider(page);
  tab.init();
  const record = drawInPage(
    <Provide of={tab}>
      <MineRecordView />
    </Provide>,
    page,
  );
  await vi.advanceTimersByTimeAsync(30_000); // nothing is asked for by itself any more
  const asked = () => requests.splice(0).map(({ path, form }) => form.param ?? path);
  const lost = new Set(asked());
  isUp = true;
  record.querySelector("em")?.click();
  record.querySelector("em")?.click();
  await vi.advanceTimersByTimeAsync(0);
  expect(asked().sort()).toEqual([...lost].sort());
});

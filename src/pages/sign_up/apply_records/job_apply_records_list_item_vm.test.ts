/*
 * Checks what the item's view model derives from raw records: status text, button and whether the
 * application is over, then the life of the red dot. Records go through fromJson, so the reading
 * of the JSON is tested along with it, and a fake host answers for the contact sheet.
 */
import { expect, test } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { JobApplyRecordsListItemVM } from "./job_apply_records_list_item_vm";
import { JobApplyRecordsListResultsBean } from "./records";

const itemOf = (record: object, marksNewContacts = true) =>
  new JobApplyRecordsListItemVM(JobApplyRecordsListResultsBean.fromJson(record), true, marksNewContacts);

// The first row has evaluationStatus outrank a secondStatus that alone would mean 待录取. The second
// gives the status as a string, which has to be read as 40. The last has no fields at all.
test.each([
  [{ secondStatus: 25, evaluationStatus: 40, showContact: true }, "已评价", "相似推荐", true],
  [{ secondStatus: "40", showContact: true }, "待录取", "联系商家", false],
  [{ secondStatus: 50, partJobContactWay: 0, showContact: true }, "已录取", "立即沟通", false],
  [{ secondStatus: 50 }, "已录取", undefined, false],
  [{ secondStatus: 8 }, "已取消", "相似推荐", true],
  [{ secondStatus: 20 }, "未录取", "相似推荐", true],
  [{ secondStatus: 23, showContact: true }, "待支付", "去支付", false],
  [{ secondStatus: 23, showContact: false }, "待支付", undefined, false],
  [{}, "未知", undefined, false],
])("%j is shown as %s with the button %s", (record, status, button, hasEnded) => {
  const item = itemOf(record);
  expect([item.status.text, item.button?.title, item.hasEnded]).toEqual([status, button, hasEnded]);
});

test("the red dot marks employers who were never contacted, until they are", async () => {
  const record = { secondStatus: 50, partJobContactWay: 2, showContact: true, userContacted: false };
  expect(itemOf(record, false).showRedDot).toBe(false);
  expect(itemOf({ ...record, partJobContactWay: 0 }).showRedDot).toBe(false);
  const item = itemOf(record);
  expect(item.showRedDot).toBe(true);
  const sheets: unknown[] = [];
  let code = 1;
  // The handler reads code at each call, so the later change to 0 turns the same host from failing
  // to succeeding.
  fakeHost(({ argument }) => {
    sheets.push(argument);
    return { code, msg: "", data: null };
  });
  await item.tapButton(fakePage());
  expect(item.showRedDot).toBe(true);
  expect(sheets).toMatchObject([{ params: { partJobContactWay: "2", partJobContactNo: "" } }]);
  code = 0;
  await item.tapButton(fakePage());
  expect(item.showRedDot).toBe(false);
});

/*
 * Checks how chosen and written reasons combine into the text that is sent, and what stops the
 * user from sending.
 */
import { expect, test } from "vitest";
import { LogoffReasonNotifier } from "./logoff_reason_notifier";

const [jobs, alerts, other] = [
  { key: "1", value: "找不到兼职" },
  { key: "3", value: "提醒太多" },
  { key: "0", value: "其他原因" },
];

test("reasons are sent in the order in which they were chosen, a written one as it stands at the end", () => {
  const notifier = new LogoffReasonNotifier();
  // The codes go 1, then 1 0, then 1 0 3. The fourth tap removes 1 and the fifth adds it at the
  // end: 0 3 1.
  for (const reason of [jobs!, other!, alerts!, jobs!, jobs!]) notifier.choseReason(reason);
  notifier.setOtherReasonDes("毕业");
  notifier.setOtherReasonDes("毕业了");
  expect(notifier.objection).toBe("");
  expect(notifier.reasonText).toBe("毕业了；提醒太多；找不到兼职");
});

test("nobody goes without a reason", () => {
  const notifier = new LogoffReasonNotifier();
  expect(notifier.objection).toBe("需要选择原因后提交");
  notifier.setOtherReasonDes("毕业了");
  // A blank isn't empty, so it replaces the text, while "0" stays chosen from the line before.
  // Trimmed, it leaves nothing, hence the objection.
  notifier.setOtherReasonDes(" ");
  expect(notifier.objection).toBe("需要填写其他原因后提交");
});

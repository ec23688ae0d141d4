import { expect, test } from "vitest";
import { answerOf, formToSend, readItems } from "./helper_items";
import { ResumeOptionVOS } from "./records";

const field = (key: string, value: string | null = null) => ({
  resumeOption: { key, value, title: key, titleDesc: key },
});
const question = (type: number, checked: number[]) => ({
  recruitmentProblem: {
    id: 7,
    type,
    title: "经验",
    recruitmentProblemOptions: [11, 12, 15].map((id) => ({
      id,
      optionTitle: `选项${id}`,
      check: checked.includes(id),
    })),
  },
});
const read = (...wanted: object[]) => readItems(wanted.map((item) => ResumeOptionVOS.fromJson(item)));

test.each([
  [question(2, [12, 15]), { partJobProblemList: '[{"id":"7","answerId":"12,15,"}]' }, "选项12、选项15"],
  [question(1, []), { partJobProblemList: '[{"id":"7"}]' }, undefined],
  [field("userSex", "2"), { userSex: "2" }, "女"],
  [field("professionName", "宝妈"), { professionName: "宝妈" }, "宝妈"],
  [field("professionName", "摄影师"), { professionName: "摄影师" }, "摄影师"],
  [field("healthCertificate", "2"), { healthCertificate: "2" }, "否(但可办理)"],
  [field("userSex", "0"), { userSex: "0" }, undefined],
  [field("educationType"), {}, undefined],
  [{ userImageList: [] }, {}, undefined],
])("what is known of %o", (wanted, sent, answer) => {
  const items = read(wanted);
  expect(formToSend("5", items)).toEqual({ partJobApplyId: "5", partJobProblemList: "[]", ...sent });
  expect(items.map(answerOf)[0]?.answer).toBe(answer);
});

test("unknown wishes aren't asked for, and a name that was cleared isn't sent", () => {
  const items = read(field("shoeSize", "42"), {}, field("name", "林"));
  expect(items).toHaveLength(1);
  for (const item of items) if ("option" in item) item.option.locationValue = "";
  expect(formToSend("5", items)).not.toHaveProperty("name");
});

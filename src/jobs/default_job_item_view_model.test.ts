import { expect, test } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { DefaultJobItemViewModel } from "./default_job_item_view_model";
import { JobEntity } from "./job_records";

const ranking = {
  tagType: 4,
  tagParams: '{"label_name":"日结","job_rnk":2}',
  backgroundColor: "#FFF8E8",
  jumpKey: "WORK_RANK",
  param: "7",
};
const ranked = { labelRecommendNewList: { rankingLabels: [ranking] } };
const introduced = { ...ranked, listStyle: 2, newJobIntroduction: "离校近" };
const chip = (labelName: string | null) => ({ type: 6, labelName });
const special = (labelName: string) => ({ type: 5, labelName });
const oldLabels = { specialLabel: special("急招"), labelList: { descLabels: [{ labelName: "日结" }] } };

const cardOf = (job: object) => new DefaultJobItemViewModel(JobEntity.fromJson(job));

test.each([
  ["an introduction before a ranking", introduced, "离校近"],
  ["a ranking when the introduction is empty", { ...introduced, newJobIntroduction: "" }, "入选「日结热推榜」第2名"],
  ["nothing for a ranking without its place", { labelRecommendNewList: { rankingLabels: [{ tagType: 4 }] } }, ""],
  ["nothing on plain jobs", { ...introduced, jobLineType: 2 }, ""],
])("the line above the title shows %s", (_, job, descriptionText) => {
  const isShown = descriptionText !== "";
  expect(cardOf(job)).toMatchObject({ descriptionText, showDescription: isShown, showDescriptionBg: isShown });
});

test.each([
  ["older", oldLabels, "急招", ["日结"], true],
  ["an empty newer list", { ...oldLabels, labelInfoList: [] }, undefined, [], false],
  [
    "newer",
    {
      ...oldLabels,
      labelInfoList: [chip("包餐"), special("名企"), chip(null), special("高薪"), { type: 1, labelName: "x" }],
    },
    "名企",
    ["包餐"],
    true,
  ],
])("labels of a job: %s", (_, job, specialName, chips, showLabels) => {
  const card = cardOf(job);
  expect(card.labels.special?.labelName).toBe(specialName);
  expect(card).toMatchObject({ labels: { chips }, showLabels });
});

test.each([
  [{ companyType: { value: "个人" }, companyName: "王女士", brandName: "品牌" }, "王女士"],
  [{ companyType: { value: "企业" }, companyName: "公司", brandName: "品牌" }, "品牌"],
  [{ companyName: "公司", brandName: "" }, "公司"],
  [{ companyType: { value: "个人" }, brandName: "品牌" }, ""],
])("the publisher of %o is %j", (job, publisherName) => {
  expect(cardOf(job)).toMatchObject({ publisherName, showPublisher: publisherName !== "" });
});

test("a ranking leads to its board, and says so, on a card that isn't tracked itself", async () => {
  const host = fakeHost();
  cardOf(ranked).onDescriptionTap?.(fakePage());
  await Promise.resolve();
  expect(host.argumentsOf("tracker")).toMatchObject([
    { positionId: "830900000000", type: 2, remark: '{"rankOne":"4","rankClick":"1"}' },
  ]);
  expect(host.argumentsOf("push")).toEqual([
    { name: "", arguments: { jumpKey: "WORK_RANK", param: "7", jumpParam: null } },
  ]);
});

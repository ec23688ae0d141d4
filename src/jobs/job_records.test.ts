import { expect, test } from "vitest";
import { moduleDataToJson } from "#tracking/tracker_event";
import { JobEntity, PartJobEntity, RankListJobBean, SecondaryJobsData } from "./job_records";
import { JobTagLabel, LabelRecommend } from "./label_records";

test("a page of jobs survives whatever a job holds", () => {
  const { results, pageNum } = SecondaryJobsData.fromJson({
    pageNum: "2",
    results: [
      { partJobId: "123", longitude: "120.1", latitude: "north", labels: {}, companyType: { value: "个人" } },
      { partJobId: 12.9, cycleType: "text", labels: [{ labelName: 5 }] },
      null,
    ],
  });
  expect(pageNum).toBe(2);
  expect(results?.map(({ partJobId }) => partJobId)).toEqual([123, 12, 0]);
  expect(results?.[0]).toMatchObject({ longitude: 120.1, latitude: null, labels: null, isPersonal: true });
  expect(results?.[1]).toMatchObject({
    cycleType: { value: null },
    labels: [{ labelName: "5", labelStyleData: null }],
  });
});

test("applications and boards track a job under its own id, lists as the server says", () => {
  const json = { partJobId: 88, businessType: 7, businessId: 9, distance: "1.2km", otherParams: { extra: 1 } };
  const tracked = (job: object) => moduleDataToJson(job);
  expect(tracked(PartJobEntity.fromJson(json))).toMatchObject({ businessType: 1, businessId: 88, distance: "1.2km" });
  expect(tracked(RankListJobBean.fromJson(json))).toMatchObject({ businessType: 1, businessId: 88, extra: 1 });
  expect(tracked(JobEntity.fromJson(json))).toMatchObject({ businessType: 7, businessId: 9 });
});

test.each([
  ['{"color":"#FF8000","background":"FFF2E5","borderColor":"0xffFF8000"}', true],
  ['{"color":"#FF8000","background":"FFF2E5"}', false],
  ["[1]", false],
  ["{broken", false],
])("the style %s of a tag is valid: %s", (labelStyle, isValid) => {
  expect(new JobTagLabel({ labelStyle }).labelStyleData?.isValid).toBe(isValid);
});

test.each([
  [2, '{"schoolName":"浙江大学","ranking":3}', "入选「浙江大学校友热推榜」第3名"],
  [3, '{"business_area":"下沙","job_rnk":"1"}', "入选「下沙热推榜」第1名"],
  [4, '{"label_name":"日结","job_rnk":2}', "入选「日结热推榜」第2名"],
  [4, '{"label_name":"日结"}', ""],
  [5, '{"label_name":"日结","job_rnk":2}', ""],
  [2, "{broken", ""],
  [2, null, ""],
])("a ranking of type %s with %s reads %s", (tagType, tagParams, words) => {
  expect(new LabelRecommend({ tagType, tagParams }).rankText).toBe(words);
});

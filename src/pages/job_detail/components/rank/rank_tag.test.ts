/*
 * Pins down how ranking data turns into a row's text, badge and jump parameters.
 */
import { expect, test } from "vitest";
import { readRankTag } from "./rank_tag";

const read = (labelRecommend: object | null) =>
  readRankTag({ rankBg1: "gold", rankBg2: "silver", rankBgOther: "plain", schoolLogo: "school", labelRecommend });

// For type 2 `ranking` wins over `job_rnk`. A place of 5 gets text and badge, 12 only the text,
// and 30, 0 and -1 neither. Type 1 takes the label's own icon for its badge, even without a place,
// and a missing distance reads as 0.
test.each([
  [2, { schoolName: "浙大", ranking: 2, job_rnk: 9 }, "浙大·第2名", { icon: "silver", rank: "2" }],
  [3, { business_area: "下沙", job_rnk: 5 }, "下沙·第5名", { icon: "plain", rank: "5" }],
  [3, { business_area: "下沙", job_rnk: 12 }, "下沙·第12名", null],
  [3, { business_area: "下沙", job_rnk: 30 }, "下沙", null],
  [3, { business_area: "下沙", job_rnk: 0 }, "下沙", null],
  [4, { label_name: "日结", job_rnk: -1 }, "日结", null],
  [1, { lines: "2号线", station_name: "文三路", job_rnk: 3 }, "2号线·文三路·出口0米", { icon: "metro", rank: "3" }],
  [1, { station_name: "文三路", distance: 320 }, "文三路·出口320米", { icon: "metro", rank: "" }],
  [0, { job_rnk: 1 }, "", null],
  [5, { job_rnk: 1 }, "", { icon: "gold", rank: "1" }],
])("a tag of type %s with %o reads %s", (tagType, tagParams, text, badge) => {
  // `toMatchObject` compares only the text and the badge, so the tag's other fields are left open.
  expect(read({ tagType, tagParams, icon: "metro" })).toMatchObject({ text, badge });
});

test("a tag without parameters shows nothing, a board with unreadable ones fails alone", () => {
  expect(read(null)).toBeNull();
  expect(read({ tagType: 2 })).toBeNull();
  const board = { tagType: 4, tagParams: {} };
  expect(read({ ...board, param: '{"labelId":1}' })?.jumpParams).toEqual({ labelId: 1 });
  // Broken JSON is expected to throw rather than give null, which keeps it distinct from a tag
  // with nothing to show.
  expect(() => read({ ...board, param: "[1" })).toThrow();
});

import { expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { PageContext } from "#platform/page_context";
import { isSelected, nameOf, toggleOption } from "./filter_options";
import { ClassifyData, SecondaryJobsFilterParamsData } from "./records";
import { SecondaryJobsModel } from "./secondary_jobs_model";

test("不限 excludes the other areas, of which several can be chosen", () => {
  const { areas } = SecondaryJobsFilterParamsData.fromJson({
    areas: [{ areaName: "不限", isSelected: true }, { areaName: "A" }, { areaName: "B" }],
  });
  const chosen = [1, 2, 0, 0, 2, 2].map((index) => {
    toggleOption(areas ?? [], index);
    return areas?.filter(isSelected).map(nameOf).join("");
  });
  expect(chosen).toEqual(["A", "AB", "不限", "", "B", ""]);
});

test("a filter without limits asks for nothing", () => {
  const filter = SecondaryJobsFilterParamsData.fromJson({
    areas: [{ areaId: 0, areaName: "不限" }, { areaId: 12 }, { areaId: 15 }],
    clearingForms: [{ key: "0", value: "不限" }, { key: "2" }, { key: "3" }],
  });
  filter.addSexRequire();
  filter.resetData();
  const texts = () => [filter.getSelectedAreas(), filter.getSelectedClearForm(), filter.getSelectedSexRequire()];
  expect(texts()).toEqual(["", "", ""]);
  expect(filter.sexValues?.map(({ value }) => value)).toEqual(["不限", "男生可做", "女生可做"]);

  for (const area of filter.areas ?? []) area.isSelected = true;
  for (const form of filter.clearingForms ?? []) form.selected = true;
  expect(texts()).toEqual(["12,15", "2,3", ""]);
});

test("sex options that the server sent stay, if there are none too", () => {
  const filter = SecondaryJobsFilterParamsData.fromJson({ sexValues: [] });
  filter.addSexRequire();
  expect(filter.sexValues).toEqual([]);
});

test.each([
  [
    { classificationId: 1, classLevel: 1, parentId: 1 },
    { classLevel: "1", parentClassIds: "1" },
  ],
  [
    { classificationId: 104, classLevel: 2, parentId: 1 },
    { classIds: "104", classLevel: "2", parentClassIds: "1" },
  ],
  [{ classificationId: 0, classLevel: 0, parentId: 0 }, { parentClassIds: "0" }],
  [{ classificationId: 7 }, { classIds: "7" }],
])("the sub-category %j asks for its jobs by %j", (classify, ids) => {
  fakeServer();
  const model = new SecondaryJobsModel(new PageContext("1", "", null), ClassifyData.fromJson(classify), 0);
  model.pageNum = 2;
  expect(model.params).toEqual({ ...ids, pageNum: 2, pageSize: 20 });
});

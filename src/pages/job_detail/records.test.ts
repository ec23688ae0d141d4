import { expect, test } from "vitest";
import { DataBean, WorkDetailPageEntity } from "./records";

test.each([
  [{ a: 1 }, { a: 1 }, '{"a":1}'],
  [{}, null, null],
  [[1], null, null],
  ["", null, null],
  ["x", null, null],
  [undefined, null, null],
])("the component data %j", (widgetInfo, read, written) => {
  const data = DataBean.fromJson({ widgetInfo });
  expect(data.widgetInfo).toEqual(read);
  expect(data.toJson().widgetInfo).toBe(written);
});

test("misshapen values cost nothing else, and the host gets back every field", () => {
  const { globalData, componentList } = WorkDetailPageEntity.fromJson({
    globalData: { partJobId: 7, longitude: "120.1", latitude: {}, extInfo: { payInfo: { price: "9.9" } }, labels: {} },
    containerList: [{ componentList: [7, { componentCode: "job_step", componentData: [] }] }],
  });
  const written = JSON.parse(JSON.stringify(globalData));
  expect(Object.keys(written)).toHaveLength(44);
  expect(written).toMatchObject({ partJobId: "7", longitude: 120.1, latitude: null, labels: null, title: null });
  expect(written.extInfo.payInfo.price).toBe(9.9);
  expect(componentList.map(({ componentCode }) => componentCode)).toEqual(["", "job_step"]);
  expect(WorkDetailPageEntity.fromJson({ containerList: "x" }).componentList).toEqual([]);
});

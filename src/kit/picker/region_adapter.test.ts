/*
 * Checks which regions the picker opens on for given names, including names that are unknown,
 * incomplete or shared by two cities.
 */
import { expect, test } from "vitest";
import { PickerSelection } from "./picker_selection";
import { regionAdapter, selectedRegions } from "./region_adapter";
import { AddressModel } from "./region_records";

/**
 * The number 1 must be read as the text "1", or the first province would lose its city. The
 * entries without ids must not be linked to each other.
 */
const adapter = regionAdapter(
  AddressModel.fromJson({
    provinceList: [{ provinceId: 1, name: "甲省" }, { provinceId: "2", name: "乙省" }, { name: "没有编号" }],
    cityList: [
      { townId: "11", provinceId: "1", alipayName: "同名市" },
      { townId: "21", provinceId: "2", alipayName: "乙市" },
      { townId: "22", provinceId: "2", alipayName: "同名市" },
      { alipayName: "没有省" },
    ],
    areaList: [
      { areaId: "211", townId: "21", name: "东区" },
      { areaId: "212", townId: "21", name: "西区" },
    ],
  }),
);
const namesAt = (selecteds: number[]) => new PickerSelection(adapter, selecteds).chosen.map(({ name }) => name);

// In the third case the unknown city falls back to 乙市, whose second district is 西区. The district
// still opens on 东区, because nothing after an unknown name counts.
test.each([
  { names: ["乙省", "乙市", "西区"], opened: ["乙省", "乙市", "西区"] },
  { names: ["乙省", "同名市", ""], opened: ["乙省", "同名市"] },
  { names: ["乙省", "别的市", "西区"], opened: ["乙省", "乙市", "东区"] },
  { names: ["别的省", "同名市", "东区"], opened: ["甲省", "同名市"] },
  { names: ["乙省", "乙市"], opened: ["甲省", "同名市"] },
  { names: ["没有编号", "", ""], opened: ["没有编号"] },
])("the region picker opens on $opened for $names", ({ names, opened }) => {
  expect(namesAt(selectedRegions(adapter, names))).toEqual(opened);
});

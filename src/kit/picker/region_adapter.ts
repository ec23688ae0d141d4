/*
 * Links flat lists of provinces, cities and districts into picker columns by their parent ids, and
 * turns names into the indexes to open on. The column functions filter by the region chosen just
 * before them. The name lookup runs on the same adapter, so a city is sought only within its
 * province.
 */
import { findSelecteds, PickerSelection, type UKPickerAdapter } from "./picker_selection";
import type { AddressModel } from "./region_records";

export interface Region {
  id: string | null;
  name: string | null;
  parentId: string | null;
}

/** Province, city and district. */
export function regionAdapter({ provinceList, cityList, areaList }: AddressModel): UKPickerAdapter<Region> {
  const provinces = provinceList?.map(({ provinceId, name }) => ({ id: provinceId, name, parentId: null })) ?? [];
  const cities = cityList?.map((city) => ({ id: city.townId, name: city.alipayName, parentId: city.provinceId }));
  const districts = areaList?.map(({ areaId, name, townId }) => ({ id: areaId, name, parentId: townId }));
  // Without the check for an id, a region whose id is null would take in those whose `parentId` is
  // null.
  const within = (region: Region, all: Region[] = []) =>
    region.id ? all.filter(({ parentId }) => parentId === region.id) : [];
  return {
    columns: [() => provinces, (province) => within(province, cities), (_, city) => within(city, districts)],
    textOf: ({ name }) => name ?? "",
  };
}

/** Where a region stands, given the names of province, city and district; from the first unknown name on, at the start. */
export function selectedRegions(adapter: UKPickerAdapter<Region>, names: readonly string[]): number[] {
  if (names.length !== adapter.columns.length) return [];
  const selecteds = findSelecteds(adapter, names);
  const { chosen } = new PickerSelection(adapter, selecteds);
  // Index 0 can mean found first or not found, so the names at the indexes are compared.
  const unknown = names.findIndex((name, column) => chosen[column]?.name !== name);
  return unknown < 0 ? selecteds : selecteds.slice(0, unknown);
}

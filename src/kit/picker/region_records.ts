import { list, record, textOrNull } from "#json/record";

export class Province extends record({ provinceId: textOrNull, name: textOrNull }) {}

/** Belongs to the province whose id it carries. */
export class City extends record({ townId: textOrNull, provinceId: textOrNull, alipayName: textOrNull }) {}

/** Belongs to the city whose id it carries. */
class District extends record({ areaId: textOrNull, townId: textOrNull, name: textOrNull }) {}

/** All regions, as the host gives them. */
export class AddressModel extends record({
  provinceList: list(Province),
  cityList: list(City),
  areaList: list(District),
}) {}

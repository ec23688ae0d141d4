import { boolOrNull, int, record, text, textOrNull } from "#json/record";

/** Where goods are sent to. */
export class ShippingAddressModel extends record({
  provinceId: textOrNull,
  townId: textOrNull,
  areaId: textOrNull,
  /** There is one once the server keeps the address. */
  addressId: textOrNull,
  isDefault: boolOrNull,
  /** Street, estate, number. */
  address: textOrNull,
  /** Province, city and district, with spaces between them. */
  region: textOrNull,
  consigneeName: textOrNull,
  tel: textOrNull,
}) {}

/** How the host opens the page: to claim a prize (1), or for an order. */
export class ShippingAddressArguments extends record({
  fromType: int,
  prizeWinId: text,
  orderId: text,
  /** An address to change, as JSON text. */
  addressDetail: text,
}) {}

export const claimsPrize = 1;

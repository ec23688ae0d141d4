import { boolOrNull, doubleOrNull, numOrNull, object, record, textOrNull } from "#json/record";

/** The fee of an application. */
export class PayInfoEntity extends record({
  price: doubleOrNull,
  status: numOrNull,
  payJob: boolOrNull,
  eventPrice: doubleOrNull,
  buttonName: textOrNull,
}) {}

export class JobDetailExtEntity extends record({ payInfo: object(PayInfoEntity) }) {}

/** What the employer wants to have confirmed before somebody applies. */
export class JobConfirmItem extends record({ title: textOrNull, content: textOrNull }) {}

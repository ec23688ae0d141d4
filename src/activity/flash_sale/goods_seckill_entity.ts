import { boolOrNull, idOrNull, intOrNull, record, textOrNull } from "#json/record";

/** The flash sale of a job or of goods. */
export class GoodsSeckillEntity extends record({
  id: idOrNull,
  /** Whether the user has set a reminder. */
  setNotice: boolOrNull,
  status: intOrNull,
  /** Seconds from now, as is the next one. */
  beginExpireTime: intOrNull,
  endExpireTime: intOrNull,
  title: textOrNull,
  subTitle: textOrNull,
  /** Milliseconds since the epoch. */
  beginTime: intOrNull,
}) {}

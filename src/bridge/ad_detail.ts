import { numOrNull, record, textOrNull } from "#json/record";

/** One slot of a rewarded video advertisement; the host gets it back as the server sent it. */
export class AdDetailBean extends record({
  adSource: numOrNull,
  adType: numOrNull,
  extra: textOrNull,
  positionId: textOrNull,
  userId: textOrNull,
}) {}

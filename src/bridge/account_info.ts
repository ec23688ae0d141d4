/*
 * Describes the user's account as a record class built from a table of field readers, one for each
 * key of the server's JSON. AccountInfo nests the two smaller records and a KeyValue through
 * object(), so one account brings its application counts and credit authorisation along.
 * UserZmxyVO stays private here and is reached only through the account.
 */
import { KeyValue } from "#json/key_value";
import { boolOrNull, type Field, idOrNull, intOrNull, numOrNull, object, record, textOrNull } from "#json/record";

/** How many applications the user has, by their state. */
export class UserApplyStatistics extends record({
  alreadyAcceptCount: textOrNull,
  finishCount: textOrNull,
  applySuccessCount: textOrNull,
  toAcceptCount: textOrNull,
  applyOngoingCount: textOrNull,
  hasApplyCount: textOrNull,
  allCount: textOrNull,
  partJobApplyCount: textOrNull,
}) {}

/** The user's credit authorisation. */
class UserZmxyVO extends record({
  userId: idOrNull,
  platform: textOrNull,
  authTime: textOrNull,
  status: numOrNull,
}) {}

/**
 * Checks only that the value is an array: its elements pass unread, in the very array that came,
 * so whoever uses them must check each. Undefined becomes null, an empty array stays empty.
 */
const listAsItCame: Field<unknown[] | null> = (value) => (Array.isArray(value) ? value : null);

/** The user's account, as the server sends it and as the host keeps it. */
export class AccountInfo extends record({
  schoolId: idOrNull,
  haveHealthCertificate: boolOrNull,
  headImg: textOrNull,
  huanxinAccount: textOrNull,
  huanxinPassword: textOrNull,
  jwtToken: textOrNull,
  mobile: textOrNull,
  name: textOrNull,
  displayName: textOrNull,
  profession: intOrNull,
  realName: textOrNull,
  hasBasicInfo: boolOrNull,
  schoolName: textOrNull,
  schoolType: textOrNull,
  sex: object(KeyValue),
  token: textOrNull,
  userId: idOrNull,
  age: intOrNull,
  birthday: textOrNull,
  userApplyStatistics: object(UserApplyStatistics),
  perfectResume: boolOrNull,
  isAnonym: intOrNull,
  competitive: intOrNull,
  professionName: textOrNull,
  money: textOrNull,
  preferenceCityId: idOrNull,
  incomeMoney: textOrNull,
  userPreferences: listAsItCame,
  userZmxyVO: object(UserZmxyVO),
  authResume: boolOrNull,
  authResidueTime: intOrNull,
  authResiduePrompt: textOrNull,
  anonymSwitch: boolOrNull,
  resumePercent: intOrNull,
}) {}

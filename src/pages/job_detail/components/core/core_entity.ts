/*
 * Describes the data from which the cards at the head of a job are drawn. CoreEntity holds the
 * smaller records in lists, and its single values may be null, so the views test them before
 * drawing.
 */
import { JumpResourceBean } from "#jobs/jump_resource";
import { LabelsBean, LabelsV2Entity } from "#jobs/label_records";
import { intOrNull, list, numOrNull, record, textOrNull } from "#json/record";

export class ApplyUsersBean extends record({ logoUrl: textOrNull, name: textOrNull }) {}

export class WelfareInfoBean extends record({ icon: textOrNull, name: textOrNull, content: textOrNull }) {}

/**
 * Takes in the fields of JumpResourceBean, so each picture carries its own jump target, such as
 * jumpKey and param.
 */
export class SecurityInfoBean extends record({ ...JumpResourceBean.fields, imageUrl: textOrNull }) {}

/** The head of a job: what it is, what it pays, who has signed up. */
export class CoreEntity extends record({
  title: textOrNull,
  salary: textOrNull,
  bonus: textOrNull,
  labels: list(LabelsBean),
  labelInfoList: list(LabelsV2Entity),
  entryCount: numOrNull,
  applyUsers: list(ApplyUsersBean),
  welfareInfo: list(WelfareInfoBean),
  securityInfo: list(SecurityInfoBean),
  securityInfo2: list(SecurityInfoBean),
  lightState: intOrNull,
  mvSecurityProtocolUrl: textOrNull,
  securityLogoUrl: textOrNull,
  securityLogoDescUrl: textOrNull,
  securityDesc: textOrNull,
}) {}

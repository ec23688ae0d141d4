import { jumpFields } from "#bridge/mrv_page_router";
import { boolOrNull, idOrNull, intOrNull, record, textOrNull } from "#json/record";

/** A notice of the system to the user. */
export class SystemNoticeItemEntity extends record({
  ...jumpFields,
  dataId: idOrNull,
  pushMessageId: textOrNull,
  type: textOrNull,
  appType: intOrNull,
  content: textOrNull,
  createTime: textOrNull,
  finishTime: textOrNull,
  hasNewMsg: boolOrNull,
  logo: textOrNull,
  messageId: textOrNull,
  sendPlanId: textOrNull,
  templateId: textOrNull,
  msgType: intOrNull,
  openType: intOrNull,
  readed: boolOrNull,
  scopeId: idOrNull,
  scopeType: intOrNull,
  serialNumber: textOrNull,
  targetUrl: textOrNull,
  title: textOrNull,
  coverUrl: textOrNull,
  unRead: intOrNull,
  unread: intOrNull,
}) {}

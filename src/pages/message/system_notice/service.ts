import { post } from "#http/endpoint";
import { list } from "#json/record";
import { SystemNoticeItemEntity } from "./records";

export const SystemNoticeService = {
  getMessageListData: post("/nerith/public/message/list", list(SystemNoticeItemEntity)),
  /** Takes the notice's `id`, or none and `isAllRead`. */
  updateReadState: post("/nerith/public/message/read", (data) => data),
};

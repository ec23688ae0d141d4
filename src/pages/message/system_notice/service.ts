import { change, post } from "#http/endpoint";
import { listData } from "#http/readers";
import { SystemNoticeItemEntity } from "./records";

export const SystemNoticeService = {
  getMessageListData: post("/nerith/public/message/list", listData(SystemNoticeItemEntity)),
  /** Takes the notice's `id`, or none and `isAllRead`. */
  updateReadState: change("/nerith/public/message/read"),
};

import { change, get, post } from "#http/endpoint";
import { listData } from "#http/readers";
import { KeyValue } from "#json/key_value";
import { LogoffMessageEntity } from "./records";

/** Cancelling the account for good. */
export const LogoffService = {
  getLogoffMessage: post("/accountCenter/logout/message", LogoffMessageEntity),
  /** Its code alone tells whether the account may go. */
  checkEnableLogoff: post("/accountCenter/logout/check/account"),
  getReasonList: get("/accountCenter/logout/account/cancel/reasonList", listData(KeyValue)),
  getCode: change("/accountCenter/logout/send/verifyCode"),
  logoffAccount: change("/accountCenter/logout/app/logout"),
};

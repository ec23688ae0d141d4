import { AccountInfo } from "#bridge/account_info";
import { post } from "#http/endpoint";
import { boolData } from "#http/readers";
import { record, textOrNull } from "#json/record";

/** The code that binds the user's WeChat account. */
class WechatQrCodeEntity extends record({ qrCodeUrl: textOrNull, shortUrl: textOrNull }) {}

/** The user's account and its WeChat notices, for all pages that show them. */
export const MineService = {
  userRefreshInfo: post("accountCenter/user/information/refresh", AccountInfo),
  /** Whether WeChat notices are bound. */
  queryBindInfo: post("mrvWeChat/wechatNotice/queryBindInfo", boolData),
  getQrcode: post("mrvWeChat/wechatNotice/getQrcode", WechatQrCodeEntity),
};

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { isIOS } from "#platform/device";
import { webPageAddresses } from "../web_pages";
import type { MineBaseProvider } from "./mine_base_provider";

export interface MineServiceItemModel {
  /** A line break in it holds. */
  title: string;
  icon: string;
  positionId: string;
  needsLogin?: boolean;
  onTap: (tab: MineBaseProvider) => unknown;
}

const webPage =
  (address: () => string) =>
  ({ page }: MineBaseProvider) =>
    void MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl: address() });

const services: MineServiceItemModel[] = [
  {
    title: "我的收藏",
    icon: "images/mine/mine_collection_icon.png",
    positionId: "814211700000",
    needsLogin: true,
    onTap: ({ page }) => void MrvPageRouter.open(page, "MY_COLLECTION_PAGE"),
  },
  {
    title: "用户协议",
    icon: "images/mine/mine_agreement_icon.png",
    positionId: "814211980000",
    onTap: webPage(webPageAddresses.userAgreement),
  },
  {
    title: "隐私政策",
    icon: "images/mine/mine_privacy_icon.png",
    positionId: "814212000000",
    onTap: webPage(webPageAddresses.privacyPolicy),
  },
  {
    title: "第三方\nSDK列表",
    icon: "images/mine/mine_thisdk_icon.png",
    positionId: "814212010000",
    onTap: webPage(webPageAddresses.partnerSoftware),
  },
  {
    title: "个人信息\n收集清单",
    icon: "images/mine/mine_permes_icon.png",
    positionId: "814212020000",
    onTap: webPage(webPageAddresses.collectedData),
  },
  {
    title: "第三方信息\n共享清单",
    icon: "images/mine/mine_thimes_icon.png",
    positionId: "814212050000",
    onTap: webPage(webPageAddresses.sharedData),
  },
  {
    title: "防骗指南",
    icon: "images/mine/mine_safeguard_icon.png",
    positionId: "814220250000",
    onTap: webPage(webPageAddresses.antiFraudGuide),
  },
  {
    title: "开启微信通知",
    icon: "images/mine/mine_wechat_notification_icon.png",
    positionId: "814228680000",
    needsLogin: true,
    onTap: (tab) => tab.openWechatNotification(),
  },
  {
    title: "人力资源许可证&营业执照",
    icon: "images/mine/mine_permit_icon.png",
    positionId: "",
    onTap: webPage(webPageAddresses.licences),
  },
];

const recruiterSide = (icon: string): MineServiceItemModel => ({
  title: "切换至招聘者",
  icon,
  positionId: "814211970000",
  onTap: HostMineInfoPlugin.changeToRecruiter,
});

/** The entries of the grid; the recruiter side has its own place and picture on each system. */
export function configServiceList(hasRecruiterSide: boolean): MineServiceItemModel[] {
  if (!hasRecruiterSide) return services;
  const [place, icon] = isIOS()
    ? [1, "images/mine/mine_changePeople_icon.png"]
    : [2, "images/mine/mine_changeuser_icon.png"];
  return [...services.slice(0, place), recruiterSide(icon), ...services.slice(place)];
}

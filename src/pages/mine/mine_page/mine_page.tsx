import type { ComponentType } from "preact";
import { useEffect } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { record } from "#json/record";
import { AssetImage } from "#kit/asset_image";
import { useBarFade } from "#kit/page/bar_fade";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { statusBarHeight, UKScreenUtil } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import { usePageContext, usePageObserver } from "#platform/page_context";
import { Provide, useOwned } from "#platform/provide";
import { MineAssetsView, MineWagesView } from "./assets_views";
import { MineBannerView } from "./banner_view";
import { MineFootView } from "./foot_view";
import { MineHeaderView } from "./header_view";
import css from "./mine_page.module.css";
import { createMineProvider } from "./mine_platform_providers";
import { MineNavigationBar } from "./navigation_bar";
import { MineRecordView } from "./record/record_view";
import { MineServiceListView } from "./service_list_view";
import { MineTaskView } from "./task_view";

class MinePageArguments extends record({ statusBarHeight }) {}

const barHeight = 44;

const androidSections = [
  MineHeaderView,
  MineRecordView,
  MineTaskView,
  MineAssetsView,
  MineBannerView,
  MineServiceListView,
  MineFootView,
];
const iosSections = [
  MineHeaderView,
  MineRecordView,
  MineTaskView,
  MineBannerView,
  MineWagesView,
  MineServiceListView,
  MineFootView,
];

/** The user and his applications, with which both begin. */
const userSections = 2;

/** The "mine" tab of the app. */
export function MinePage() {
  const page = usePageContext();
  const { statusBarHeight: givenHeight } = usePageArguments(MinePageArguments);
  const navHeight = UKScreenUtil.plainLength(barHeight) + (givenHeight ?? 0);
  const provider = useOwned(createMineProvider);
  const appear = () => {
    void provider.appear();
    NotificationCenter.sendEvent("minePageWillAppear");
  };
  useEffect(appear, []);
  usePageObserver({ onPageShow: appear, onForeground: () => isIOS() && page.isShown && void provider.refreshInfo() });
  useEffect(
    () => NotificationCenter.addEventListener("editJobIntentionSuccess", () => void provider.refreshInfo()),
    [],
  );

  const isLaidOut = useNotifier(provider, (tab) => tab.isLaidOut);
  const sections: ComponentType[] = isIOS() ? iosSections : androidSections;
  return (
    <Provide of={provider}>
      <PageFrame bar={<MineNavigationBar height={navHeight} />} fadeDistance={navHeight}>
        <HeaderPicture />
        <div class={css.content} style={{ paddingTop: `${navHeight}px` }}>
          <div>
            {sections.slice(0, isLaidOut ? undefined : userSections).map((Section, index) => (
              <Section key={index} />
            ))}
          </div>
          <div class={css.tips}>
            <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_FOUND" tipsKey="PUSH_GUIDE_VIEW_MINE" isDark />
          </div>
        </div>
      </PageFrame>
    </Provide>
  );
}

/** Stands still behind the sections, until the bar has faded in. */
function HeaderPicture() {
  const isHidden = useBarFade((opacity) => opacity === 1);
  return (
    <div class={css.picture} hidden={isHidden}>
      <AssetImage name="images/mine/mine_header_bg_icon.png" />
    </div>
  );
}

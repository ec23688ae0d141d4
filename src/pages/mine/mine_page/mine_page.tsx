import type { ComponentType } from "preact";
import { useEffect } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { record } from "#json/record";
import { AssetImage } from "#kit/asset_image";
import { useFact } from "#kit/known";
import { useBarFade } from "#kit/page/bar_fade";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { statusBarHeight, UKScreenUtil } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import { usePageObserver } from "#platform/page_context";
import { Provide, useOwned } from "#platform/provide";
import { MineAssetsView, MineWagesView } from "./assets_views";
import { MineBannerView } from "./banner_view";
import { account } from "./facts";
import { MineFootView } from "./foot_view";
import { MineHeaderView } from "./header_view";
import { MineBaseProvider } from "./mine_base_provider";
import css from "./mine_page.module.css";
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
  const { statusBarHeight: givenHeight } = usePageArguments(MinePageArguments);
  const navHeight = UKScreenUtil.plainLength(barHeight) + (givenHeight ?? 0);
  const provider = useOwned((page) => new MineBaseProvider(page));
  const tellHost = () => NotificationCenter.sendEvent("minePageWillAppear");
  useEffect(tellHost, []);
  usePageObserver({ onPageShow: tellHost });
  const user = useFact(account);
  useEffect(() => {
    if (user) void provider.requestAuthorize(user);
  }, [user]);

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

/*
 * Shows one board of hot jobs under a picture that collapses on scrolling. The page type picks a
 * BoardKind, which settles the titles, the requests and whether there are tabs or a single list.
 * Each list has its own RankListViewProvider; the first answer also fills the shared header, and
 * the map of providers lets a pull refresh just the list in view. The heights for header, pinned
 * part and bar fade are worked out together, so that they agree.
 */
import { useRef, useState } from "preact/hooks";
import { HostBridgePlugin, waitsForUser } from "#bridge/host_bridge_plugin";
import { AssetImage } from "#kit/asset_image";
import { RefreshScroller } from "#kit/list/refresh_scroller";
import { UKNavigationBar } from "#kit/navigation_bar";
import { useBarFade } from "#kit/page/bar_fade";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { UKScreenUtil } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { PinnedTabs } from "#kit/tabs/pinned_tabs";
import { TabController } from "#kit/tabs/tab_controller";
import { usePageContext } from "#platform/page_context";
import { type BoardHeader, boardKindOf, listTypes } from "./board_kinds";
import css from "./hot_rank_page.module.css";
import { RankListView } from "./rank_list_view";
import { RankListViewProvider } from "./rank_list_view_provider";
import { RankPageHeader } from "./rank_page_header";
import { HotRankArguments } from "./records";

/**
 * The order counts: HotRankPage takes index 0 for offline jobs and index 1 for online ones.
 */
const tabs = [
  { title: "线下职位", listType: listTypes.offline },
  { title: "线上职位", listType: listTypes.online },
];
const tabBarHeight = 50;
const stripHeight = 30;
/** The bar turns white over the last stretch, when the circle's name comes under it. */
const fadeHeight = 24;

/** What it tells comes with the jobs; the page begins without. */
const headerToCome: BoardHeader = { background: null, avatars: [], personDoingText: "", areaText: "" };

/** The hot jobs of a school or of a business circle. */
export function HotRankPage() {
  const { pageType, jobType, circleCode } = usePageArguments(HotRankArguments);
  const kind = boardKindOf(pageType);
  const { hasTabs } = kind;
  // The setter below compares by identity, so headerToCome has to stay one shared object. Once it
  // is replaced, neither the other tab nor a refresh changes the header.
  const [header, setHeader] = useState(headerToCome);
  // Only the offline type opens tab 0; whatever else comes as jobType opens tab 1.
  const [controller] = useState(() => new TabController(jobType === listTypes.offline ? 0 : 1));
  // Providers by list type, in a ref rather than in state: adding one needs no new drawing.
  const lists = useRef(new Map<number, RankListViewProvider>()).current;
  // Undefined until the provider of the tab has been created, and then a pull refreshes nothing. A
  // board without tabs keeps its one list under the online type, whatever jobType says.
  const shownList = () => lists.get(hasTabs ? (tabs[controller.index]?.listType ?? 0) : listTypes.online);

  // With a status bar of 44 the header gets 4 more than the scaled 270, with one of 20 it gets 20
  // more.
  const height = UKScreenUtil.plainLength(270) + Math.abs(UKScreenUtil.statusBarHeight - 40);
  const pinnedHeight = UKScreenUtil.plainLength(hasTabs ? tabBarHeight : stripHeight);
  // What is left of the header once the navigation bar and the pinned part are taken off. A height
  // of 300 with a bar of 80 and 50 pinned gives 170, and the fade starts 24 earlier, at 146.
  const collapseDistance = height - UKScreenUtil.navigationBarHeight - pinnedHeight;

  const renderList = (listType: number) => (
    <UKPageView
      create={(page) => {
        // The first list to answer fills the top of the page.
        const list = new RankListViewProvider(page, kind, circleCode, listType, (loaded) =>
          setHeader((known) => (known === headerToCome ? loaded : known)),
        );
        lists.set(listType, list);
        return list;
      }}
      frame={(content) => <div class={css.list}>{content}</div>}
    >
      {(provider) => <RankListView provider={provider} />}
    </UKPageView>
  );
  return (
    <PageFrame
      icons="light"
      fadeStart={collapseDistance - fadeHeight}
      fadeDistance={collapseDistance}
      bar={<UKNavigationBar title={kind.title} titleFadesIn trailing={<MoreButton />} />}
    >
      <RefreshScroller canRefresh onRefresh={async () => shownList()?.onRefresh()} class={css.page}>
        <RankPageHeader
          header={header}
          kind={kind}
          height={height}
          bottom={pinnedHeight + UKScreenUtil.plainLength(24)}
        />
        <CollapseMark />
        {hasTabs ? (
          <PinnedTabs controller={controller} tabs={tabs.map(({ title }) => title)} barClass={css.tabs}>
            {(index) => renderList(tabs[index]?.listType ?? 0)}
          </PinnedTabs>
        ) : (
          <>
            <div class={css.strip} />
            {renderList(listTypes.online)}
          </>
        )}
      </RefreshScroller>
    </PageFrame>
  );
}

/** Lets the style sheet know when the top has collapsed, without drawing the lists again. */
function CollapseMark() {
  // True at full opacity alone, not during the fade. Otherwise undefined keeps the attribute away
  // altogether, so a style can ask for its mere presence.
  const isCollapsed = useBarFade((opacity) => opacity === 1);
  return <i hidden data-collapsed={isCollapsed || undefined} />;
}

/** The host's menu for the page. */
function MoreButton() {
  const isOnWhite = useBarFade((opacity) => opacity > 0.5);
  const page = usePageContext();
  const open = useOpening(() => HostBridgePlugin.invokeMethod("showJumpTab", undefined, waitsForUser(page)));
  return (
    <button type="button" class={css.more} aria-label="更多" onClick={() => void open()}>
      <AssetImage name={`images/common/more_navigation${isOnWhite ? "_black" : ""}.png`} />
    </button>
  );
}

/*
 * Shows the user's prizes in four tabs, each with a paged list of its own. The index of a tab goes
 * to the server as the status to ask for, and the prizes that come back are drawn as cards. A card
 * opens the prize's detail page; goods that are still to be claimed also get a button to the
 * address page. The lists listen for the event that follows a claim attempt and then reload.
 */
import { useState } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKListView } from "#kit/list/list_view";
import { UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { useOpening } from "#kit/single_action";
import { TabBar } from "#kit/tabs/tab_bar";
import { TabController } from "#kit/tabs/tab_controller";
import { TabView } from "#kit/tabs/tab_view";
import { type PageContext, usePageContext } from "#platform/page_context";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import css from "./mine_award_page.module.css";
import { openAddress } from "./open_address";
import { type MineAwardItemModel, prizeStatuses, prizeTypes, statusTitles, timeText } from "./records";
import { AwardService, receiveAwardEvent } from "./service";

/** The tabs in the order of the statuses that they ask for, from 0 for all. */
const tabs = ["全部", "待领奖", "待发货", "已完成"];

/** What the user has won, by what is still to do. */
export function MineAwardPage() {
  // The initializer runs on the first render only, so the tab bar and the tab view go on sharing
  // one controller across redraws.
  const [controller] = useState(() => new TabController());
  return (
    <PageFrame bar={<UKNavigationBar title="我的奖品" />}>
      <div class={css.page}>
        <TabBar controller={controller} tabs={tabs} class={css.tabs} />
        <TabView controller={controller} count={tabs.length} class={css.lists}>
          {(index) => <UKListView create={(page) => new MineAwardListProvider(page, index)} />}
        </TabView>
      </div>
    </PageFrame>
  );
}

/**
 * Loads the prizes of one tab. Its status is the tab's index: 0 asks for all, and 1 to 3 are
 * toClaim, toShip and done in prizeStatuses. Expired prizes (4) have no tab of their own, so the
 * order of the tabs must not change without the mapping.
 */
class MineAwardListProvider extends UKListViewProvider {
  constructor(
    page: PageContext,
    private readonly status: number,
  ) {
    super(page);
  }

  override init(): void {
    super.init();
    // A claim can move a prize from one status to the next, which concerns more than one tab, so
    // each list subscribes for itself.
    this.addRemover(NotificationCenter.addEventListener(receiveAwardEvent, () => void this.reloadChanged()));
  }

  protected override async onRequest() {
    const { status, pageNum, pageSize } = this;
    const page = await AwardService.fetchListData({ status: String(status), pageNum, pageSize });
    // A missing page, or one without results, gives an empty list instead of an exception.
    const items = (page?.results ?? []).map((prize) => new ViewRow(MineAwardListItemView, { prize }));
    return { items, sent: page?.sent };
  }
}

/** What goods without an address need, or have needed, until when. */
function noteOf({ status, prizeType, receiveDeadline }: MineAwardItemModel): string {
  const deadline = timeText(receiveDeadline);
  // Only goods wait for an address, and the texts below make no sense without a date, so other
  // prizes and unreadable deadlines get no note.
  if (prizeType !== prizeTypes.goods || !deadline) return "";
  if (status === prizeStatuses.toClaim) return `*请尽快填写收货地址,${deadline}前未领取视为放弃`;
  // Of the remaining statuses only expired (4) has something to say; prizes to ship (2), done (3)
  // or without a status get no note.
  return status === prizeStatuses.expired ? `*您未在${deadline}前填写收货地址,视为放弃领奖` : "";
}

function MineAwardListItemView({ prize }: { prize: MineAwardItemModel }) {
  const page = usePageContext();
  const { prizeWinId, status, prizeType } = prize;
  const open = useOpening(() => MrvPageRouter.open(page, "USER_AWARD_ORDER_DETAIL_PAGE", { prizeWinId }));
  // This only opens the address page. The card itself changes when receiveAwardEvent makes the
  // list reload.
  const claim = useOpening(() => openAddress(page, prizeWinId));
  const note = noteOf(prize);
  // A prize without a status doesn't count as over. Its title is looked up under 0, which
  // statusTitles doesn't hold, so that place stays blank.
  const isOver = status === prizeStatuses.done || status === prizeStatuses.expired;
  return (
    <TrackerContainer class={css.card} onTap={open}>
      <header>
        <span>中奖时间：{timeText(prize.createTime, "getTimeYMDHMS")}</span>
        <b class={isOver ? css.over : undefined}>{statusTitles[status ?? 0]}</b>
      </header>
      <div class={css.prize}>
        <UKCachedNetworkImage class={css.picture} url={prize.image} />
        <div class={css.texts}>
          <h2>{prize.name}</h2>
          <p>{prize.prizeDesc}</p>
          {status === prizeStatuses.toClaim && prizeType === prizeTypes.goods && (
            <TrackedButton event={{ positionId: "827719771746" }} onTap={claim} class={css.claim}>
              去领奖
            </TrackedButton>
          )}
        </div>
      </div>
      {note && <p class={css.note}>{note}</p>}
    </TrackerContainer>
  );
}

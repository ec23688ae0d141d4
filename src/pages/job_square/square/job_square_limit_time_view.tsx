/*
 * Shows the flash sale as a row of hour tabs over a sideways pager with one page for each slot.
 * The pager's scroll position leads: a tapped tab only scrolls it, and the scroll listener then
 * writes the slot to viewModel.currentIndex, which the tabs follow. In the other direction, a new
 * view model moves the pager to its current slot unless a finger is down.
 */
import type { RefObject } from "preact";
import { useEffect, useLayoutEffect, useRef } from "preact/hooks";
import lightningIcon from "#images/jobSquare/job_square_seckill_lightning_icon.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { Countdown } from "#kit/countdown";
import { useFirstPaint } from "#kit/first_paint";
import { CustomIcon } from "#kit/icon";
import { usePageSwipes } from "#kit/page_swipes";
import { px } from "#kit/screen_util";
import { useSelectedInMiddle } from "#kit/tabs/selected_tab";
import { useNotifier } from "#platform/change_notifier";
import { useListen } from "#platform/listen";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./job_square_limit_time_view.module.css";
import { seckillStatus } from "./seckill_records";
import { SlotPage } from "./slot_page";
import type { SquarePageProvider } from "./square_page_provider";
import { FeedEdge } from "./sticky_header";
import type { TitleLimitTimeViewModel } from "./title_limit_time_view_model";

/**
 * The selected slot shows the time left instead of its text while it is going.
 */
const statusTexts: Record<number, string> = {
  [seckillStatus.willBegin]: "即将开始",
  [seckillStatus.going]: "进行中",
  [seckillStatus.over]: "已结束",
};

/** The flash sale, while there is one, and under it the upper edge of the feed. */
export function SeckillModule({ square }: { square: SquarePageProvider }) {
  const seckill = useNotifier(square, (provider) => provider.seckill);
  // Without a sale the feed's edge isn't drawn here either, as it belongs to the drawer under the
  // sale.
  if (!seckill) return null;
  return (
    <>
      <JobSquareLimitTimeView viewModel={seckill} />
      <div class={css.drawer}>
        <FeedEdge />
      </div>
    </>
  );
}

interface Props {
  viewModel: TitleLimitTimeViewModel;
}

/** The hours of the day's flash sale, over a page for each. */
export function JobSquareLimitTimeView({ viewModel }: Props) {
  const pager = useRef<HTMLDivElement>(null);
  const { slots } = viewModel;
  // Until the first paint just the current slot's page is filled, which keeps the first render
  // small; the others follow after it.
  const isPainted = useFirstPaint();
  useEffect(() => {
    // The tabs never report an exposure themselves, so all slots are reported here, once for each
    // view model.
    for (const slot of slots) HostTrackerPlugin.addExposure({ positionId: "839930450000", moduleData: slot });
  }, [viewModel]);
  // A ref and not state, because a touch must not render the module anew.
  const isTouched = useRef(false);
  // Takes over the slot that the pager shows. It runs on scrolling and on touches, so swipes and
  // tapped tabs end in the same place.
  const follow = () => {
    viewModel.currentIndex = shownSlot(pager);
  };
  // A layout effect runs before the browser paints, so the pager doesn't first appear at the wrong
  // slot. It scrolls only if the slot differs, which leaves a position within the right slot
  // alone.
  useLayoutEffect(() => {
    // What a finger holds stays where it is, also when that slot has just ended.
    if (!isTouched.current && shownSlot(pager) !== viewModel.currentIndex) showSlot(pager, viewModel.currentIndex);
  }, [viewModel]);
  // Makes the handler for a touch that begins or ends. A cancelled touch must clear the flag as
  // well, or later view models could no longer move the pager.
  const touch = (isHeld: boolean) => () => {
    isTouched.current = isHeld;
    follow();
  };
  usePageSwipes(pager);
  useListen(pager, "scroll", follow);
  useListen(pager, "touchstart", touch(true));
  useListen(pager, "touchend", touch(false));
  useListen(pager, "touchcancel", touch(false));
  return (
    <section class={css.module}>
      <div class={css.ground} data-grows />
      <div class={css.times}>
        <AssetImage name="images/jobSquare/square_title_left_icon.webp" alt="限时秒杀" />
        <SlotTabs viewModel={viewModel} onTap={(index) => showSlot(pager, index)} />
      </div>
      <div ref={pager} class={css.pager}>
        {slots.map((slot, index) => (
          <SlotPage
            key={index}
            slot={slot}
            refresh={viewModel.refresh}
            isEmpty={!isPainted && index !== viewModel.currentIndex}
          />
        ))}
      </div>
    </section>
  );
}

function shownSlot({ current: pager }: RefObject<HTMLElement | null>): number {
  // Rounds to the nearest page: with pages 375 wide, a scroll of 560 gives 1 and one of 570 gives
  // 2. The 1 replaces a missing or zero width, so an empty or hidden pager gives 0 instead of NaN.
  return Math.round((pager?.scrollLeft ?? 0) / (pager?.firstElementChild?.clientWidth || 1));
}

function showSlot({ current: pager }: RefObject<HTMLElement | null>, index: number): void {
  // The inverse of shownSlot(): slot 2 of pages 375 wide lies at 750. It relies on all pages being
  // as wide as the first.
  if (pager) pager.scrollLeft = index * (pager.firstElementChild?.clientWidth ?? 0);
}

/**
 * Listens to the view model itself, so a change of slot renders the tabs anew but not the pages,
 * whose parent doesn't listen.
 */
function SlotTabs({ viewModel, onTap }: Props & { onTap: (index: number) => void }) {
  useNotifier(viewModel);
  const row = useRef<HTMLDivElement>(null);
  useSelectedInMiddle(row, viewModel.currentIndex);
  return (
    <div ref={row} class={css.tabs}>
      {viewModel.slots.map((slot, index) => {
        const isSelected = index === viewModel.currentIndex;
        // The lightning and the countdown need both conditions: a going slot that isn't selected
        // shows its text, and so does a selected one that isn't going.
        const isGoing = slot.status === seckillStatus.going;
        return (
          <TrackedButton
            key={index}
            event={{ positionId: "811915741359", moduleData: slot }}
            canExpose={() => false}
            onTap={() => onTap(index)}
            aria-pressed={isSelected}
            class={`${css.tab} ${isSelected ? css.selected : ""}`}
          >
            <div class={css.time}>
              {slot.seckillTime}
              {isSelected && isGoing && <CustomIcon glyph={lightningIcon} size={px(13)} />}
            </div>
            {isSelected && isGoing ? <TimeLeft viewModel={viewModel} /> : statusTexts[slot.status ?? 0]}
          </TrackedButton>
        );
      })}
    </div>
  );
}

/**
 * The time until the current slot ends. The ends are matched to the slots by index, so both lists
 * must keep the same order.
 */
function TimeLeft({ viewModel: { ends, currentIndex } }: Props) {
  const end = ends[currentIndex];
  // A slot without a known end shows no time at all.
  if (!end) return null;
  // Three countdowns run to the same end, and each shows one part of it, with the colons as plain
  // text between them.
  return (
    <div class={css.timeLeft}>
      <Countdown of={end} text={({ hour }) => hour} />:
      <Countdown of={end} text={({ minute }) => minute} />:
      <Countdown of={end} text={({ sec }) => sec} />
    </div>
  );
}

import { serverDelay } from "#activity/flash_sale/sale_count_down";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import type { PageContext } from "#platform/page_context";
import { type JobSquareSeckillEntity, seckillStatus } from "./seckill_records";

const fewPlaces = 10;

/** The flash sale above the feed: which of its slots is shown, and how long each still lasts. */
export class TitleLimitTimeViewModel extends UKSafeChangeNotifier {
  /** The time until each slot's end. */
  readonly ends: readonly CKTimeCountDowner[];
  #currentIndex: number;

  constructor(
    readonly slots: readonly JobSquareSeckillEntity[],
    /** Loads the slots anew: one has begun or ended, or has got a reminder. */
    readonly refresh: () => void,
    /** The slot that the user has looked at so far. It stays, unless it is over. */
    shown?: JobSquareSeckillEntity,
  ) {
    super();
    const isShown = ({ id, status }: JobSquareSeckillEntity) => id === shown?.id && status !== seckillStatus.over;
    const first = slots.find(isShown) ?? slots.find(({ status }) => status === seckillStatus.going);
    this.#currentIndex = first ? slots.indexOf(first) : 0;
    let cancel = () => {};
    const refreshSoon = () => {
      cancel(); // the end of one slot is the beginning of the next
      cancel = this.addTimeout(refresh, serverDelay);
    };
    const countDown = (slot: JobSquareSeckillEntity, seconds: number | null) =>
      new CKTimeCountDowner(slot.timeLeft(seconds ?? 0), refreshSoon);
    const begins = slots.map((slot) => countDown(slot, slot.beginExpireTime));
    this.ends = slots.map((slot) => countDown(slot, slot.endExpireTime));
    this.addRemover(() => {
      for (const countDowner of [...begins, ...this.ends]) countDowner.dispose();
    });
  }

  get currentIndex(): number {
    return this.#currentIndex;
  }

  set currentIndex(index: number) {
    if (index === this.#currentIndex || !this.slots[index]) return;
    this.#currentIndex = index;
    this.safetyNotifyListeners();
  }

  get currentSeckill(): JobSquareSeckillEntity | undefined {
    return this.slots[this.#currentIndex];
  }

  /** All hours of the day's sale: "10:00、14:00" */
  get seckillTimes(): string {
    return this.slots.map(({ seckillTime }) => seckillTime ?? "").join("、");
  }
}

/** How many places a job slot has, when they are few. */
export function onlyPeopleStr({ status, left }: JobSquareSeckillEntity): string {
  if (left < 1 || left > fewPlaces) return "";
  if (status === seckillStatus.willBegin) return `仅限${left}人`;
  return status === seckillStatus.going ? `仅剩${left}人` : "";
}

/** Opens the job or the goods of a slot. */
export function openSeckill(page: PageContext, { hasGoods, goods, job, seckillTime }: JobSquareSeckillEntity): void {
  if (hasGoods)
    void MrvPageRouter.open(page, "USER_GOODS_DETAIL_PAGE", { goodsId: goods?.goodsId ?? null, seckill: 1 });
  else {
    void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", {
      partJobId: job?.partJobId ?? null,
      seckill: 1,
      seckillTime,
    });
  }
}

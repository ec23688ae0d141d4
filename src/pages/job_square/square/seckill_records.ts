import { boolOrNull, idOrNull, intOrNull, object, record, textOrNull } from "#json/record";
import { type TrackerModuleDataMixin, trackingFields } from "#tracking/tracker_event";

/** The values of a slot's `status`. */
export const seckillStatus = { willBegin: 1, going: 2, over: 3 } as const;

const goodsContent = 2;

export class Job extends record({
  partJobId: idOrNull,
  title: textOrNull,
  salary: textOrNull,
  jobCount: intOrNull,
  /** The places left. */
  remainJobCount: intOrNull,
}) {}

export class Goods extends record({
  goodsId: idOrNull,
  title: textOrNull,
  originPrice: textOrNull,
  seckillPrice: textOrNull,
  stock: intOrNull,
}) {}

/** A slot of the day's flash sale, with a job or goods. */
export class JobSquareSeckillEntity
  extends record({
    ...trackingFields,
    id: idOrNull,
    /** Its hour, as shown: "14:00". */
    seckillTime: textOrNull,
    status: intOrNull,
    /** Milliseconds since the epoch. */
    beginTime: intOrNull,
    /** Seconds from `readAt`, as is the next one. */
    endExpireTime: intOrNull,
    beginExpireTime: intOrNull,
    mainImg: textOrNull,
    mallBgImg: textOrNull,
    smallImg: textOrNull,
    title: textOrNull,
    subTitle: textOrNull,
    seckillContent: intOrNull,
    seckillId: idOrNull,
    /** Whether the user has set a reminder. */
    setNotice: boolOrNull,
    job: object(Job),
    goods: object(Goods),
  })
  implements TrackerModuleDataMixin
{
  readonly readAt = Date.now();

  get hasGoods(): boolean {
    return this.seckillContent === goodsContent;
  }

  /** Places or pieces that can still be had. */
  get left(): number {
    return (this.hasGoods ? this.goods?.stock : this.job?.remainJobCount) ?? 0;
  }

  /** What is left now of one of its times, in seconds. */
  timeLeft(seconds: number): number {
    return seconds - (Date.now() - this.readAt) / 1000;
  }

  /** Whether its hour has come, or its end, and the answer that brought it knew nothing of it yet. */
  get isBehind(): boolean {
    const { status, beginExpireTime, endExpireTime } = this;
    const next = { [seckillStatus.willBegin]: beginExpireTime, [seckillStatus.going]: endExpireTime }[status ?? 0];
    return this.timeLeft(next ?? Number.POSITIVE_INFINITY) <= 0;
  }

  trackingOverrides() {
    return { businessId: this.id };
  }
}

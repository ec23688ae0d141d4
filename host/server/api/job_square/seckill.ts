import type { Session } from "../../session";
import { reminders } from "../activity";

const hour = 3600;

const job = (partJobId: number, title: string, salary: string, remainJobCount: number) => ({
  seckillContent: 1,
  title,
  job: { partJobId, title, salary, jobCount: 20, remainJobCount },
  mainImg: `/pictures/shops/${partJobId}.webp`,
  smallImg: `/pictures/life/${partJobId}.webp`,
});

/** Yesterday's hour, this one and the next two: one slot is over, one is running, two are to come. */
const offers = [
  { ...job(1103, "音乐节检票员", "260元/天", 0), subTitle: "名额已满，下一场早点来" },
  { ...job(1104, "新店开业体验官", "300元/天", 6), subTitle: "当天结算，管一顿工作餐，离地铁站三分钟" },
  {
    seckillContent: 2,
    title: "降噪蓝牙耳机",
    goods: { goodsId: 301, title: "降噪蓝牙耳机", originPrice: "199", seckillPrice: "9.9", stock: 50 },
    mainImg: "/pictures/goods/1.webp",
    mallBgImg: "/pictures/life/2.webp",
    smallImg: "/pictures/life/2.webp",
  },
  job(1108, "周末亲子活动助教", "240元/天", 9),
];

/** The slots change with each full hour, so that a sale that ends is followed by the next one. */
export function seckillSlots(session: Session) {
  const now = Math.floor(Date.now() / 1000);
  const thisHour = now - (now % hour);
  return offers.map((offer, index) => {
    const begin = thisHour + (index - 1) * hour;
    const id = (begin / hour) * 10 + index;
    return {
      ...offer,
      id,
      seckillId: id,
      seckillTime: `${new Date(begin * 1000).getHours()}:00`.padStart(5, "0"),
      status: index === 0 ? 3 : index === 1 ? 2 : 1,
      beginTime: begin * 1000,
      beginExpireTime: Math.max(0, begin - now),
      endExpireTime: Math.max(0, begin + hour - now),
      setNotice: reminders(session).has(String(id)),
      dataSource: "1",
      sourceId: `seckill-${id}`,
    };
  });
}

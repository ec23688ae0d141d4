import { sampleUser } from "../../sample_user";

/** What kind of prize it is, as `prizeType` says it. */
export const prizeTypes = { none: 0, coins: 1, goods: 3, code: 4, voucher: 5 };

/** How far it has come, as `status` says it. */
const statuses = { unclaimed: 1, claimed: 2, sent: 3 };

export interface Prize {
  prizeWinId: string;
  prizeType: number;
  status: number;
  name: string;
  prizeDesc: string;
  image: string;
  price: string;
  createTime: string;
  receiveDeadline: string;
  extra: Record<string, string>;
}

type Kind = Pick<Prize, "prizeType" | "name" | "prizeDesc" | "price" | "image">;

const goods = (number: number) => `/pictures/goods/${number}.webp`;

const kinds: Kind[] = [
  { prizeType: prizeTypes.goods, name: "蓝牙耳机", prizeDesc: "降噪入耳式，颜色随机", price: "129", image: goods(1) },
  { prizeType: prizeTypes.code, name: "手机话费 30 元", prizeDesc: "兑换码 30 天内有效", price: "30", image: goods(3) },
  { prizeType: prizeTypes.goods, name: "双肩背包", prizeDesc: "可放 15 寸电脑", price: "159", image: goods(2) },
  { prizeType: prizeTypes.voucher, name: "咖啡立减券", prizeDesc: "满 20 减 10", price: "10", image: goods(0) },
  { prizeType: prizeTypes.coins, name: "100 金币", prizeDesc: "已放入金币账户", price: "1", image: goods(4) },
];

const day = 86_400_000;
const firstWin = Date.now() - day / 8;

const delivery = {
  consigneeName: sampleUser.name,
  tel: sampleUser.mobile,
  region: "浙江省 杭州市 西湖区",
  address: "文三路 138 号 2 幢 501",
};

function prizeOf(kind: Kind, id: number, status: number, won: number): Prize {
  return {
    ...kind,
    status,
    prizeWinId: String(id),
    createTime: String(won),
    receiveDeadline: String(won + 15 * day),
    extra: extraOf(kind.prizeType, status, won),
  };
}

function extraOf(prizeType: number, status: number, won: number): Record<string, string> {
  const validity = { beginTime: String(won), endTime: String(won + 30 * day) };
  if (prizeType === prizeTypes.code) {
    return { ...validity, url: "https://example.com/vip", ticketContent: "MRV8-26K4-P93Q" };
  }
  if (prizeType === prizeTypes.voucher) return { ...validity, url: "https://example.com/tea" };
  if (prizeType !== prizeTypes.goods || status === statuses.unclaimed) return {};
  const way = { courierCompany: "蓝松鼠速运", courierNumber: "LS1420260518" };
  return { ...delivery, ...(status === statuses.sent && way) };
}

export class Prizes {
  /** Latest first: of each kind one in each status, and more than fit on one page. */
  readonly all = Array.from({ length: 26 }, (_, index) => {
    const kind = kinds[index % kinds.length]!;
    const status =
      kind.prizeType === prizeTypes.coins ? statuses.sent : Math.min(Math.floor(index / kinds.length), 3) + 1;
    return prizeOf(kind, 701 + index, status, firstWin - index * day);
  });
  address: Record<string, string> | null = null;

  find(id: string | undefined): Prize | undefined {
    return this.all.find(({ prizeWinId }) => prizeWinId === id);
  }

  /** What was drawn: coins are there at once, the others must be claimed. */
  add(kind: Kind): void {
    const status = kind.prizeType === prizeTypes.coins ? statuses.sent : statuses.unclaimed;
    this.all.unshift(prizeOf(kind, 701 + this.all.length, status, Date.now()));
  }

  claim(id: string | undefined): void {
    const prize = this.find(id);
    if (prize) Object.assign(prize, { status: statuses.claimed, extra: this.address ?? delivery });
  }
}

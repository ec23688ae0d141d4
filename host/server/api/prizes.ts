import type { Feature } from "../answer";
import { perSession, type Session } from "../session";

const day = 86_400_000;
const firstWin = Date.UTC(2026, 4, 18, 4, 30, 12);

interface Prize {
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

const kinds = [
  { prizeType: 3, name: "蓝牙耳机", prizeDesc: "降噪入耳式，颜色随机", price: "129", image: 1 },
  { prizeType: 4, name: "手机话费 30 元", prizeDesc: "兑换码 30 天内有效", price: "30", image: 3 },
  { prizeType: 3, name: "双肩背包", prizeDesc: "可放 15 寸电脑", price: "159", image: 2 },
  { prizeType: 5, name: "咖啡立减券", prizeDesc: "满 20 减 10", price: "10", image: 0 },
  { prizeType: 1, name: "100 金币", prizeDesc: "已放入金币账户", price: "1", image: 4 },
];

/** A prize of each kind in each status, and more than fit on one page. */
const wonPrizes = perSession(() =>
  Array.from({ length: 26 }, (_, index): Prize => {
    const kind = kinds[index % kinds.length]!;
    const status = kind.prizeType === 1 ? 3 : (Math.floor(index / kinds.length) % 4) + 1;
    const won = firstWin - index * day;
    return {
      ...kind,
      status,
      prizeWinId: String(701 + index),
      image: `/pictures/goods/${kind.image}.webp`,
      createTime: String(won),
      receiveDeadline: String(won + 15 * day),
      extra: extraOf(kind.prizeType, status, won),
    };
  }),
);

function extraOf(prizeType: number, status: number, won: number): Record<string, string> {
  const validity = { beginTime: String(won), endTime: String(won + 30 * day) };
  if (prizeType === 4) return { ...validity, url: "https://example.com/vip", ticketContent: "MRV8-26K4-P93Q" };
  if (prizeType === 5) return { ...validity, url: "https://example.com/tea" };
  if (prizeType !== 3 || status === 1) return {};
  return { ...delivery, ...(status === 3 && { courierCompany: "顺丰速运", courierNumber: "SF1420260518" }) };
}

const delivery = {
  consigneeName: "林小夏",
  tel: "13800138000",
  region: "浙江省 杭州市 西湖区",
  address: "文三路 138 号 2 幢 501",
};

interface Address {
  [field: string]: string;
}

const addresses = perSession<{ current: Address | null }>(() => ({ current: null }));

function saveAddress(form: Address, session: Session): Address {
  const store = addresses(session);
  store.current = { ...form, addressId: form.addressId || "901" };
  return store.current;
}

export const prizes: Feature = {
  paths: {
    "markting/user/prizeWin/list": ({ status, pageNum = "1", pageSize = "20" }, session) => {
      const wanted = wonPrizes(session).filter((prize) => status === "0" || String(prize.status) === status);
      const first = (Number(pageNum) - 1) * Number(pageSize);
      return { pageNum, pageSize, results: wanted.slice(first, first + Number(pageSize)) };
    },
    "markting/user/prizeWin/detail": ({ prizeWinId }, session) => {
      const prize = wonPrizes(session).find((candidate) => candidate.prizeWinId === prizeWinId);
      return prize && { ...prize, statusTips: tips[prize.status], winExtra: JSON.stringify(prize.extra) };
    },
    "markting/user/prizeWin/receive": ({ prizeWinId }, session) => {
      const prize = wonPrizes(session).find((candidate) => candidate.prizeWinId === prizeWinId);
      if (prize) Object.assign(prize, { status: 2, extra: addresses(session).current ?? delivery });
      return null;
    },
    "mall/address/getDefaultAddress": (_form, session) => addresses(session).current,
    "mall/address/add": saveAddress,
    "mall/address/update": saveAddress,
  },
};

const tips: Record<number, string> = {
  1: "填写收货信息后，奖品会在 7 个工作日内寄出",
  2: "奖品正在打包，请耐心等待",
  3: "奖品已送出，祝你生活愉快",
  4: "超过领取时间，奖品已失效",
};

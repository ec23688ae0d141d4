/*
 * Answers about prizes the user has won and the address they are sent to. The prizes and the
 * address sit together in the user record, so a saved address is what the next query for the
 * default one returns. Listing and details only read; claiming is left to the prizes object
 * itself.
 */
import type { Answer, Feature } from "../answer";
import { userOf } from "../user/user";

const saveAddress: Answer = (form, session) => {
  const { prizes } = userOf(session);
  // Adding and updating both replace the whole address, so fields missing from the form are gone.
  // A missing or empty id becomes 901.
  prizes.address = { ...form, addressId: form.addressId || "901" };
  return prizes.address;
};

const tips: Record<number, string> = {
  1: "填写收货信息后，奖品会在 7 个工作日内寄出",
  2: "奖品正在打包，请耐心等待",
  3: "奖品已送出，祝你生活愉快",
  4: "超过领取时间，奖品已失效",
};

export const prizes: Feature = {
  paths: {
    "markting/user/prizeWin/list": ({ status, pageNum = "1", pageSize = "20" }, session) => {
      const all = session.isLoggedIn ? userOf(session).prizes.all : [];
      // Status "0" stands for all prizes; otherwise the number is compared as text.
      const wanted = all.filter((prize) => status === "0" || String(prize.status) === status);
      // Page 2 of 20 takes entries 20 to 39; a page past the end is empty.
      const first = (Number(pageNum) - 1) * Number(pageSize);
      return { pageNum, pageSize, results: wanted.slice(first, first + Number(pageSize)) };
    },
    "markting/user/prizeWin/detail": ({ prizeWinId }, session) => {
      const prize = userOf(session).prizes.find(prizeWinId);
      // An unknown id is answered with the empty result of the search, before the tip is looked
      // up.
      return prize && { ...prize, statusTips: tips[prize.status], winExtra: JSON.stringify(prize.extra) };
    },
    "markting/user/prizeWin/receive": ({ prizeWinId }, session) => userOf(session).prizes.claim(prizeWinId),
    "mall/address/getDefaultAddress": (_form, session) => userOf(session).prizes.address,
    "mall/address/add": saveAddress,
    "mall/address/update": saveAddress,
  },
};

import { type Feature, refuse } from "../answer";
import { perSession } from "../session";

interface Order {
  payStatusV1: number;
  secondStatus: number;
  payWay: number;
  /** When an unpaid order closes, in milliseconds. */
  closesAt: number;
}

const minutes = 60_000;
const order = (payStatusV1: number, values: Partial<Order> = {}): Order => ({
  payStatusV1,
  secondStatus: 0,
  payWay: 2,
  closesAt: 0,
  ...values,
});

/** One order in each state, by application. */
const orders = perSession<Record<string, Order>>(() => ({
  5101: order(20, { payWay: 0, closesAt: Date.now() + 15 * minutes }),
  5102: order(20, { payWay: 0, closesAt: Date.now() + 62 * minutes }),
  5103: order(20, { payWay: 0, closesAt: Date.now() + 5000 }),
  5104: order(30),
  5105: order(10),
  5106: order(10, { secondStatus: 4, payWay: 0 }),
  5107: order(50, { payWay: 1 }),
}));

export const feeOrders: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/apply/order/detail": ({ applyId = "" }, session) => {
      const found = orders(session)[applyId];
      if (!found) return refuse("订单不存在");
      const { closesAt, ...states } = found;
      if (states.payStatusV1 === 20 && closesAt <= Date.now()) {
        Object.assign(found, { payStatusV1: 10, secondStatus: 4 });
        Object.assign(states, { payStatusV1: 10, secondStatus: 4 });
      }
      return {
        ...states,
        applyId: Number(applyId),
        partJobId: 1001,
        partJobTitle: "湖畔书店周末店员（含岗前培训）",
        companyName: "杭州湖畔书店有限公司",
        companyLogo: "/pictures/logos/2.svg",
        payAmount: "19.90",
        orderNo: `20260518${applyId}0037`,
        createTime: "2026-05-18 10:24:31",
        payTime: "2026-05-18 10:26:02",
        orderPayRemainTime: Math.max(0, Math.ceil((closesAt - Date.now()) / 1000)),
        partJobContactWay: 1,
        partJobContactNo: "hupanshudian",
      };
    },
    "/jobApplyCenter/applyUserApp/cancelApply": ({ partJobApplyId = "" }, session) => {
      const found = orders(session)[partJobApplyId];
      if (found) Object.assign(found, { payStatusV1: 10 });
      return null;
    },
  },
};

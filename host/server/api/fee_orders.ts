import { type Feature, refuse } from "../answer";
import { perSession, type Session } from "../session";

interface Order {
  payStatusV1: number;
  secondStatus: number;
  payWay: number;
  /** So many milliseconds after it was first looked at an unpaid order closes. */
  timeToPay: number;
  closesAt: number;
}

const minutes = 60_000;
const order = (payStatusV1: number, values: Partial<Order> = {}): Order => ({
  payStatusV1,
  secondStatus: 0,
  payWay: 2,
  timeToPay: 0,
  closesAt: 0,
  ...values,
});

/** One order in each state, by application. */
const orders = perSession<Record<string, Order>>(() => ({
  5101: order(20, { payWay: 0, timeToPay: 15 * minutes }),
  5102: order(20, { payWay: 0, timeToPay: 62 * minutes }),
  5103: order(20, { payWay: 0, timeToPay: 5000 }),
  5104: order(30),
  5105: order(10),
  5106: order(10, { secondStatus: 4, payWay: 0 }),
  5107: order(50, { payWay: 1 }),
}));

/** The order of an application's fee, closed when its time is over. */
export function orderOf(applyId: string | number, session: Session): Order | undefined {
  const found = orders(session)[applyId];
  if (found?.payStatusV1 !== 20) return found;
  found.closesAt ||= Date.now() + found.timeToPay;
  return found.closesAt > Date.now() ? found : Object.assign(found, { payStatusV1: 10, secondStatus: 4 });
}

export function cancelOrder(applyId: string, session: Session): void {
  const found = orders(session)[applyId];
  if (found) found.payStatusV1 = 10;
}

export const secondsLeft = ({ closesAt }: Order) => Math.max(0, Math.ceil((closesAt - Date.now()) / 1000));

/** The job whose fee it is. */
export const feeJob = {
  partJobId: 1001,
  partJobTitle: "湖畔书店周末店员（含岗前培训）",
  companyName: "杭州湖畔书店有限公司",
  companyLogo: "/pictures/logos/2.webp",
};

export const feeFacts = { payAmount: "19.90", payTime: "2026-05-18 10:26:02" };

export const feeOrders: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/apply/order/detail": ({ applyId = "" }, session) => {
      const order = orderOf(applyId, session);
      if (!order) return refuse("订单不存在");
      const { timeToPay: _, closesAt: __, ...states } = order;
      return {
        ...states,
        ...feeJob,
        ...feeFacts,
        applyId: Number(applyId),
        orderNo: `20260518${applyId}0037`,
        createTime: "2026-05-18 10:24:31",
        orderPayRemainTime: secondsLeft(order),
        partJobContactWay: 1,
        partJobContactNo: "hupanshudian",
      };
    },
    "/jobApplyCenter/applyUserApp/apply/paid": ({ applyId = "", payWay }, session) => {
      Object.assign(orderOf(applyId, session) ?? {}, { payStatusV1: 30, payWay: Number(payWay) });
    },
  },
};

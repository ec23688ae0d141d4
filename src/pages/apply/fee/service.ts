import { post } from "#http/endpoint";
import { RequestError } from "#http/request_error";
import { ApplicationFee } from "#jobs/application_fee";
import { ApplyOrderInfoEntity } from "#jobs/application_records";
import { aMoment, atMost } from "#platform/time";

const getOrderInfo = post("/jobApplyCenter/applyUserApp/apply/order/detail", ApplyOrderInfoEntity);

/** The order of an application's fee, and what else is known of it. An answer without an order fails. */
export async function fetchOrder(applyId: unknown) {
  const [order, fee] = await Promise.all([getOrderInfo({ applyId }), atMost(aMoment, ApplicationFee.of(applyId))]);
  if (!order) throw RequestError.lost();
  fee?.correct(order);
  return { order, fee };
}

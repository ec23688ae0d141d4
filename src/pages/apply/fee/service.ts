import { post } from "#http/endpoint";
import { RequestError, withStatusWords } from "#http/request_error";
import { ApplicationFee } from "#jobs/application_fee";
import { ApplyOrderInfoEntity } from "#jobs/application_records";
import { aMoment, atMost } from "#platform/time";

const getOrderInfo = post("/jobApplyCenter/applyUserApp/apply/order/detail", ApplyOrderInfoEntity);

/** The order of an application's fee, and what else is known of it. An answer without an order fails, and says nothing. */
export async function fetchOrder(applyId: unknown) {
  const [{ success, data: order }, fee] = await Promise.all([
    getOrderInfo.envelope({ applyId }).catch(withStatusWords),
    atMost(aMoment, ApplicationFee.of(applyId)),
  ]);
  if (!success || !order) throw RequestError.lost();
  fee?.correct(order);
  return { order, fee };
}

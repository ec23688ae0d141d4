import { post } from "#http/endpoint";
import { RequestError } from "#http/request_error";
import { ApplyOrderInfoEntity } from "#jobs/application_records";

const getOrderInfo = post("/jobApplyCenter/applyUserApp/apply/order/detail", ApplyOrderInfoEntity);

/** The order of an application's fee. An answer without any fails. */
export async function fetchOrder(applyId: unknown): Promise<ApplyOrderInfoEntity> {
  const order = await getOrderInfo({ applyId });
  if (!order) throw RequestError.lost();
  return order;
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { serverErrorText } from "#http/request_error";
import type { JsonMap } from "#json/json_safety";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";

/**
 * Opens a web page whose address only the host knows, such as the wallet's:
 * `openWebPage(HostMineInfoPlugin.getVelqUrl(), page)`.
 */
export async function openWebPage(
  address: Promise<string | null>,
  page: PageContext,
  params: JsonMap = {},
): Promise<void> {
  const targetUrl = await address.catch(reportError);
  if (targetUrl) void MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl, ...params });
  else UKToast.show(serverErrorText, page);
}

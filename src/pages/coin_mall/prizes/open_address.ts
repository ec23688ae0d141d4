import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { PageContext } from "#platform/page_context";

/** Asks where the goods that the user has won shall go; that claims them. */
export const openAddress = (page: PageContext, prizeWinId: string | null) =>
  MrvPageRouter.open(page, "USER_SHIPPING_ADDRESS_PAGE", { fromType: 1, prizeWinId });

import { MrvPageRouter } from "#bridge/mrv_page_router";

/** Asks where the goods that the user has won shall go; that claims them. */
export const openAddress = (prizeWinId: string | null) =>
  MrvPageRouter.open("USER_SHIPPING_ADDRESS_PAGE", { fromType: 1, prizeWinId });

import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { PageContext } from "#platform/page_context";

/** Opens the user's prizes. */
export function viewPrizes(page: PageContext): void {
  void MrvPageRouter.open(page, "USER_MINE_AWARD_PAGE");
}

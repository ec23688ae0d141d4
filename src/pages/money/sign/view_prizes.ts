import { MrvPageRouter } from "#bridge/mrv_page_router";
import { reportError } from "#platform/errors";

/** Opens the user's prizes. */
export function viewPrizes(): void {
  MrvPageRouter.open("USER_MINE_AWARD_PAGE").catch(reportError);
}

import { fetchModule } from "#http/module_api";
import { Known } from "#kit/known";
import { assetsModule } from "./modules";
import { CoinService } from "./service";

/** The coins that the user can spend. */
export const coinBalance = new Known(async () => (await CoinService.getCoinAccount())?.memberCoin ?? 0);

/** What the user has earned, coins and money, as the "mine" tab and the tasks show it. */
export const assets = new Known(() => fetchModule(assetsModule));

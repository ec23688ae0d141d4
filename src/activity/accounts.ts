import { observeLogin } from "#bridge/login_events";
import { Known } from "#kit/known";
import { KnownModule } from "#kit/known_module";
import { ofUser } from "#kit/login";
import { assetsModule, newcomerModule } from "./modules";
import { CoinService } from "./service";

/** The coins that the user can spend; null when the server gives no figure. */
export const coinBalance = new Known(ofUser(async () => (await CoinService.getCoinAccount())?.memberCoin ?? null));

/** What the user has earned, coins and money, as the "mine" tab and the tasks show it. */
export const assets = new KnownModule(assetsModule);

/** The red packet of newcomers. */
export const newcomer = new KnownModule(newcomerModule);

/** What was asked for nobody says nothing of the user who has just logged in. */
observeLogin(() => {
  assets.value = undefined;
});

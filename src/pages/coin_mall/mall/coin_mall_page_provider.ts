import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKScreenUtil } from "#kit/screen_util";
import { raffleOfUser } from "./raffle/raffle_of_user";

/** How much room there is above the goods. */
export class CoinMallPageProvider extends UKSafeChangeNotifier {
  /** Whether the raffle has its place there. */
  isRaffleShow = false;

  /** Gives the raffle its place, or takes it away. The goods move by it: nobody should be reading them. */
  placeRaffle(): void {
    this.isRaffleShow = Boolean(raffleOfUser.value);
    this.safetyNotifyListeners();
  }

  /** In units of the design. */
  get topAreaHeight(): number {
    return this.isRaffleShow ? 353 : 194;
  }

  /** How far the page is scrolled when the categories reach the bar; whole pixels, as pages scroll by no others. */
  get stickyOffset(): number {
    return Math.ceil(UKScreenUtil.relativeWidth(this.topAreaHeight) - UKScreenUtil.navigationBarHeight);
  }
}

import { CoinService } from "#activity/service";
import { observeLogout } from "#bridge/login_events";
import { isLogin } from "#kit/login";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKScreenUtil } from "#kit/screen_util";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { Raffle } from "./raffle/raffle";

/** What stands above the goods: the user's coins, and the raffle. */
export class CoinMallPageProvider extends UKSafeChangeNotifier {
  isLogined = false;
  /** Whether the raffle has its place above the goods. */
  isRaffleShow = false;
  /** The server's last figure; null until there is one. */
  coinCount: number | null = null;
  readonly raffle: Raffle;

  constructor(private readonly page: PageContext) {
    super();
    this.raffle = new Raffle(page, this);
  }

  init(): void {
    this.addRemover(() => this.raffle.dispose());
    this.addRemover(this.raffle.addListener(() => this.safetyNotifyListeners()));
    this.addRemover(this.page.observe({ onPageShow: () => void this.getCoinAccount() }));
    this.addRemover(
      observeLogout(() => {
        this.beginLoad("login"); // what the host still answers is of before
        this.#takeLogin(false);
      }),
    );
  }

  /** Gives the raffle its place, or takes it away. The goods move by it: nobody should be reading them. */
  placeRaffle(): void {
    this.isRaffleShow = this.isLogined && this.raffle.entity !== null;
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

  /** Loads all that belongs to a user. It never fails: the goods are there without it. */
  async load(): Promise<void> {
    const isNewest = this.beginLoad("login");
    const isLoggedIn = await isLogin().catch(reportError);
    if (!isNewest() || typeof isLoggedIn !== "boolean") return;
    this.#takeLogin(isLoggedIn);
    if (!isLoggedIn) return;
    await Promise.all([this.getCoinAccount(), this.raffle.load().catch(reportError)]);
  }

  #takeLogin(isLogined: boolean): void {
    this.isLogined = isLogined;
    if (!isLogined) {
      this.coinCount = null; // the next user has coins and draws of their own
      this.raffle.clear();
    }
    this.safetyNotifyListeners();
  }

  async getCoinAccount(): Promise<void> {
    if (!this.isLogined) return;
    const isNewest = this.beginLoad("coins");
    const account = await CoinService.getCoinAccount().catch(reportError);
    if (!account || !isNewest() || !this.isLogined) return;
    this.coinCount = account.memberCoin ?? 0;
    this.safetyNotifyListeners();
  }
}

import { HostJobSquarePlugin } from "#bridge/page_plugins";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import type { TitleLimitTimeViewModel } from "./title_limit_time_view_model";

/** What the job square's bar, its feed and its flash sale know together. */
export class SquarePageProvider extends UKSafeChangeNotifier {
  /** The user's home address; empty when the host doesn't know it, null until it has said so. */
  address: string | null = null;
  /** Null while there is no flash sale. */
  seckill: TitleLimitTimeViewModel | null = null;
  /** Whether the feed is long enough to be scrolled over the flash sale. */
  recommendListThan6 = false;

  constructor() {
    super();
    this.addRemover(() => this.seckill?.dispose());
  }

  /** Whether the flash sale gives way to a flat header when the feed is scrolled. */
  get canCollapse(): boolean {
    return this.seckill !== null && this.recommendListThan6;
  }

  /** The last user's address and reminders go with him. */
  forgetUser(): void {
    this.address = null;
    this.setSeckill(null);
    void this.loadAddress();
  }

  setSeckill(seckill: TitleLimitTimeViewModel | null): void {
    this.seckill?.dispose();
    this.seckill = seckill;
    this.safetyNotifyListeners();
  }

  setRecommendListThan6(isLong: boolean): void {
    this.recommendListThan6 = isLong;
    this.safetyNotifyListeners();
  }

  /** Asks the host anew; what it doesn't know leaves the address as it was. */
  async loadAddress(): Promise<void> {
    const isNewest = this.beginLoad();
    const address = await HostJobSquarePlugin.getAddress().catch(reportError);
    if (!isNewest()) return;
    this.address = address ?? this.address ?? "";
    this.safetyNotifyListeners();
  }
}

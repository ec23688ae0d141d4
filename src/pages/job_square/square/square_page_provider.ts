import { HostJobSquarePlugin } from "#bridge/page_plugins";
import { Known } from "#kit/known";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import type { TitleLimitTimeViewModel } from "./title_limit_time_view_model";

/** What the job square's bar, its feed and its flash sale know together. */
export class SquarePageProvider extends UKSafeChangeNotifier {
  /** The user's home address, empty when the host doesn't know it. One that it no longer tells stays as it was. */
  readonly address: Known<string> = new Known(
    async () => (await HostJobSquarePlugin.getAddress().catch(reportError)) ?? this.address.value ?? "",
    { isOfUser: false },
  );
  /** Null while there is no flash sale. */
  seckill: TitleLimitTimeViewModel | null = null;
  /** Whether the feed is long enough to be scrolled over the flash sale. */
  recommendListThan6 = false;

  constructor() {
    super();
    this.addRemover(() => this.seckill?.dispose());
    this.addRemover(() => this.address.dispose());
  }

  /** Whether the flash sale gives way to a flat header when the feed is scrolled. */
  get canCollapse(): boolean {
    return this.seckill !== null && this.recommendListThan6;
  }

  /** The last user's address and reminders go with him. */
  forgetUser(): void {
    this.setSeckill(null);
    this.address.forget();
    void this.address.refresh();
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
}

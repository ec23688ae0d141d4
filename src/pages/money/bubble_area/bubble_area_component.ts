import type { BannerEntity } from "#jobs/banner_entity";
import { bannersModule, type MoneyAnswers } from "../modules";
import { MoneyComponent } from "../money_component";

const mostBanners = 5;

/** What stands in the picture at the top. */
export class BubbleAreaComponent extends MoneyComponent {
  /** From top to bottom: the first one stands lowest, where the thumb is. */
  banners: readonly BannerEntity[] = [];

  override update(answers: MoneyAnswers): void {
    const banners = answers.get(bannersModule);
    if (banners) this.banners = banners.slice(0, mostBanners).reverse();
    this.safetyNotifyListeners();
  }
}

import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { MakeMoneyProvider } from "./make_money_provider";
import type { MoneyAnswers } from "./modules";

/** One part of the page, with what it shows. The parts find each other through their provider. */
export abstract class MoneyComponent extends UKSafeChangeNotifier {
  constructor(protected readonly provider: MakeMoneyProvider) {
    super();
  }

  /** Runs once all parts are there. */
  init(): void {}

  /** Takes its groups out of an answer: that of the whole page, or what shows coins after a task. */
  update(_answers: MoneyAnswers): void {}

  /** The user is back on the page. */
  onPageShow(): void {}
}

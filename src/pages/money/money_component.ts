import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { MakeMoneyProvider } from "./make_money_provider";

/** One part of the page, with what it shows. The parts find each other through their provider. */
export abstract class MoneyComponent extends UKSafeChangeNotifier {
  constructor(protected readonly provider: MakeMoneyProvider) {
    super();
  }

  /** Runs once all parts are there. */
  init(): void {}
}

import type { MakeMoneyProvider } from "./make_money_provider";

/** One part of the page. The parts find each other through their provider, and what they begin ends with it. */
export abstract class MoneyComponent {
  constructor(protected readonly provider: MakeMoneyProvider) {}
}

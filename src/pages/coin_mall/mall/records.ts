import { doubleOrNull, idOrNull, intOrNull, record, textOrNull } from "#json/record";
import { priceText } from "../price_text";

/** A category of goods, as a tab shows it. */
export class GoodCategoryEntity extends record({ id: idOrNull, name: textOrNull }) {}

/** What `saleType` is while the sale's own figures hold. */
const onSale = 2;

/** Goods as a list shows them. */
export class Results extends record({
  id: idOrNull,
  title: textOrNull,
  indexImg: textOrNull,
  price: doubleOrNull,
  /** Joined by commas. */
  tags: textOrNull,
  stock: intOrNull,
  saleType: intOrNull,
  salePrice: doubleOrNull,
  saleCoin: intOrNull,
  coin: intOrNull,
  promotionStock: intOrNull,
}) {
  get #isOnSale(): boolean {
    return this.saleType === onSale;
  }

  get currentCoins(): number {
    return (this.#isOnSale ? this.saleCoin : this.coin) ?? 0;
  }

  get currentPrice(): string {
    return priceText(this.#isOnSale ? this.salePrice : this.price, this.currentCoins);
  }

  get isSoldOut(): boolean {
    return ((this.#isOnSale ? this.promotionStock : this.stock) ?? 0) <= 0;
  }
}

import { GoodsSeckillEntity } from "#activity/flash_sale/goods_seckill_entity";
import { readerOf } from "#http/readers";
import { jsonToMapWithStringKeyNullable, jsonToString, parseJson } from "#json/json_safety";
import {
  boolOrNull,
  doubleOrNull,
  type Field,
  id,
  idOrNull,
  int,
  intOrNull,
  list,
  listOf,
  object,
  record,
  textOrNull,
} from "#json/record";
import { priceText } from "../price_text";

export class GoodsDetailArguments extends record({
  goodsId: id,
  /** 1 when the goods are shown for their flash sale. */
  seckill: int,
}) {}

/** A picture of one choice. */
class OptionBean extends record({ url: textOrNull, uid: idOrNull, status: textOrNull }) {}

const readPictures = list(OptionBean);

const picturesByOption: Field<Record<string, OptionBean[] | null> | null> = (value) => {
  const map = jsonToMapWithStringKeyNullable(value);
  return map && Object.fromEntries(Object.entries(map).map(([option, pictures]) => [option, readPictures(pictures)]));
};

/** What there is to choose from, such as sizes. */
export class GoodsOption extends record({
  /** The name of the group. */
  field: textOrNull,
  options: listOf(jsonToString),
  images: picturesByOption,
}) {}

/** What the regular price has turned into. */
export const activityTypes = { ordinary: 1, sale: 2, surpriseToCome: 3, surprise: 4 } as const;

export class GoodsData extends record({
  id: idOrNull,
  title: textOrNull,
  type: intOrNull,
  stock: intOrNull,
  priority: intOrNull,
  price: doubleOrNull,
  score: intOrNull,
  visitDesc: textOrNull,
  sendTimeDesc: textOrNull,
  freightDesc: textOrNull,
  newArrivalDesc: textOrNull,
  returnDesc: textOrNull,
  /** Addresses joined by commas, as are the next ones. */
  bannerImgs: textOrNull,
  detailImgs: textOrNull,
  /** The groups of choices as JSON text. */
  spec: textOrNull,
  activityType: intOrNull,
  couponStartTime: intOrNull,
  couponEndTime: intOrNull,
  exchangeable: boolOrNull,
  isFreight: intOrNull,
  freightPrice: doubleOrNull,
  ticketCount: intOrNull,
  showUserAgreement: boolOrNull,
  principal: intOrNull,
  goodsCode: textOrNull,
  salePrice: doubleOrNull,
  saleCoin: intOrNull,
  /** Milliseconds until a surprise price begins or ends. */
  leftTime: intOrNull,
  seckill: object(GoodsSeckillEntity),
  coin: intOrNull,
  saleType: intOrNull,
  /** 0 when the goods have been taken off the shelf. */
  onSale: intOrNull,
  specOptions: list(GoodsOption),
}) {
  get #hasSalePrice(): boolean {
    return this.activityType === activityTypes.sale || this.activityType === activityTypes.surprise;
  }

  /** What the user needs to have. */
  get coinsNeeded(): number {
    return (this.#hasSalePrice ? this.saleCoin : this.coin) ?? 0;
  }

  get currentPrice(): string {
    return priceText(this.#hasSalePrice ? this.salePrice : this.price, this.coinsNeeded);
  }

  get regularPrice(): string {
    return priceText(this.price, this.coin);
  }

  get isSoldOut(): boolean {
    return (this.stock ?? 0) <= 0 || this.onSale === 0;
  }

  get bannerImages(): string[] {
    return addressesOf(this.bannerImgs);
  }

  get detailImages(): string[] {
    return addressesOf(this.detailImgs);
  }
}

function addressesOf(text: string | null): string[] {
  return (text ?? "").split(",").filter(Boolean);
}

const readRecord = readerOf(GoodsData);
const readOptions = list(GoodsOption);

/** The choices come as a text, or as a list. A group that leaves nothing to choose could never be filled in. */
export function readGoods(data: unknown): GoodsData {
  const goods = readRecord(data);
  const groups = readOptions(parseJson(goods.spec)) ?? goods.specOptions;
  goods.specOptions = groups?.filter(({ field, options }) => field && options?.length) ?? null;
  return goods;
}

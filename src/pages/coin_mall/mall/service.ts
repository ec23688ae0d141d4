/*
 * Declares the mall's requests for categories and goods, each with the reader for its answer.
 */
import { post } from "#http/endpoint";
import { listData, pageOf } from "#http/readers";
import { GoodCategoryEntity, Results } from "./records";

export const MallService = {
  getGoodCategory: post("mall/goods/app/category/first", listData(GoodCategoryEntity)),
  getGoodsList: post("mall/goods/app/pageGoods", pageOf(Results)),
};

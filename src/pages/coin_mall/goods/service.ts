import { post } from "#http/endpoint";
import { readGoods } from "./records";

export const GoodsService = {
  getDetail: post("/mall/goods/app/detail", readGoods),
};

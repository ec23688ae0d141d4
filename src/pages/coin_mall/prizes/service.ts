import { post } from "#http/endpoint";
import { pageOf } from "#http/readers";
import { AwardOrderModel, MineAwardItemModel } from "./records";

export const AwardService = {
  fetchListData: post("markting/user/prizeWin/list", pageOf(MineAwardItemModel)),
  getOrderDetailData: post("markting/user/prizeWin/detail", AwardOrderModel),
};

/** Posted after each attempt to claim a prize, whatever came of it. */
export const receiveAwardEvent = "receive_award_success";

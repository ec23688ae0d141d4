import { post } from "#http/endpoint";
import { ShippingAddressModel } from "./records";

export const ShippingAddressService = {
  getDefaultAddress: post("mall/address/getDefaultAddress", ShippingAddressModel),
  addAddress: post("mall/address/add", ShippingAddressModel),
  updateAddress: post("mall/address/update", ShippingAddressModel),
  /** Claims a prize that is sent to an address. */
  receiveAward: post("markting/user/prizeWin/receive"),
};

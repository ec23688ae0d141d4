import { change, post } from "#http/endpoint";
import { ShippingAddressModel } from "./records";

export const ShippingAddressService = {
  getDefaultAddress: post("mall/address/getDefaultAddress", ShippingAddressModel),
  addAddress: change("mall/address/add", ShippingAddressModel),
  updateAddress: change("mall/address/update", ShippingAddressModel),
  /** Claims a prize that is sent to an address. */
  receiveAward: change("markting/user/prizeWin/receive"),
};

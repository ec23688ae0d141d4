/*
 * Checks what the user is told when the server refuses to hand out a prize. The address is saved
 * first, then the claim fails, and the prize's status decides between the two messages. The fake
 * server tells the requests apart by the end of their path.
 */
import { expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { UKToast } from "#kit/toast";
import { setErrorReporter } from "#platform/errors";
import { fakePage } from "#platform/fake_page";
import { prizeStatuses } from "../prizes/records";
import { ShippingAddressArguments } from "./records";
import { ShippingAddressProvider } from "./shipping_address_provider";

test.each([
  { prize: "one that is still to be claimed", status: prizeStatuses.toClaim, told: "领取失败" },
  { prize: "one that has expired", status: prizeStatuses.expired, told: "领取失败" },
  { prize: "one that a page has claimed which the user has left", status: prizeStatuses.toShip, told: "领取成功" },
])("a refused claim for $prize ends in「$told」", async ({ status, told }) => {
  setErrorReporter(() => {});
  const show = vi.spyOn(UKToast, "show");
  const { requests } = fakeServer(({ path }) => {
    if (path.endsWith("receive")) return { success: false, code: 9, msg: "不行" };
    return { success: true, data: path.endsWith("detail") ? { status } : { addressId: "5" } };
  });
  // An `addressDetail` makes this an update of a known address. The other fields can stay empty,
  // as `saveData` doesn't call `checkValid`.
  const prize = new ShippingAddressArguments({ fromType: 1, prizeWinId: "701", addressDetail: '{"addressId":"5"}' });
  const provider = new ShippingAddressProvider(fakePage(), prize);
  provider.init();
  await expect.poll(() => provider.state).toBe("onNormal");
  await provider.saveData();
  expect(show.mock.lastCall?.[0]).toBe(told);
  // A refusal is a definite answer, so the claim must go out once, although up to three tries are
  // allowed.
  expect(requests.filter(({ path }) => path.endsWith("receive"))).toHaveLength(1);
});

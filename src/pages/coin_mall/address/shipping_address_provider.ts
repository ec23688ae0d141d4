import { NotificationCenter } from "#bridge/notification_center";
import { RequestError } from "#http/request_error";
import { changeForSure } from "#http/server_state";
import { jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { prizeStatuses } from "../prizes/records";
import { AwardService, receiveAwardEvent } from "../prizes/service";
import { claimsPrize, type ShippingAddressArguments, ShippingAddressModel } from "./records";
import { ShippingAddressService } from "./service";

/** The user reads what came of it before the page closes. */
const closingDelay = 1000;

const longestName = 10;
const longestAddress = 50;

/** The first rule that an address breaks says what is wrong with it. */
const rules: readonly [isBroken: (address: ShippingAddressModel) => boolean, text: string][] = [
  [({ consigneeName }) => !consigneeName, "请输入收货人姓名"],
  [({ consigneeName }) => (consigneeName ?? "").length > longestName, "收货人姓名限10个字"],
  [({ tel }) => !tel, "请输入收货人手机号码"],
  [({ tel }) => !/^\d{11}$/.test(tel ?? ""), "请输入正确的手机号码"],
  [({ region }) => !region, "请选择所在地区"],
  [({ address }) => !address, "请填写详细地址"],
  [({ address }) => (address ?? "").length > longestAddress, "详细地址限50个字"],
];

/** The user's address while it is filled in, and what it is saved for: a prize or an order. */
export class ShippingAddressProvider extends UKPageViewProvider<ShippingAddressModel> {
  /** Whether the server keeps the address already. */
  isUpdate = false;
  /** Whether the page only waits to close. */
  isDone = false;
  /** What the user has entered: it outlasts each load. */
  #entered: Partial<ShippingAddressModel> = {};
  #isClaimed = false;

  constructor(
    page: PageContext,
    private readonly pageArguments: ShippingAddressArguments,
  ) {
    super(page);
  }

  get title(): string {
    return this.isUpdate ? "修改收货地址" : "添加收货地址";
  }

  protected override async onRequest(): Promise<ShippingAddressModel> {
    const given = jsonToMapWithStringKeyNullable(parseJson(this.pageArguments.addressDetail));
    const address = given
      ? ShippingAddressModel.fromJson(given)
      : ((await ShippingAddressService.getDefaultAddress()) ?? new ShippingAddressModel());
    this.isUpdate = given !== null || address.addressId !== null;
    return Object.assign(address, this.#entered);
  }

  protected override observedLogout(): void {
    this.#entered = {};
    super.observedLogout();
  }

  /** Takes what the user has entered; the rows show it anew. */
  change(values: Partial<ShippingAddressModel>): void {
    Object.assign(this.#entered, values);
    Object.assign(this.data ?? {}, values);
    this.reloadData();
  }

  /** Province, city and district with their ids. */
  setAddressValue({ names, ids }: { names: string[]; ids: string[] }): void {
    const [provinceId = "", townId = "", areaId = ""] = ids;
    this.change({ region: names.join(" "), provinceId, townId, areaId });
  }

  /** Whether the address can be saved as it is; otherwise the user is told what is missing. */
  checkValid(): boolean {
    const { data } = this;
    if (this.isDone || !data) return false;
    const [, problem] = rules.find(([isBroken]) => isBroken(data)) ?? [];
    this.toastMsg(problem);
    return !problem;
  }

  async saveData(): Promise<void> {
    const isClaim = this.pageArguments.fromType === claimsPrize;
    const verb = this.isUpdate ? "修改" : "添加";
    const failed = `${verb}地址失败`;
    const save = async () => {
      const addressId = await this.#save();
      if (isClaim) await this.#receiveAward(addressId);
      else NotificationCenter.sendEvent("save_user_address_success");
    };
    const texts = { done: isClaim ? "" : `${verb}地址成功`, refused: failed, lost: failed, isCovered: true };
    if ((await saveAndTell(save, this.page, texts)) !== "saved") return;
    if (isClaim) this.toastMsg(this.#isClaimed ? "领取成功" : "领取失败");
    this.isDone = true;
    this.reloadData();
    this.addTimeout(() => void this.page.pop(), closingDelay);
  }

  /** Gives the id of the saved address. */
  async #save(): Promise<string> {
    if (!this.isUpdate && !(await this.makeCurrent())) throw RequestError.lost(); // it may have been added before
    const { orderId, fromType } = this.pageArguments;
    const { provinceId, townId, areaId, consigneeName, tel, addressId, region, address } = this.data ?? {};
    const form = { provinceId, townId, areaId, consigneeName, tel, addressId, region, address };
    const texts = Object.fromEntries(Object.entries(form).map(([key, value]) => [key, value ?? ""]));
    const send = this.isUpdate ? ShippingAddressService.updateAddress : ShippingAddressService.addAddress;
    const saved = await send({ ...texts, isDefault: true, ...(orderId && fromType !== claimsPrize && { orderId }) });
    if (!saved) throw RequestError.lost();
    this.isUpdate = true;
    this.change({ addressId: saved.addressId });
    return saved.addressId ?? "";
  }

  /** Claims the prize, unless that was done while the user had left the loading box. */
  async #receiveAward(addressId: string): Promise<void> {
    if (this.#isClaimed) return;
    const { prizeWinId } = this.pageArguments;
    const isReceived = async () => {
      const { status } = (await AwardService.getOrderDetailData({ prizeWinId })) ?? {};
      return status === prizeStatuses.toShip || status === prizeStatuses.done;
    };
    try {
      const claim = () => ShippingAddressService.receiveAward({ addressId, prizeWinId });
      await changeForSure(claim, isReceived, { tries: 3 });
      this.#isClaimed = true;
    } catch (error) {
      if (error instanceof Dropped) throw error;
      reportError(error);
      this.#isClaimed = await isReceived().catch(() => false); // a page that the user has left may have claimed it
    }
    NotificationCenter.sendEvent(receiveAwardEvent);
  }
}

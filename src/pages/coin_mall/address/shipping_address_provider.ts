import { NotificationCenter } from "#bridge/notification_center";
import { RequestError, userMessageOf } from "#http/request_error";
import { jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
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

export const problemOf = (address: ShippingAddressModel) => rules.find(([isBroken]) => isBroken(address))?.[1];

/** The user's address while it is filled in, and what it is saved for: a prize or an order. */
export class ShippingAddressProvider extends UKPageViewProvider<ShippingAddressModel> {
  /** Whether the server keeps the address already. */
  isUpdate = false;
  /** Whether a save is under way, or has succeeded so that the page only waits to close. */
  #isSaving = false;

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
    return address;
  }

  /** Takes what the user has entered; the rows show it anew. */
  change(values: Partial<ShippingAddressModel>): void {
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
    if (this.#isSaving || !this.data) return false;
    const problem = problemOf(this.data);
    this.toastMsg(problem);
    return !problem;
  }

  async saveData(): Promise<void> {
    if (this.#isSaving) return;
    this.#isSaving = true;
    const verb = this.isUpdate ? "修改" : "添加";
    try {
      const saved = await UKLoadingHUD.during(this.page, () => this.#save());
      if (this.pageArguments.fromType === claimsPrize) return await this.#receiveAward(saved.addressId ?? "");
      this.toastMsg(`${verb}地址成功`);
      NotificationCenter.sendEvent("save_user_address_success");
      this.#closeSoon();
    } catch (error) {
      reportError(error);
      this.toastMsg(userMessageOf(error, `${verb}地址失败`));
      this.#isSaving = false;
    }
  }

  async #save(): Promise<ShippingAddressModel> {
    const { orderId, fromType } = this.pageArguments;
    const { provinceId, townId, areaId, consigneeName, tel, addressId, region, address } = this.data ?? {};
    const form = { provinceId, townId, areaId, consigneeName, tel, addressId, region, address };
    const texts = Object.fromEntries(Object.entries(form).map(([key, value]) => [key, value ?? ""]));
    const send = this.isUpdate ? ShippingAddressService.updateAddress : ShippingAddressService.addAddress;
    const saved = await send({ ...texts, isDefault: true, ...(orderId && fromType !== claimsPrize && { orderId }) });
    if (!saved) throw RequestError.lost();
    return saved;
  }

  async #receiveAward(addressId: string): Promise<void> {
    const { prizeWinId } = this.pageArguments;
    try {
      await UKLoadingHUD.during(this.page, () => ShippingAddressService.receiveAward({ addressId, prizeWinId }));
      this.toastMsg("领取成功");
    } catch (error) {
      reportError(error);
      this.toastMsg("领取失败");
    }
    NotificationCenter.sendEvent("receive_award_success");
    this.#closeSoon();
  }

  #closeSoon(): void {
    this.addTimeout(() => void this.page.pop().catch(reportError), closingDelay);
  }
}

/*
 * Loads the goods and the coin balance, wraps them in a GoodsOffer and carries out what the page's
 * button offers. Each successful load makes a new offer, takes over the earlier choice and
 * disposes the old offer. A purchase goes from bottomBarOnTap through #submit, with the options
 * dialog if a choice is missing, to the host's order page. The offer can change while a dialog is
 * open, so the methods read this.data again after waiting.
 */
import { coinBalance } from "#activity/accounts";
import { remindOfSale } from "#activity/flash_sale/sale_reminder";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { UKDialogRoute } from "#kit/dialog_route";
import { isLogin } from "#kit/login";
import { RefreshType, UKPageViewProvider } from "#kit/page/page_view_provider";
import { isIOS } from "#platform/device";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { type ChosenSpec, GoodsOffer } from "./goods_offer";
import { GoodsStandardDialog } from "./goods_standard_dialog";
import type { GoodsData, GoodsDetailArguments } from "./records";
import { GoodsService } from "./service";

const flashSale = 1;

/** Loads the goods with what the user could pay, and leads through their purchase. */
export class GoodsDetailProvider extends UKPageViewProvider<GoodsOffer, GoodsData | null> {
  override isOfTheVisit = true;

  constructor(
    page: PageContext,
    readonly pageArguments: GoodsDetailArguments,
  ) {
    super(page);
  }

  onRefresh(): Promise<void> {
    return this.load(RefreshType.pullDown);
  }

  override init(): void {
    super.init();
    // Keeps the shared balance followed for as long as this provider lives; the button's state
    // depends on it.
    this.addRemover(coinBalance.follow(this.page));
  }

  /** Without a balance the order page decides whether the coins suffice. */
  protected override async onRequest(refreshType: RefreshType): Promise<GoodsData | null> {
    // Started before the goods request so that both run side by side. A silent load leaves the
    // balance as it is, and Promise.all takes the null as already done.
    const balance = refreshType === RefreshType.silent ? null : atMost(aMoment, coinBalance.refresh());
    const { goodsId, seckill } = this.pageArguments;
    const [goods] = await Promise.all([GoodsService.getDetail({ goodsId: String(goodsId), seckill }), balance]);
    return goods;
  }

  protected override onPageSuccess(goods: GoodsData | null): void {
    const isFlashSale = this.pageArguments.seckill === flashSale;
    // The offer calls back when its countdown runs out, and the goods are then loaded again. Null
    // goods stay null.
    const offer = goods && new GoodsOffer(goods, isFlashSale, () => void this.beginLoading());
    // Must come before showData, while this.data is still the old offer. A chosen M survives if
    // the new goods still offer it in the same group; otherwise the choice is emptied.
    offer?.choose(this.data?.specs ?? []);
    this.showData(offer);
  }

  /** The countdowns of an offer end with it. */
  protected override replaceData(offer: GoodsOffer | null): void {
    // Disposed before it is replaced, or its countdown could still run out and start another load.
    this.data?.dispose();
    super.replaceData(offer);
  }

  override dispose(): void {
    super.dispose();
    // The last offer is never replaced, so it has to be disposed here.
    this.data?.dispose();
  }

  /** The user taps the button below the goods. */
  async bottomBarOnTap(): Promise<void> {
    if (!(await isLogin())) return this.toLogin();
    // Read after the login check, so it reflects the offer of that moment. At most one branch
    // below matches, and a state without an action, such as sold out, does nothing.
    const action = this.data?.bottomBar.action;
    if (action === "earnCoins") await MrvPageRouter.open(this.page, "USER_ZELVO_PAGE");
    if (action === "tellReminded") this.toastMsg("您已经预约成功啦");
    if (action === "remind") await this.#remind();
    if (action === "submit") await this.#submit();
  }

  async #remind(): Promise<void> {
    const texts = { done: "设置提醒成功", noCalendar: "设置提醒失败,请打开日历权限", failed: "设置提醒失败" };
    const { seckill } = this.data?.goods ?? {};
    // Once the reminder is set, other listeners are told and the goods are reloaded, because the
    // button's change to 预约成功 rests on setNotice in the goods record.
    const onSet = () => {
      NotificationCenter.sendEvent("seckill_job_refresh_event");
      return this.reloadChanged();
    };
    if (seckill) await remindOfSale(seckill, "goods", texts, this.page, onSet);
  }

  async #submit(): Promise<void> {
    // The dialog opens only if the choice is incomplete. Goods without groups count as fully
    // chosen, since zero choices match zero groups.
    if (this.data?.isSelectedAll || (await this.onTapStandard())) await this.#jumpToOrder();
  }

  /** Lets the user choose in each group; false when the user leaves without a choice. */
  async onTapStandard(): Promise<boolean> {
    const offer = this.data;
    if (!offer) return false;
    const specs = await UKDialogRoute.show<ChosenSpec[]>(
      (layer) => <GoodsStandardDialog provider={this} offer={offer} layer={layer} />,
      this.page,
      { autoDismiss: false },
    );
    // Goes to the current offer, not the one the dialog opened with; choose drops options that the
    // current goods don't have.
    if (specs) this.data?.choose(specs);
    return Boolean(specs);
  }

  /** The host's order page takes the goods as their record; each system wants it in a form of its own. */
  async #jumpToOrder(): Promise<void> {
    // Checked again because choose may have rejected the options while onTapStandard still
    // returned true.
    if (!this.data?.isSelectedAll) return;
    const { goods, specs } = this.data;
    const detail = goods.toJson();
    // One object per group, keyed by its name: M in 尺码 and 红 in 颜色 give [{"尺码":"M"},{"颜色":"红"}].
    const strSpecSend = JSON.stringify(specs.map(({ field, option }) => ({ [field]: option })));
    // iOS gets the record as an object with the choice and the id inside it. Other systems get it
    // as a JSON string, with the choice beside it.
    const order = isIOS()
      ? { detailJson: { ...detail, strSpecSend, mid: goods.id } }
      : { detailJson: JSON.stringify(detail), strSpecSend };
    await MrvPageRouter.open(this.page, "USER_GOODS_CONFIRM_ORDER_PAGE", order);
  }
}

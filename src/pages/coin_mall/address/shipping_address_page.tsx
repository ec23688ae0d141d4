/*
 * Shows a form for name, telephone, region and street, with a save button under it.
 * `ShippingAddressProvider` holds the state: inputs go to it through `change` or
 * `setAddressValue`, and it makes the rows redraw. Saving takes three steps in order: the provider
 * checks the address, a dialog asks for consent, and confirming it runs `saveData`. The bar
 * listens to the same provider, because the title depends on whether an address is being added or
 * changed.
 */
import type { ComponentChildren } from "preact";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { UKButton } from "#kit/button";
import { Fields } from "#kit/form/fields";
import { CustomIcon } from "#kit/icon";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { CustomizePicker } from "#kit/picker/customize_picker";
import { px } from "#kit/screen_util";
import { useSingleAction } from "#kit/single_action";
import { hideKeyboard, TextField } from "#kit/text_field";
import { UKDialog } from "#kit/uk_dialog";
import { UKKeyboardActions } from "#kit/uk_keyboard_actions";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { ShippingAddressArguments, type ShippingAddressModel } from "./records";
import css from "./shipping_address_page.module.css";
import { ShippingAddressProvider } from "./shipping_address_provider";

/** Where a prize or an order is sent to. */
export function ShippingAddressPage() {
  const pageArguments = usePageArguments(ShippingAddressArguments);
  return (
    <UKPageView
      create={(page) => new ShippingAddressProvider(page, pageArguments)}
      frame={(content) => (
        <PageFrame bar={<Bar />} background="white">
          {content}
        </PageFrame>
      )}
    >
      {(provider) => provider.data && <AddressForm provider={provider} address={provider.data} />}
    </UKPageView>
  );
}

function Bar() {
  // `isUpdate` is settled by the load, so the title may turn from 添加收货地址 to 修改收货地址 once the
  // address is in. A successful first save turns it too.
  const { title } = useNotifier(useProvided(ShippingAddressProvider));
  return <UKNavigationBar title={title} />;
}

interface Props {
  provider: ShippingAddressProvider;
  /**
   * The provider's own `data`, which it changes in place. Don't write to it here: a value that
   * bypasses `provider.change` isn't among those the provider lays over a newly loaded address,
   * and the next load would lose it.
   */
  address: ShippingAddressModel;
}

function AddressForm({ provider, address }: Props) {
  const page = usePageContext();
  const { run: chooseRegion } = useSingleAction(async () => {
    hideKeyboard();
    // Undoes the join in `setAddressValue`: "浙江省 杭州市 西湖区" becomes three names. A missing region
    // becomes a list with one empty text, not an empty list.
    const region = await CustomizePicker.showAddressPicker(page, (address.region ?? "").split(" "));
    // Without a result from the picker the address stays as it was. Otherwise names and ids are
    // stored together, so the region shown and the ids sent belong to the same choice.
    if (region) provider.setAddressValue(region);
  });
  const { run: onConfirm } = useSingleAction(() => provider.saveData());
  const save = () => {
    hideKeyboard();
    // `checkValid` tells the user the problem itself, so nothing is left to say here. A name of 11
    // characters, for instance, brings up 收货人姓名限10个字 and no dialog. It also refuses once the
    // address is saved and the page is about to close.
    if (!provider.checkValid()) return;
    const message = "是否保存本次修改结果";
    UKDialog.show({ title: "提示", message, cancelTitle: "不保存", confirmTitle: "保存", onConfirm }, page);
  };
  return (
    <div class={css.page} onPointerCancel={hideKeyboardOnScroll}>
      <Fields isDone={provider.isDone}>
        <Row title="收货人">
          <TextField
            value={address.consigneeName ?? ""}
            onChange={(consigneeName) => provider.change({ consigneeName })}
            placeholder="请填写收货人姓名"
          />
        </Row>
        <Row title="手机号码">
          <UKKeyboardActions>
            <TextField
              value={address.tel ?? ""}
              onChange={(tel) => provider.change({ tel })}
              placeholder="请填写收货人手机号码"
              inputMode="tel"
              forbidden={/\D/g}
            />
          </UKKeyboardActions>
        </Row>
        <button type="button" class={css.row} onClick={chooseRegion}>
          <span>所在地区</span>
          <b data-empty={!address.region || undefined}>{address.region || "请选择"}</b>
          <CustomIcon glyph={arrowGlyph} size={px(16)} color="var(--text-faint)" />
        </button>
        <Row title="详细地址">
          <TextField
            value={address.address ?? ""}
            onChange={(text) => provider.change({ address: text })}
            placeholder="如门牌号、小区、单元室等"
            isMultiline
          />
        </Row>
      </Fields>
      <footer class={css.footer}>
        <UKButton class={css.save} title="保存" onTap={save} />
      </footer>
    </div>
  );
}

/** The browser takes a finger from the page when it begins to scroll by it. In the field itself that reads the text. */
function hideKeyboardOnScroll({ target }: Event): void {
  // The event bubbles up to the page's element, so `target` is what the finger touched. A drag
  // that starts on another row hides the keyboard; one inside the focused field leaves it open.
  if (target !== document.activeElement) hideKeyboard();
}

/**
 * A label around title and field, so a tap on the title focuses the field. The region row is a
 * button instead, since it opens a picker and has no field to focus.
 */
function Row({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <label class={css.row}>
      <span>{title}</span>
      {children}
    </label>
  );
}

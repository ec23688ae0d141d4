import { HostPermissionManagerPlugin } from "#bridge/permission_plugins";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { CustomIcon } from "#kit/icon";
import { useFact } from "#kit/known";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { px } from "#kit/screen_util";
import { useHostAction, useOpening } from "#kit/single_action";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { AppPermissionItemView } from "./app_permission_item_view";
import { PermissionListDetailPageVm } from "./permission_list_detail_page_vm";
import css from "./permissions.module.css";
import { granted, PermissionArguments } from "./records";

/** One permission of the system: whether the app has it, how to change that, and what in the app needs it. */
export function PermissionListDetailPage() {
  const page = usePageContext();
  const { name, title, desc, state, sectionId } = usePageArguments(PermissionArguments);
  const vm = useOwned((page) => new PermissionListDetailPageVm(page, name, sectionId, state === granted));
  const isGranted = useFact(vm.isGranted) ?? state === granted;
  const settings = useFact(vm.settings);
  const openSystemSettings = useOpening(() => HostPermissionManagerPlugin.appPermissionManager(page));
  const { run: request } = useHostAction(() => HostPermissionManagerPlugin.appPermissionRequest(page, vm.name));

  const picture = isGranted ? "allow" : "refused";
  return (
    <PageFrame bar={<UKNavigationBar title={`${title}权限`} />}>
      <section class={css.state}>
        <AssetImage name={`images/permission/permission_list_detail_${picture}.png`} />
        <h2>
          {isGranted ? "允许" : "未允许"}Morvi访问{title}权限
        </h2>
        <p>{desc}</p>
        {!isGranted && <UKButton class={css.request} title="允许访问" onTap={request} />}
      </section>
      {isGranted && (
        <button type="button" class={css.row} onClick={openSystemSettings}>
          <span class={css.title}>管理{title}权限</span>
          <CustomIcon glyph={arrowGlyph} size={px(12)} class={css.arrow} />
        </button>
      )}
      <p class={css.promise}>
        <AssetImage name="images/permission/permission_list_detail_bottom_icon.png" />
        Morvi将保护你的信息安全
      </p>
      {settings?.map((setting, index) => (
        <AppPermissionItemView
          key={setting.id ?? index}
          setting={setting}
          onChange={(isOn) => vm.setAppPermission(setting.id, isOn)}
        />
      ))}
    </PageFrame>
  );
}

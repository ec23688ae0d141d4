/*
 * Shows one row per system permission, with its grant state, and leads from a tapped row to the
 * host's page for it. UKPageView gets a PermissionListPageVm built for the page, and
 * PermissionRows draws from its data. A tap runs through useOpening to vm.goDetail, which hands
 * the row back to the host.
 */
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { CustomIcon } from "#kit/icon";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { isIOS } from "#platform/device";
import { PermissionListPageVm } from "./permission_list_page_vm";
import css from "./permissions.module.css";
import type { PermissionRow } from "./records";

const introduction = "为保障产品和功能的使用，Morvi会向你申请手机系统权限，以下常用权限可以在这里操作管理";

/** The permissions of the system that the app uses, as the host lists them. */
export function PermissionListPage() {
  return (
    <UKPageView
      create={(page) => new PermissionListPageVm(page)}
      frame={(content) => <PageFrame bar={<UKNavigationBar title="系统权限管理" />}>{content}</PageFrame>}
    >
      {(vm) => <PermissionRows vm={vm} />}
    </UKPageView>
  );
}

/**
 * Without data only the introduction is drawn. The right-hand label follows isGranted, a strict
 * comparison with "1": a row whose state is "1" reads 允许访问, one with "0" or no state reads 权限设置.
 */
function PermissionRows({ vm }: { vm: PermissionListPageVm }) {
  const goDetail = useOpening((row: PermissionRow) => vm.goDetail(row));
  return (
    <>
      <p class={css.introduction}>{introduction}</p>
      {vm.data?.map((permission, index) => (
        <button key={index} type="button" class={css.row} onClick={() => goDetail(permission)}>
          <span class={css.title}>{permission.title}</span>
          {permission.isGranted ? (
            <span class={css.allowed} style={{ fontWeight: isIOS() ? 300 : 400 }}>
              允许访问
            </span>
          ) : (
            <b class={css.missing}>权限设置</b>
          )}
          <CustomIcon glyph={arrowGlyph} size={px(12)} class={css.arrow} />
        </button>
      ))}
    </>
  );
}

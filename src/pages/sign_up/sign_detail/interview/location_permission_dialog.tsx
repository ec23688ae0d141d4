import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { usePageContext } from "#platform/page_context";
import css from "./location_permission_dialog.module.css";

/** Asks for the permission without which nobody can sign in at an interview. */
export function LocationPermissionDialog({ close }: { close: () => void }) {
  const page = usePageContext();
  const allow = () => {
    void HostLocationPlugin.openLocationPermission(page);
    close();
  };
  return (
    <div class={css.dialog}>
      <AssetImage class={css.picture} name="images/permission/main_location_dialog_bg.webp" />
      <div class={css.card}>
        <h2>开启定位权限</h2>
        <p>为了确认您已达到面试地点，请打开定位授权</p>
        <UKButton class={css.button} title="立即开启" onTap={allow} />
      </div>
    </div>
  );
}

import topPicture from "#images/home_anchor_major_top.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { du } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import css from "./header_item_view.module.css";
import type { MajorHostPageProvider } from "./major_host_page_provider";
import { PlatformTabView } from "./platform_tab_view";

const ground = { backgroundImage: `url("${topPicture}")` };

/** What the page is about, and the platforms to choose from. */
export function HeaderItemView({ host }: { host: MajorHostPageProvider }) {
  const { title, lable, description } = useNotifier(host, ({ data }) => data) ?? {};
  return (
    <div class={css.header}>
      <div class={css.ground} style={ground} data-grows />
      <div class={css.heading}>
        <AssetImage name="images/home_anchor_major_icon.png" />
        <div class={css.texts}>
          <h1>{title}</h1>
          <MaxLineWrap spacing={du(8)}>
            {lable?.split(",").map((label, index) => (
              <span key={index} class={css.label}>
                {label}
              </span>
            ))}
          </MaxLineWrap>
          <p>{description}</p>
        </div>
      </div>
      <PlatformTabView host={host} />
    </div>
  );
}

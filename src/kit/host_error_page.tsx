import { AssetImage } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./host_error_page.module.css";
import { UKNavigationBar } from "./navigation_bar";
import { PageFrame } from "./page/page_frame";

/** Stands in for a page that can't be shown. A tap on the message leads back. */
export function UKHostErrorPage({ message }: { message: string }) {
  return (
    <PageFrame bar={<UKNavigationBar />} background="white">
      <div class={css.body}>
        <AssetImage name={UKBaseConfig.emptyNoNetworkImage} />
        <button
          type="button"
          style={{ color: UKBaseConfig.themeColor, borderColor: UKBaseConfig.themeColor }}
          onClick={() => UKBaseConfig.backAction()}
        >
          {message}
        </button>
      </div>
    </PageFrame>
  );
}

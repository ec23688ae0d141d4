/*
 * Draws a white page with a navigation bar, the picture for a missing network and a message, with
 * a reload button between them when the caller can retry.
 */
import { usePageContext } from "#platform/page_context";
import { AssetImage } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./host_error_page.module.css";
import { UKNavigationBar } from "./navigation_bar";
import { PageFrame } from "./page/page_frame";

interface Props {
  message: string;
  /**
   * Without it no reload button is drawn, and the message is the only thing to tap below the bar.
   */
  retry?: () => void;
}

/** Stands in for a page that can't be shown. A tap on the message leads back. */
export function UKHostErrorPage({ message, retry }: Props) {
  const page = usePageContext();
  return (
    <PageFrame bar={<UKNavigationBar />} background="white">
      <div class={css.body}>
        <AssetImage name={UKBaseConfig.emptyNoNetworkImage} />
        {retry && (
          <button type="button" class={css.retry} onClick={retry}>
            重新加载
          </button>
        )}
        <button type="button" onClick={() => void page.pop()}>
          {message}
        </button>
      </div>
    </PageFrame>
  );
}

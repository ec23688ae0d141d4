/*
 * Shows a page whose list begins with a wide picture, inside a frame that has a navigation bar
 * with a title that fades in. UKPageView hands its provider to both the frame and the list, so the
 * two work from the same load state. The provider's first request fails and the later ones give
 * twenty rows.
 */
import { RequestError } from "#http/request_error";
import { UKCachedNetworkImage } from "#kit/cached_image";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { UKList } from "#kit/list/list_view";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { UKNavigationBar } from "#kit/navigation_bar";
import { UKPageView } from "#kit/page/page_view";
import { PictureFrame } from "#kit/page/picture_frame";
import { wait } from "#platform/time";
import css from "./demo_page.module.css";

const Row = ({ index }: { index: number }) => <div class={css.card}>第 {index + 1} 行</div>;

/** Fails at first, so that the page is seen loading, failed and loaded. */
class PicturePageProvider extends UKListViewProvider {
  #loads = 0;

  protected override async onRequest(): Promise<ListPage<UKBaseItemAdapter>> {
    await wait(1000);
    // The count goes up before the throw: the first request compares 0 and leaves 1, so the second
    // one passes. Being a field, it begins at 0 again with every new provider.
    if (this.#loads++ === 0) throw RequestError.lost();
    return { items: Array.from({ length: 20 }, () => new ViewRow(Row, {})), isEnd: true };
  }
}

/** A page whose list begins with a picture under the bar. */
export function PicturePageDemo() {
  return (
    <UKPageView
      create={(page) => new PicturePageProvider(page)}
      frame={(content, provider) => (
        <PictureFrame
          provider={provider}
          bar={<UKNavigationBar title="Picture at the top" titleFadesIn />}
          fadeDistance={160}
        >
          {content}
        </PictureFrame>
      )}
    >
      {(provider) => (
        <UKList
          provider={provider}
          header={() => <UKCachedNetworkImage url="/api/gallery/pictures/posters/1.webp" width="100%" height="240px" />}
        />
      )}
    </UKPageView>
  );
}

/*
 * Puts the list of MultiYouthProvider into a page frame, with the provider's picture as the header
 * above the rows.
 */
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { UKScreenUtil } from "#kit/screen_util";
import { MultiYouthProvider } from "./multi_youth_provider";
import { TopPicture } from "./top_occupation_view";

/** Jobs and courses that the operator has chosen for students. */
export function MultiYouthPage() {
  // The fade distance shrinks by the height of the status bar: with a height of 24 it is 107.
  return (
    <UKListView
      create={(page) => new MultiYouthProvider(page)}
      frame={(content) => (
        <PageFrame bar={<UKNavigationBar />} fadeDistance={131 - UKScreenUtil.statusBarHeight}>
          {content}
        </PageFrame>
      )}
      header={({ picture }) => <TopPicture picture={picture} />}
    />
  );
}

/*
 * Chooses what closes the feed: a logo after cards, a notice when there are none, or an error with
 * a retry.
 */
import { AssetImage } from "#kit/asset_image";
import { UKEmptyPage } from "#kit/empty_page";
import { EmptyViewModel } from "#kit/list/empty_rows";
import css from "./feed_end.module.css";
import type { SquareContentProviderB } from "./square_content_provider_b";

const noJobs = new EmptyViewModel("Nobbin努力上新中…去逛逛别的兼职吧！");

/** Stands under the last card, or in place of all of them. */
export function FeedEnd({ provider }: { provider: SquareContentProviderB }) {
  // Cards come first: while some are there, the logo is shown even if hasFailed is set.
  if (provider.data?.length) return <AssetImage name="images/common/ic_mrv_logo_tips.png" class={css.logo} />;
  // Nothing to show and no failure means that the feed is empty.
  if (!provider.hasFailed) return noJobs.createWidget();
  return (
    <div class={css.failure}>
      <UKEmptyPage state="error" retry={() => void provider.beginLoading()} />
    </div>
  );
}

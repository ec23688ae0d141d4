/*
 * Draws the top of the student page: the operator's picture, and a card of occupation shortcuts on
 * its lower edge. The two are placed separately, the picture as the list's header and the
 * shortcuts as its first row.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { BannerEntity } from "#jobs/banner_entity";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./top_occupation_view.module.css";

/** Two lines of five. */
const mostOccupations = 10;

/** The picture at the top of the page. */
export function TopPicture({ picture }: { picture: BannerEntity | null }) {
  // Without a picture, be it before the first load or when its group couldn't be read, a bundled
  // image takes its place.
  return (
    <div class={css.picture} data-grows>
      {picture ? (
        <UKCachedNetworkImage url={picture.image} eager />
      ) : (
        <AssetImage name="images/find/top_occupation_default_bg.webp" />
      )}
    </div>
  );
}

/** Shortcuts to occupations, on the lower edge of the picture. */
export function TopOccupationView({ occupations }: { occupations: readonly BannerEntity[] }) {
  const page = usePageContext();
  // The edge is drawn even for an empty list, and only the card inside depends on there being
  // occupations. A list of 12 is cut to 10, tracked from 203610011001 to 203610011010.
  return (
    <div class={css.edge}>
      {occupations.length > 0 && (
        <div class={css.card}>
          {occupations.slice(0, mostOccupations).map((occupation, index) => (
            <TrackerContainer
              key={index}
              event={{ positionId: `20361001${1001 + index}`, moduleData: occupation }}
              onTap={() => void MrvPageRouter.openByUniversalJump(page, occupation)}
              class={css.occupation}
            >
              <UKCachedNetworkImage url={occupation.image} />
              {occupation.title}
            </TrackerContainer>
          ))}
        </div>
      )}
    </div>
  );
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { useFact } from "#kit/known";
import { usePlaceAbove } from "#kit/page/place_above";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./banner_view.module.css";
import { banners } from "./facts";

const turnTime = 5000;

/** What the operator recommends. */
export function MineBannerView() {
  const page = usePageContext();
  const shown = useFact(banners);
  const place = usePlaceAbove(Boolean(shown?.length));
  if (!shown?.length) return null;
  return place.around(
    <Carousel class={css.banners} autoplayDelay={turnTime} dots={css.dots}>
      {shown.map((banner, index) => (
        <TrackerContainer
          key={index}
          class={css.page}
          event={{ positionId: "MRV101611520000", distinctFields: { index }, moduleData: banner }}
          onTap={() => void MrvPageRouter.openByUniversalJump(page, banner)}
        >
          <UKCachedNetworkImage class={css.picture} url={banner.image} />
        </TrackerContainer>
      ))}
    </Carousel>,
  );
}

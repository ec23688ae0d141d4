import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { useFact } from "#kit/known";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./banner_view.module.css";
import { banners } from "./facts";
import { useMine } from "./mine_base_provider";

const turnTime = 5000;

/** What the operator recommends. */
export function MineBannerView() {
  const page = usePageContext();
  const hasBanners = useMine((tab) => tab.hasBanners);
  const shown = useFact(banners);
  if (!hasBanners || !shown?.length) return null;
  return (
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
    </Carousel>
  );
}

import { MrvPageRouter } from "#bridge/mrv_page_router";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { usePageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import css from "./common_job_banner_item.module.css";
import type { JobSquareBannerEntity } from "./component_records";

const pointId = "6243";
const mostBanners = 5;

/** A card among the job cards of a feed in two columns, with the operator's pictures in turn. */
export class CommonJobBannerItemViewModel extends UKBaseItemAdapter {
  readonly banners: readonly JobSquareBannerEntity[];

  constructor(banners: readonly JobSquareBannerEntity[]) {
    super();
    this.banners = banners.slice(0, mostBanners);
    const [first] = banners;
    if (first) HostTrackerPlugin.addExposure({ pointId, moduleData: first });
  }

  protected override createChildWidget() {
    return <CommonJobBannerItemView banners={this.banners} position={this.index} />;
  }
}

interface Props {
  banners: readonly JobSquareBannerEntity[];
  /** The card's place in the feed tells its column. */
  position: number;
}

export function CommonJobBannerItemView({ banners, position }: Props) {
  const page = usePageContext();
  const eventOf = (index: number) => ({ pointId, moduleData: banners[index], distinctFields: { index } });
  const open = (banner: JobSquareBannerEntity, index: number) => {
    HostTrackerPlugin.addClick(eventOf(index));
    void MrvPageRouter.openByUniversalJump(page, banner);
  };
  return (
    <div class={css.banner} data-side={position % 2 === 0 ? "left" : "right"}>
      <Carousel
        class={css.carousel}
        autoplayDelay={2000}
        turningTime={300}
        dots
        onTurn={(index) => HostTrackerPlugin.addExposure(eventOf(index))}
      >
        {banners.map((banner, index) => (
          <UKCachedNetworkImage
            key={banner.groupResourceId}
            url={banner.image}
            class={css.picture}
            onTap={() => open(banner, index)}
          />
        ))}
      </Carousel>
    </div>
  );
}

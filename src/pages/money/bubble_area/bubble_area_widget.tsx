import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import css from "./bubble_area.module.css";

const firstBannerPosition = 828020510000;

/** The picture at the top of the page, with all that stands in it. */
export function BubbleAreaWidget() {
  return (
    <div class={css.area}>
      <AssetImage name="images/makeMoney/make_money_bg.webp" class={css.ground} />
      <Banners />
    </div>
  );
}

function Banners() {
  const { bubbleArea } = useProvided(MakeMoneyProvider);
  const banners = useNotifier(bubbleArea, (area) => area.banners);
  const open = useOpening(MrvPageRouter.openByUniversalJump);
  return (
    <div class={css.banners}>
      {banners.map((banner, index) => (
        <TrackerContainer
          key={banner.image}
          event={{ positionId: String(firstBannerPosition + index), moduleData: banner }}
          onTap={() => open(banner)}
        >
          <UKCachedNetworkImage url={banner.image} useDefaultPlaceholder={false} class={css.banner} />
        </TrackerContainer>
      ))}
    </div>
  );
}

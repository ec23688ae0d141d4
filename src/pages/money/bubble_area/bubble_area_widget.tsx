import { useRef, useState } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { BannerEntity } from "#jobs/banner_entity";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { useFact } from "#kit/known";
import { useOpening } from "#kit/single_action";
import { useVisibleChange } from "#kit/visible_change";
import { useNotifier } from "#platform/change_notifier";
import type { Layer } from "#platform/overlay";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { banners } from "../modules";
import { BtnListWidget } from "./btn_list_widget";
import css from "./bubble_area.module.css";
import { BubbleTasksAreaWidget } from "./bubble_tasks_area_widget";
import { NobnobBubbleWidget } from "./nobnob_bubble_widget";

const mostBanners = 5;
const firstBannerPosition = 828020510000;

const coversPage = ({ isOpen, options }: Layer) => isOpen && options.takesTaps !== false;

/** The picture at the top of the page, with all that stands in it. It moves while nothing lies over it. */
export function BubbleAreaWidget() {
  const page = usePageContext();
  const isCovered = useNotifier(page.overlay, ({ layers }) => layers.some(coversPage));
  const area = useRef<HTMLDivElement>(null);
  const [isSeen, setSeen] = useState(false);
  useVisibleChange(area, setSeen);
  const isResting = !isSeen || isCovered;
  return (
    <div ref={area} class={css.area} data-resting={isResting || undefined}>
      <AssetImage name="images/makeMoney/make_money_bg.webp" class={css.ground} data-grows />
      <Banners />
      <NobnobBubbleWidget isSeen={isSeen} isResting={isResting} />
      <BubbleTasksAreaWidget />
      <BtnListWidget />
    </div>
  );
}

/** The first one stands lowest, where the thumb is. */
function Banners() {
  const page = usePageContext();
  const shown = (useFact(banners) ?? []).slice(0, mostBanners).reverse();
  const open = useOpening((banner: BannerEntity) => MrvPageRouter.openByUniversalJump(page, banner));
  return (
    <div class={css.banners}>
      {shown.map((banner, index) => (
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

import { GoodsBannerView } from "#activity/flash_sale/goods_banner_view";
import { GoodsSeckillEntity } from "#activity/flash_sale/goods_seckill_entity";
import { SaleCountDown, serverDelay } from "#activity/flash_sale/sale_count_down";
import { assetUrl } from "#kit/asset_image";
import { useNotifier } from "#platform/change_notifier";
import { useOwned, useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { WorkDetailPageProvider } from "../../work_detail_page_provider";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_time_limit_seckill.module.css";

function GoodsComponentView({ entity }: ComponentAnalyzeEntity<GoodsSeckillEntity>) {
  const { title, subTitle } = entity;
  const { partJobId, readAt } = useProvided(WorkDetailPageNotifier);
  const provider = useProvided(WorkDetailPageProvider);
  const refresh = () => provider.onPageRefreshCall(partJobId);
  const countDown = useOwned(() => countDownOf(entity, readAt, () => provider.addTimeout(refresh, serverDelay)));
  const { caption, countDowner } = useNotifier(countDown);
  return (
    <GoodsBannerView
      picture={assetUrl("images/goods/detail_price_bg.webp")}
      caption={caption}
      countDowner={countDowner}
    >
      <div class={css.title}>{title}</div>
      <div class={css.subtitle}>{subTitle}</div>
    </GoodsBannerView>
  );
}

/** The sale may also have begun, or ended, while its job was off the screen. */
function countDownOf(sale: GoodsSeckillEntity, readAt: number, onTimeout: () => void): SaleCountDown {
  const passed = (Date.now() - readAt) / 1000;
  const [begin, end] = [sale.beginExpireTime ?? 0, sale.endExpireTime ?? 0];
  if ([begin, end].some((seconds) => seconds > 0 && seconds <= passed)) onTimeout();
  return new SaleCountDown({ beginExpireTime: begin - passed, endExpireTime: end - passed }, onTimeout);
}

/** The flash sale of a job. When it begins or ends, the job is loaded again, for the host's apply bar above all. */
export const jobTimeLimitSeckill: ComponentKind<GoodsSeckillEntity> = {
  read: (info) => GoodsSeckillEntity.fromJson(info),
  view: GoodsComponentView,
  frame: ({ isFlat }) => ({ title: null, background: isFlat ? "white" : undefined }),
  ages: true,
};

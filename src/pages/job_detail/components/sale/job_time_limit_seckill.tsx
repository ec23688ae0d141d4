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

interface JobSale {
  sale: GoodsSeckillEntity;
  /** From here on its seconds count, whenever the strip is drawn. */
  readAt: number;
}

function GoodsComponentView({ entity }: ComponentAnalyzeEntity<JobSale>) {
  const { title, subTitle } = entity.sale;
  const { partJobId } = useProvided(WorkDetailPageNotifier);
  const provider = useProvided(WorkDetailPageProvider);
  const refresh = () => provider.onPageRefreshCall(partJobId);
  const countDown = useOwned(() => countDownOf(entity, () => provider.addTimeout(refresh, serverDelay)));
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

function countDownOf({ sale, readAt }: JobSale, onTimeout: () => void): SaleCountDown {
  const passed = (Date.now() - readAt) / 1000;
  const secondsLeft = (seconds: number | null) => (seconds ?? 0) - passed;
  const beginExpireTime = secondsLeft(sale.beginExpireTime);
  return new SaleCountDown({ beginExpireTime, endExpireTime: secondsLeft(sale.endExpireTime) }, onTimeout);
}

/** The flash sale of a job. When it begins or ends, the job is loaded again, for the host's apply bar above all. */
export const jobTimeLimitSeckill: ComponentKind<JobSale> = {
  read: (info) => ({ sale: GoodsSeckillEntity.fromJson(info), readAt: Date.now() }),
  view: GoodsComponentView,
  frame: ({ isFlat }) => ({ title: null, background: isFlat ? "white" : undefined }),
  ages: true,
};

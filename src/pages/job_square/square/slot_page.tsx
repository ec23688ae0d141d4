import quotesIcon from "#images/jobSquare/square_title_quotes.svg?raw";
import { AssetImage, assetUrl } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import type { JobSquareSeckillEntity } from "./seckill_records";
import { SlotButton } from "./slot_button";
import css from "./slot_page.module.css";
import { onlyPeopleStr, openSeckill } from "./title_limit_time_view_model";

interface Props {
  slot: JobSquareSeckillEntity;
  /** Loads the slots anew after one has changed. */
  refresh: () => void;
}

/** A slot of the flash sale: a tap opens its job or its goods. */
export function SlotPage({ slot, refresh, isEmpty }: Props & { isEmpty: boolean }) {
  const page = usePageContext();
  const event = { positionId: "MRV101211061000", moduleData: slot };
  const jobFields = { source: true, listTag: 1, remark: "job" };
  const Content = slot.hasGoods ? GoodsSlot : JobSlot;
  return (
    <div class={css.page}>
      <TrackerContainer
        event={{ ...event, ...(slot.hasGoods ? { remark: "goods" } : jobFields) }}
        onTap={() => openSeckill(page, slot)}
        class={css.picture}
      >
        {!isEmpty && <Content slot={slot} refresh={refresh} />}
      </TrackerContainer>
    </div>
  );
}

const noPlaceholder = { useDefaultPlaceholder: false, eager: true };

function JobSlot({ slot, refresh }: Props) {
  const { job, mainImg, subTitle } = slot;
  return (
    <>
      <UKCachedNetworkImage url={mainImg} class={css.background} {...noPlaceholder} />
      <div class={css.job}>
        <div class={css.line}>
          <b class={css.title}>{job?.title}</b>
          <b class={css.salary}>{job?.salary}</b>
        </div>
        <div class={css.line}>
          优质职位
          <span class={css.places}>{onlyPeopleStr(slot)}</span>
          <SlotButton slot={slot} refresh={refresh} />
        </div>
      </div>
      {subTitle && (
        <div class={css.quote}>
          <CustomIcon glyph={quotesIcon} size={px(12)} />
          <span>{subTitle}</span>
        </div>
      )}
    </>
  );
}

const pricePanel = `url("${assetUrl("images/jobSquare/square_title_commodity_bg2.webp")}")`;

function GoodsSlot({ slot, refresh }: Props) {
  const { goods, mallBgImg, mainImg, title } = slot;
  const [whole, decimals] = (goods?.seckillPrice ?? goods?.originPrice ?? "").split(".");
  return (
    <>
      <UKCachedNetworkImage url={mallBgImg} class={css.background} {...noPlaceholder} />
      <AssetImage name="images/jobSquare/square_title_commodity_bg1.webp" class={css.panel} />
      <UKCachedNetworkImage url={mainImg} class={css.goodsPicture} {...noPlaceholder} />
      <AssetImage name="images/jobSquare/square_title_commodity_right_icon.webp" class={css.corner} />
      <div class={css.goods} style={{ backgroundImage: pricePanel }}>
        <div class={css.caption}>秒杀价：</div>
        <div class={css.line}>
          <span class={css.price}>
            ¥<span>{whole}</span>
            {decimals && `.${decimals}`}
          </span>
          <s>¥{goods?.originPrice}</s>
          <span class={css.goodsTitle}>{title}</span>
          <SlotButton slot={slot} refresh={refresh} />
        </div>
      </div>
    </>
  );
}

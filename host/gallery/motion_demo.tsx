/*
 * Shows what moves in the kit: a card deck, carousels, vector animations, a marquee, rolling
 * digits and countdowns. The deck and its rows share one controller, and the deck reports back
 * through callbacks that write a line of text into the first row. The two countdown objects are
 * made through useOwned, and the views receive them ready-made.
 */
import { useState } from "preact/hooks";
import { GoodsBannerView } from "#activity/flash_sale/goods_banner_view";
import { SaleCountDown } from "#activity/flash_sale/sale_count_down";
import { assetUrl } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKCardSwiper, UKCardSwiperController } from "#kit/card_swiper";
import { Carousel } from "#kit/carousel";
import { Countdown } from "#kit/countdown";
import { LottieAnimation } from "#kit/lottie_animation";
import { LottieOfHost } from "#kit/lottie_of_host";
import { MarqueeContinuous } from "#kit/marquee_continuous";
import { RollText } from "#kit/roll_text";
import { CKTimeCountDowner } from "#kit/time_count_downer";
import { useNotifier } from "#platform/change_notifier";
import { useOwned } from "#platform/provide";
import { DemoPage, OpenRow, Samples } from "./demo_page";
import css from "./demo_page.module.css";

/**
 * The carousels take their pages from the front of this list, so one that asks for more than three
 * would still get three.
 */
const posters = [0, 1, 2].map((number) => `/api/gallery/pictures/posters/${number}.webp`);
/**
 * What remains after title and pages is spread into the Carousel, so an entry names just the
 * options it needs. The const assertion keeps "y" a literal type instead of a plain string.
 */
const carousels = [
  { title: "sideways, with dots", pages: 3, dots: true },
  { title: "upwards, by itself only", pages: 3, axis: "y" },
  { title: "a single page", pages: 1, dots: true },
] as const;

/**
 * The texts run backwards: index 0 reads as the last card and index 4 as the first. The deck's
 * callbacks look texts up here by index, so the deck must be given the cards in this same order.
 */
const cards = ["最后一张", "第四张", "第三张", "第二张", "第一张"];

/** What moves by itself or with the finger: the card deck, carousels, the marquee, rolling digits, a countdown. */
export function MotionDemo() {
  // Made in the initializer, so it stays the same across renders; a new one per render would part
  // the rows from the deck they steer.
  const [controller] = useState(() => new UKCardSwiperController());
  const [log, setLog] = useState("");
  // Undefined until the first tap on "Roll", which gives 2001, then 2002 and so on. The step of 1
  // hardly alters the time but makes the value differ, so RollText gets a changed prop each time.
  const [rollTime, setRollTime] = useState<number>();
  const countDowner = useOwned(() => new CKTimeCountDowner(3725));
  // The caption and count downer are read from this object in each render, so the banner shows
  // what it holds at that moment.
  const sale = useNotifier(useOwned(() => new SaleCountDown({ beginExpireTime: 5, endExpireTime: 3600 })));
  return (
    <DemoPage title="Card deck, carousels, countdown">
      <Samples title="Card deck">
        <div style={{ height: "260px", margin: "0 -16px", padding: "0 20px", overflow: "hidden" }}>
          <UKCardSwiper
            cards={cards.map((text) => (
              <div key={text} class={css.deckCard}>
                {text}
              </div>
            ))}
            controller={controller}
            onDragStart={(index) => setLog(`${cards[index]} dragged`)}
            onSwipe={(index, direction) => setLog(`${cards[index]} left by the ${direction}`)}
          />
        </div>
        <OpenRow title="Swipe left" value={log} onTap={() => controller.swipeLeft()} />
        <OpenRow title="Pause" onTap={() => controller.setDisable()} />
        <OpenRow title="Go on" onTap={() => controller.cancelDisable()} />
      </Samples>
      {carousels.map(({ title, pages, ...options }) => (
        <Samples key={title} title={`Carousel: ${title}`}>
          <Carousel autoplayDelay={3000} class={css.carousel} {...options}>
            {posters.slice(0, pages).map((url) => (
              <UKCachedNetworkImage key={url} url={url} width="100%" height="100%" />
            ))}
          </Carousel>
        </Samples>
      ))}
      <Samples title="Vector animation">
        <div style={{ width: "120px", margin: "0 auto" }}>
          <LottieAnimation url="images/lottie/point_lottie_idle.json" />
        </div>
      </Samples>
      <Samples title="Vector animation that the host may have">
        <div style={{ width: "120px", margin: "0 auto" }}>
          <LottieOfHost name="point_lottie_doubt" />
        </div>
      </Samples>
      <Samples title="Marquee">
        <MarqueeContinuous step={20} duration={1000}>
          <span style={{ paddingRight: "60px" }}>
            温馨提示：每位用户每天最多可以兑换三件商品，兑换成功后将在七个工作日内发货
          </span>
        </MarqueeContinuous>
      </Samples>
      <Samples title="Rolling digits">
        <div style={{ color: "#fa5555", fontWeight: 700, fontSize: "40px" }}>
          <RollText text="1,280" height="46px" width="26px" rollTime={rollTime} />
        </div>
        <OpenRow title="Roll" onTap={() => setRollTime((rollTime ?? 2000) + 1)} />
      </Samples>
      <Samples title="Countdown">
        <p>
          距离结束还剩 <Countdown of={countDowner} />
        </p>
        <GoodsBannerView
          picture={assetUrl("images/goods/detail_price_bg.webp")}
          caption={sale.caption}
          countDowner={sale.countDowner}
        >
          <b>限时抢兼职</b>
        </GoodsBannerView>
      </Samples>
    </DemoPage>
  );
}

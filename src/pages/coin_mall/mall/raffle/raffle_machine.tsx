import { MrvPageRouter } from "#bridge/mrv_page_router";
import machinePicture from "#images/coin_mall/coin_mall_raffle_machine_bg.svg?inline";
import windowPicture from "#images/coin_mall/coin_mall_raffle_machine_inner_bg.svg?inline";
import arrowGlyph from "#images/iconfont/58962_arrow_right_small.svg?raw";
import loudspeakerGlyph from "#images/iconfont/58984_loudspeaker.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { Carousel } from "#kit/carousel";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { TrackedButton } from "#tracking/tracker_container";
import { useUncovered } from "../use_uncovered";
import type { Raffle } from "./raffle";
import css from "./raffle_machine.module.css";
import { onceForAll } from "./raffle_win_dialog";
import { RollRaffle } from "./roll_raffle";

/** The reels stop from left to right. */
const motions = [
  { rollDuration: 1100, startDelay: 200 },
  { rollDuration: 1300, startDelay: 200 },
  { rollDuration: 2000, startDelay: 0 },
];

const machineGround = { backgroundImage: `url("${machinePicture}")` };
const windowGround = { backgroundImage: `url("${windowPicture}")` };

/** Three reels, the button that starts them, and what others have won. */
export function RaffleMachine({ raffle }: { raffle: Raffle }) {
  const page = usePageContext();
  const canExpose = useUncovered();
  const { entity, reels, result, roll } = raffle;
  const won = roll && result ? { name: result.prizeName ?? "", image: result.prizeImage ?? "" } : null;
  const openPrizePool = () => {
    const data = (entity?.rafflePrizeList ?? []).map((prize) => prize.toJson());
    void MrvPageRouter.open(page, "USER_AWARD_ALL_LIST_PAGE", { data: JSON.stringify({ data }) });
  };
  return (
    <section class={css.machine} style={machineGround}>
      <div class={css.window} style={windowGround}>
        {reels.map((items, index) => (
          <RollRaffle
            key={index}
            items={items}
            won={won}
            roll={roll}
            {...motions[index]!}
            onRollEnd={index === reels.length - 1 ? () => raffle.onRollEnd() : undefined}
          />
        ))}
      </div>
      <StartButton raffle={raffle} />
      <div class={css.foot}>
        <Winners raffle={raffle} />
        <TrackedButton
          event={{ positionId: "827719790000" }}
          canExpose={canExpose}
          onTap={openPrizePool}
          class={css.pool}
        >
          查看奖池
          <CustomIcon glyph={arrowGlyph} size={du(10)} />
        </TrackedButton>
      </div>
    </section>
  );
}

function StartButton({ raffle }: { raffle: Raffle }) {
  const canExpose = useUncovered();
  const { entity, leftCount } = raffle;
  const hasDraws = leftCount > 0;
  const hasNoMore = entity?.frequencyType === onceForAll;
  const [picture, words] = hasDraws ? ["go", "GO"] : hasNoMore ? ["no_more", "已抽完"] : ["tomorrow", "明日再来"];
  return (
    <TrackedButton
      event={{ positionId: "827719780000", remark: JSON.stringify({ status: hasDraws ? "1" : "0" }) }}
      canExpose={canExpose}
      onTap={() => void raffle.handleRaffleGoClick()}
      class={css.start}
      aria-label={`抽奖，剩余${leftCount}次`}
    >
      <b>{words}</b>
      <AssetImage name={`images/coin_mall/coin_mall_raffle_machine_${picture}_icon.webp`} />
      <span class={css.count} data-wide={leftCount >= 10 || undefined}>
        {leftCount}
      </span>
      {hasDraws && <span class={css.cost}>{entity?.raffleCoinCost ?? 0}币/次</span>}
    </TrackedButton>
  );
}

function Winners({ raffle }: { raffle: Raffle }) {
  const winners = raffle.entity?.raffleWinList ?? [];
  if (winners.length === 0) return null;
  return (
    <div class={css.winners}>
      <CustomIcon glyph={loudspeakerGlyph} size={du(12)} />
      <Carousel axis="y" canDrag={false} autoplayDelay={2000} turningTime={1000} class={css.ticker}>
        {winners.map(({ userName, name }, index) => (
          <p key={index}>
            恭喜{userName}抽中{name}
          </p>
        ))}
      </Carousel>
    </div>
  );
}

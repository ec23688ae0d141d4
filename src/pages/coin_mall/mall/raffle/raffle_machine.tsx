/*
 * Draws the raffle of the coin mall: three reels of prizes, the start button with its count of
 * draws left, and a foot with recent winners and the way to the prize pool. A tap on the button
 * goes to the `Raffle` that the machine owns; when that notifies, a new `roll` number reaches the
 * reels and sets them moving. The end of the last reel is reported back to the same `Raffle`. What
 * is shown besides the roll comes from the activity entity passed in.
 */
import { useMemo } from "preact/hooks";
import { type RaffleWinList, type TalvorActivityEntity, timesLeft } from "#activity/play_records";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import machinePicture from "#images/coin_mall/coin_mall_raffle_machine_bg.svg?inline";
import windowPicture from "#images/coin_mall/coin_mall_raffle_machine_inner_bg.svg?inline";
import arrowGlyph from "#images/iconfont/58962_arrow_right_small.svg?raw";
import loudspeakerGlyph from "#images/iconfont/58984_loudspeaker.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { Carousel } from "#kit/carousel";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { TrackedButton } from "#tracking/tracker_container";
import { useUncovered } from "../use_uncovered";
import { Raffle } from "./raffle";
import css from "./raffle_machine.module.css";
import { onceForAll } from "./raffle_win_dialog";
import { buildReels } from "./reels";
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
export function RaffleMachine({ entity }: { entity: TalvorActivityEntity }) {
  const page = usePageContext();
  const canExpose = useUncovered();
  const raffle = useNotifier(useOwned((page) => new Raffle(page)));
  // Only the last reel reports its end, for it is the last to stop: the first two finish after 200
  // + 1100 = 1300 ms and 200 + 1300 = 1500 ms, the third after 2000 ms. A change of `motions` must
  // keep that order.
  const { result, roll } = raffle;
  // Stays null until there are both a roll and a result, so a reel at rest gets no extra cell.
  const won = roll && result ? { name: result.prizeName ?? "", image: result.prizeImage ?? "" } : null;
  const prizes = entity.rafflePrizeList ?? [];
  // One text with two uses: it tells whether the prizes have changed, and it is the argument that
  // the prize pool page parses, which expects the list under `data`.
  const data = JSON.stringify({ data: prizes });
  // `buildReels` shuffles at random, so building again would swap the pictures under the user's
  // eyes. Comparing the text instead of the array prevents that.
  const reels = useMemo(() => buildReels(prizes), [data]); // the same prizes may come anew while they roll
  const openPrizePool = () => void MrvPageRouter.open(page, "USER_AWARD_ALL_LIST_PAGE", { data });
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
      <StartButton entity={entity} onTap={() => void raffle.handleRaffleGoClick()} />
      <div class={css.foot}>
        <Winners winners={entity.raffleWinList ?? []} />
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

function StartButton({ entity, onTap }: { entity: TalvorActivityEntity; onTap: () => void }) {
  const canExpose = useUncovered();
  const leftCount = timesLeft(entity);
  const hasDraws = leftCount > 0;
  const hasNoMore = entity.frequencyType === onceForAll;
  // The first of the pair is part of the picture's file name, the second the words on the button.
  // With 0 draws left, a `frequencyType` of 1 gives "no_more", any other value "tomorrow".
  const [picture, words] = hasDraws ? ["go", "GO"] : hasNoMore ? ["no_more", "已抽完"] : ["tomorrow", "明日再来"];
  return (
    <TrackedButton
      event={{ positionId: "827719780000", remark: JSON.stringify({ status: hasDraws ? "1" : "0" }) }}
      canExpose={canExpose}
      onTap={onTap}
      class={css.start}
      aria-label={`抽奖，剩余${leftCount}次`}
    >
      <b>{words}</b>
      <AssetImage name={`images/coin_mall/coin_mall_raffle_machine_${picture}_icon.webp`} />
      <span class={css.count} data-wide={leftCount >= 10 || undefined}>
        {leftCount}
      </span>
      {hasDraws && <span class={css.cost}>{entity.raffleCoinCost ?? 0}币/次</span>}
    </TrackedButton>
  );
}

function Winners({ winners }: { winners: RaffleWinList[] }) {
  // Without winners the loudspeaker goes too, not just the ticker.
  if (winners.length === 0) return null;
  return (
    <div class={css.winners}>
      <CustomIcon glyph={loudspeakerGlyph} size={du(12)} />
      <Carousel axis="y" autoplayDelay={2000} turningTime={1000} class={css.ticker}>
        {winners.map(({ userName, name }, index) => (
          <p key={index}>
            恭喜{userName}抽中{name}
          </p>
        ))}
      </Carousel>
    </div>
  );
}

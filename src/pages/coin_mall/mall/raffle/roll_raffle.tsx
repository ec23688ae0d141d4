import { useLayoutEffect, useRef } from "preact/hooks";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { du } from "#kit/screen_util";
import type { RollRaffleData } from "./reels";
import css from "./roll_raffle.module.css";

const cellHeight = 68;

interface Props {
  items: readonly RollRaffleData[];
  /** What the reel stops on; it stands before the others. */
  won: RollRaffleData | null;
  /** Another number lets the reel roll; with 0 it shows its last prize. */
  roll: number;
  /** Milliseconds, as is the next one. */
  rollDuration: number;
  startDelay: number;
  onRollEnd?: () => void;
}

/** One reel of the raffle machine. */
export function RollRaffle({ items, won, roll, rollDuration, startDelay, onRollEnd }: Props) {
  const column = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!roll) return;
    const end = `translateY(calc(100% - ${du(cellHeight)}))`;
    const motion = column.current?.animate([{ transform: "translateY(0)" }, { transform: end }], {
      duration: rollDuration,
      delay: startDelay,
      fill: "both",
    });
    if (motion && onRollEnd) motion.onfinish = onRollEnd;
    return () => motion?.cancel();
  }, [roll]);
  return (
    <div class={css.reel}>
      <div ref={column} class={css.column}>
        {(won ? [won, ...items] : items).map(({ name, image }, index, { length }) => (
          // Counted from the end, where a won prize changes nothing.
          <div key={length - index} class={css.cell}>
            <UKCachedNetworkImage url={image} class={css.picture} eager />
            <span>{name}</span>
          </div>
        ))}
      </div>
    </div>
  );
}

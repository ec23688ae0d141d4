import css from "./activity_indicator.module.css";

const ticks = Array.from({ length: 8 }, (_, index) => index);

/** The ring of spinning ticks that says that something is under way. */
export function ActivityIndicator({ radius = 10 }: { radius?: number }) {
  return (
    <svg class={css.indicator} width={radius * 2} height={radius * 2} viewBox="-10 -10 20 20" role="progressbar">
      {ticks.map((tick) => (
        <rect
          key={tick}
          x="-1"
          y="-10"
          width="2"
          height="6.6"
          rx="1"
          opacity={0.2 + (0.8 * tick) / ticks.length}
          transform={`rotate(${tick * 45})`}
        />
      ))}
    </svg>
  );
}

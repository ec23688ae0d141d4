import css from "./activity_indicator.module.css";

const ticks = Array.from({ length: 8 }, (_, tick) => {
  const place = `x="-1" y="-10" width="2" height="6.6" rx="1" transform="rotate(${tick * 45})"`;
  return `<rect ${place} opacity="${0.2 + tick / 10}"/>`;
}).join("");

/** The ring of spinning ticks that says that something is under way. */
export function ActivityIndicator({ radius = 10 }: { radius?: number }) {
  return (
    <svg
      class={css.indicator}
      width={radius * 2}
      height={radius * 2}
      viewBox="-10 -10 20 20"
      role="progressbar"
      dangerouslySetInnerHTML={{ __html: ticks }}
    />
  );
}

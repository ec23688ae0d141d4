import css from "./circular_progress.module.css";

const size = 67;
const centre = size / 2;
const radius = 28.5;

/** The resume's score on a ring that fills clockwise from its lowest point. */
export function MineCircularProgress({ percent }: { percent: number }) {
  const turn = Math.min(Math.max(percent / 100, 0), 1);
  const circle = { cx: centre, cy: centre, r: radius, fill: "none" };
  return (
    <div class={css.ring}>
      <svg viewBox={`0 0 ${size} ${size}`} aria-hidden="true">
        <circle {...circle} stroke="#74afff" stroke-width="7" />
        {turn > 0 && (
          <circle
            {...circle}
            stroke="#00e699"
            stroke-width="10"
            stroke-linecap="round"
            pathLength="1"
            stroke-dasharray={`${turn} 1`}
            transform={`rotate(90 ${centre} ${centre})`}
          />
        )}
        <g transform={`rotate(${turn * 360} ${centre} ${centre})`}>
          <circle cx={centre} cy={centre + radius} r="5" fill="#00e699" />
          <circle cx={centre} cy={centre + radius} r="3" fill="white" />
        </g>
      </svg>
      <strong>{Math.max(percent, 0)}</strong>
      简历分
    </div>
  );
}

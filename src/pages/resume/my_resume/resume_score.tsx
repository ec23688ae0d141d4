import { AssetImage } from "#kit/asset_image";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { MyResumeProvider } from "./my_resume_provider";
import css from "./resume_score.module.css";

/** How complete the resume is, on a dial, and how many job seekers it beats. */
export function ResumeScore() {
  return (
    <div class={css.score}>
      <div class={css.card}>
        <p class={css.rank}>
          竞争力超
          <Competitive />
          求职者
        </p>
        <p class={css.advice}>完善简历信息，录取率更高</p>
      </div>
      <div class={css.dial}>
        <AssetImage class={css.face} name="images/mine/resume_dial.webp" />
        <Pointer />
        <Score />
        <span class={css.label}>简历分</span>
      </div>
    </div>
  );
}

// Each figure is a view of its own, so that only it is drawn again at every step of the count.

function Competitive() {
  const { notifier } = useProvided(MyResumeProvider);
  return <em class={css.competitive}>{useNotifier(notifier, ({ animateCompetitive }) => animateCompetitive)}%</em>;
}

function Score() {
  const { notifier } = useProvided(MyResumeProvider);
  return <strong class={css.percent}>{useNotifier(notifier, ({ animatePercent }) => animatePercent)}</strong>;
}

function Pointer() {
  const { notifier } = useProvided(MyResumeProvider);
  const turn = useNotifier(notifier, ({ pointerTurn }) => pointerTurn);
  return (
    <AssetImage
      class={css.pointer}
      name="images/mine/resume_pointer.png"
      style={{ transform: `rotate(${turn}turn)` }}
    />
  );
}

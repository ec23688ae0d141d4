import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useHostAction } from "#kit/single_action";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { ApplySteps } from "./apply_steps";
import css from "./sign_detail_statu_widget.module.css";
import { SignDetailViewModel } from "./sign_detail_view_model";
import { contactEmployer } from "./sign_up_actions";
import { type DescriptionKind, statusOf } from "./sign_up_status";

/** Where the application stands, and what has happened to it so far. */
export function SignDetailStatuWidget({ showSimilarJobs }: { showSimilarJobs: () => void }) {
  const { signUp } = useProvided(SignDetailViewModel);
  const status = statusOf(signUp);
  const { statusExplain, statusDesc, applyRecords } = signUp;
  return (
    <section class={css.card}>
      <h2>{statusExplain}</h2>
      {status?.description && statusDesc && (
        <Description kind={status.description} text={statusDesc} showSimilarJobs={showSimilarJobs} />
      )}
      {status && <ApplySteps steps={status.steps} />}
      {applyRecords && applyRecords.length > 0 && (
        <ul class={css.records}>
          {applyRecords.map(({ recordTypeValue, createTime }, index) => (
            <li key={index}>
              {recordTypeValue}
              <time>{createTime}</time>
            </li>
          ))}
        </ul>
      )}
    </section>
  );
}

interface DescriptionProps {
  kind: DescriptionKind;
  text: string;
  showSimilarJobs: () => void;
}

function Description({ kind, text, showSimilarJobs }: DescriptionProps) {
  const viewModel = useProvided(SignDetailViewModel);
  const { run: contact } = useHostAction(() => contactEmployer(viewModel));
  const linkStart = text.lastIndexOf("，") + 1;
  if (kind === "plain") return <div class={css.description}>{text}</div>;
  if (linkStart === 0) return <div class={css.description} />;
  return (
    <div class={css.description}>
      {text.slice(0, linkStart)}
      <TrackerContainer
        event={{ positionId: kind === "contact" ? "203310041001" : "203310041002" }}
        onTap={kind === "contact" ? contact : showSimilarJobs}
        class={css.link}
      >
        {text.slice(linkStart)}
        <CustomIcon glyph={arrowGlyph} size={du(12)} />
      </TrackerContainer>
    </div>
  );
}

import type { MyResumeDetailEntity } from "#profile/records";
import css from "./missing_tags.module.css";

/** From this score on the chance to be taken is high anyway. */
const goodPercent = 66;

interface Props {
  resume: MyResumeDetailEntity;
  /** By how many percent the chance to be taken would rise; no tags for 0. */
  rate: number;
  isImportant?: boolean;
}

/** Stand beside the title of what is missing in the resume. */
export function MissingTags({ resume, rate, isImportant = false }: Props) {
  if (rate === 0) return null;
  return (
    <>
      {isImportant && <span class={css.important}>重要</span>}
      <span class={css.rate}>{(resume.resumePercent ?? 0) >= goodPercent ? "缺失" : `+${rate}%录取率`}</span>
    </>
  );
}

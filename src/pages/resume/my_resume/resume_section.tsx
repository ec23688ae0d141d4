import type { ComponentChildren } from "preact";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import type { MyResumeDetailEntity } from "#profile/records";
import { MissingTags } from "./missing_tags";
import css from "./resume_section.module.css";

interface Props {
  resume: MyResumeDetailEntity;
  title: string;
  /** What the section would add to the chance to be taken; 0 when nothing is missing in it. */
  rate: number;
  isImportant?: boolean;
  glyph?: string;
  onTap: () => void;
  children?: ComponentChildren;
}

/** A part of the resume: a tap anywhere on it, except on a button of its content, opens its editor. */
export function ResumeSection({ resume, title, rate, isImportant, glyph = arrowGlyph, onTap, children }: Props) {
  return (
    <section class={css.section} onClick={onTap} data-tap>
      <button type="button" class={css.header}>
        <h2>{title}</h2>
        <MissingTags resume={resume} rate={rate} isImportant={isImportant} />
        <CustomIcon class={css.glyph} glyph={glyph} size={px(14)} />
      </button>
      {children}
    </section>
  );
}

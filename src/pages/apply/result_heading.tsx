import type { ComponentChildren } from "preact";
import failedGlyph from "#images/iconfont/58894_close_circle.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import css from "./result_heading.module.css";

interface Props {
  /** Stands before the title; that of a failure when not given. */
  glyph?: string | null;
  title: ComponentChildren;
  /** Why, or what to do now. */
  line: ComponentChildren;
  isLarge?: boolean;
  /** Whether the user has to do something about it. */
  isUrgent?: boolean;
  /** What the user can do; a few cheering words when not given. */
  children?: ComponentChildren;
}

/** Says what came of an application. */
export function ResultHeading({ glyph = failedGlyph, title, line, isLarge, isUrgent, children }: Props) {
  return (
    <section class={css.heading}>
      <h1 data-large={isLarge}>
        {glyph && <CustomIcon glyph={glyph} size={du(isLarge ? 20 : 17)} />}
        <span>{title}</span>
      </h1>
      <p data-urgent={isUrgent}>{line}</p>
      {children ?? (
        <AssetImage name="images/apply/apply_fail_title_bg.png" alt="别灰心，总有职位适合你" class={css.strip} />
      )}
    </section>
  );
}

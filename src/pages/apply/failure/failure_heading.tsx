import type { ComponentChildren } from "preact";
import failedGlyph from "#images/iconfont/58894_close_circle.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import css from "./failure_heading.module.css";

interface Props {
  title: string;
  reason: string;
  isLarge?: boolean;
  /** Whether something is over; else it only waits. */
  hasFailed?: boolean;
  /** Whether the user has to do something about it. */
  isUrgent?: boolean;
  /** What the user can do; a few cheering words when not given. */
  children?: ComponentChildren;
}

/** Says what came of an application that didn't go out, and why. */
export function FailureHeading({
  title,
  reason,
  isLarge = false,
  hasFailed = true,
  isUrgent = false,
  children,
}: Props) {
  return (
    <section class={css.heading}>
      <h1 data-large={isLarge || undefined}>
        {hasFailed && <CustomIcon glyph={failedGlyph} size={du(isLarge ? 20 : 17)} />}
        {title}
      </h1>
      <p data-urgent={isUrgent || undefined}>{reason}</p>
      {children ?? (
        <AssetImage name="images/apply/apply_fail_title_bg.png" alt="别灰心，总有职位适合你" class={css.strip} />
      )}
    </section>
  );
}

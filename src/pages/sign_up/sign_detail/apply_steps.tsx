/*
 * Draws the way of an application as a row of steps, each with a glyph and a title. The caller
 * passes one of the ready layouts, whose states decide which step is marked and gets the pointer.
 */
import cancelledGlyph from "#images/iconfont/58924_close_circle_filled.svg?raw";
import hiredGlyph from "#images/iconfont/58972_step_hired.svg?raw";
import reviewGlyph from "#images/iconfont/58973_step_review.svg?raw";
import signUpGlyph from "#images/iconfont/58974_step_sign_up.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import css from "./apply_steps.module.css";

interface Step {
  /**
   * Also the key of its list item, so a title may occur just once in a layout.
   */
  title: string;
  glyph: string;
  /** Where the application stands: under way, at its end, or waiting for too long. */
  state?: "current" | "ended" | "overdue";
}

const signUp: Step = { title: "报名", glyph: signUpGlyph };
const hired: Step = { title: "录取", glyph: hiredGlyph };
const review: Step = { title: "评价", glyph: reviewGlyph };

/**
 * The spreads make copies, so the shared steps stay without a state. A cancelled or refused
 * application has two steps, since its end replaces what would have followed. With satisfies the
 * entries are checked as steps while the layout names remain known to the compiler.
 */
export const stepLayouts = {
  applied: [{ ...signUp, state: "current" }, hired, review],
  hired: [signUp, { ...hired, state: "current" }, review],
  reviewed: [signUp, hired, { ...review, state: "current" }],
  cancelled: [signUp, { title: "已取消", glyph: cancelledGlyph, state: "ended" }],
  refused: [signUp, { title: "未录取", glyph: hiredGlyph, state: "ended" }],
  overdue: [{ ...signUp, state: "overdue" }, hired, review],
} satisfies Record<string, Step[]>;

/** The way of an application, with the step that it has reached. */
export function ApplySteps({ steps }: { steps: readonly Step[] }) {
  return (
    <ol class={css.steps}>
      {steps.map(({ title, glyph, state }) => (
        <li key={title} data-state={state}>
          <span class={css.circle}>
            <CustomIcon glyph={glyph} size={du(20)} />
          </span>
          {title}
          {state && <AssetImage name="images/icon_regular_triangle.png" class={css.pointer} />}
        </li>
      ))}
    </ol>
  );
}

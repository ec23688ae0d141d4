/*
 * Shows one filter's options in a dialog layer that starts at a given height of the screen. A tap
 * on a row closes the layer with the row's index, which becomes the promise's value; storing it
 * and loading again are left to the caller.
 */
import checkGlyph from "#images/iconfont/58898_check.svg?raw";
import { UKDialogRoute } from "#kit/dialog_route";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import type { PageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import type { ApplicationsFilter } from "./filters";
import css from "./job_apply_records_filter_select_view.module.css";

/** Lists a filter's options below a line of the screen. The promise brings the chosen one's index, if there is one. */
export function chooseFilterOption(
  { options, positionId }: ApplicationsFilter,
  current: number,
  top: number,
  page: PageContext,
): Promise<number | undefined> {
  // The gradient's second stop, 0, is raised to the first, which makes a hard edge: with top at
  // 120 the upper 120 px stay clear and everything below is darkened.
  return UKDialogRoute.show<number>(
    (layer) => (
      <div class={css.below} style={{ top: `${top}px` }}>
        <ul class={css.panel} role="listbox">
          {options.map(([key, label], index) => (
            <li key={key} role="option" aria-selected={index === current}>
              <TrackerContainer
                event={{ positionId, distinctFields: { index } }}
                onTap={() => layer.close(index)}
                class={css.row}
              >
                {label}
                {index === current && <CustomIcon glyph={checkGlyph} size={du(16)} />}
              </TrackerContainer>
            </li>
          ))}
        </ul>
      </div>
    ),
    page,
    { background: `linear-gradient(transparent ${top}px, rgb(0 0 0 / 80%) 0)` },
  );
}

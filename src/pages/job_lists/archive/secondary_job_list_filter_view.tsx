import { useReducer } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { chooseOption, type FilterOption, isSelected, nameOf, toggleOption } from "./filter_options";
import css from "./filter_pop_ups.module.css";
import type { SecondaryJobsFilterParamsData } from "./records";

interface Props {
  /** A copy of the tab's choices: what the user changes in it is lost unless confirmed. */
  state: SecondaryJobsFilterParamsData;
  onConfirm: (state: SecondaryJobsFilterParamsData) => void;
}

/** Where, how and by whom the work is done. A tap beside the panel closes the route around it. */
export function SecondaryJobListFilterView({ state, onConfirm }: Props) {
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  const change = (action: () => void) => () => {
    action();
    redraw();
  };
  const reset = () => {
    state.isWeek = false;
    for (const options of [state.areas, state.sexValues, state.clearingForms]) chooseOption(options ?? [], 0);
  };

  const chips = (options: readonly FilterOption[] | null) =>
    options?.map((option, index) => (
      <Chip
        key={index}
        name={nameOf(option)}
        isSelected={isSelected(option)}
        onTap={change(() => toggleOption(options, index))}
      />
    ));
  return (
    <div class={css.popUp}>
      <div class={css.panel} onClick={(click) => click.stopPropagation()}>
        <div class={css.sections}>
          <h2>工作区域</h2>
          <div class={css.chips}>{chips(state.areas)}</div>
          <h2>结算方式</h2>
          <div class={css.chips}>{chips(state.clearingForms)}</div>
          <h2>性别要求</h2>
          <div class={css.circles}>
            {state.sexValues?.map((option, index, options) => (
              <button
                key={index}
                type="button"
                aria-pressed={isSelected(option)}
                onClick={change(() => chooseOption(options, index))}
              >
                <AssetImage name={`images/Filter/circle_choose_${isSelected(option) ? "selected" : "normal"}.webp`} />
                {nameOf(option)}
              </button>
            ))}
          </div>
          <h2>其他条件</h2>
          <div class={css.chips}>
            <Chip
              name="周末职位"
              isSelected={state.isWeek === true}
              onTap={change(() => {
                state.isWeek = !state.isWeek;
              })}
            />
          </div>
        </div>
        <div class={css.buttons}>
          <button type="button" onClick={change(reset)}>
            重置
          </button>
          <button type="button" onClick={() => onConfirm(state)}>
            确定
          </button>
        </div>
      </div>
    </div>
  );
}

function Chip({ name, isSelected, onTap }: { name: string; isSelected: boolean; onTap: () => void }) {
  return (
    <button type="button" class={css.chip} aria-pressed={isSelected} onClick={onTap}>
      <span>{name}</span>
    </button>
  );
}

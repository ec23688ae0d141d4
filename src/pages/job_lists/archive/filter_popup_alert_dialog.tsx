import css from "./filter_pop_ups.module.css";

interface Props {
  titles: string[];
  /** -1 for none. */
  selected: number;
  onSelect: (index: number) => void;
}

/** The sort rules, below the button that asks for them; a tap beside them closes the route around it. */
export function FilterPopupAlertDialog({ titles, selected, onSelect }: Props) {
  return (
    <div class={css.popUp}>
      <div class={css.titles} role="listbox">
        {titles.map((title, index) => (
          <button
            key={index}
            type="button"
            role="option"
            aria-selected={index === selected}
            onClick={() => onSelect(index)}
          >
            {title}
          </button>
        ))}
      </div>
    </div>
  );
}

import css from "./tag_view.module.css";

/** One choice among several. A tap changes `selected` in place, or runs the tag's own action. */
export interface TagModel {
  title: string;
  /** The id that a chosen answer is sent with; "" when it has none. */
  answerId: string;
  selected: boolean;
  /** Whether the user added it. */
  custom: boolean;
  /** In place of choosing: the tag that adds another one. */
  onTap?: () => void;
}

interface Props {
  tags: readonly TagModel[];
  onTap: (index: number) => void;
  class?: string;
  /** The look of a chip; a chosen one has `aria-pressed="true"`. */
  chipClass?: string;
}

/** Short texts to choose among, as chips in as many rows as they need. */
export function TagView({ tags, onTap, class: extra = "", chipClass = "" }: Props) {
  if (tags.length === 0) return null;
  return (
    <div class={`${css.tags} ${extra}`}>
      {tags.map(({ title, selected, onTap: ownAction }, index) => (
        <button
          key={index}
          type="button"
          class={`${css.chip} ${chipClass}`}
          style={title ? undefined : { background: "none" }}
          aria-pressed={ownAction ? undefined : selected}
          onClick={() => onTap(index)}
        >
          <span>{title}</span>
        </button>
      ))}
    </div>
  );
}

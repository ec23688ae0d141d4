import { useReducer } from "preact/hooks";
import { type TagModel, TagView } from "#kit/form/tag_view";
import { UKToast } from "#kit/toast";
import { isIOS } from "#platform/device";
import { usePageContext } from "#platform/page_context";
import css from "./mine_preference_alert_tag_content_view.module.css";
import type { MinePreferenceAlertTagViewModel } from "./mine_preference_alert_tag_view_model";

interface Props {
  group: MinePreferenceAlertTagViewModel;
  /** Runs after each tap that chose a tag or took a choice back. */
  onChanged?: (tag: TagModel, index: number) => void;
  /** Height, corners and text size of the tags. */
  chipClass?: string;
}

/** A group of tags to choose among; what is chosen stands in the group itself. */
export function MinePreferenceAlertTagContentView({ group, onChanged, chipClass = css.chip }: Props) {
  const page = usePageContext();
  const [, redraw] = useReducer<number, void>((count) => count + 1, 0);
  const tap = (index: number) => {
    const tag = group.tags[index];
    if (!tag) return;
    if (tag.onTap) {
      tag.onTap();
      return;
    }
    const refusal = group.toggle(tag);
    redraw();
    if (refusal) UKToast.show(refusal, page);
    else onChanged?.(tag, index);
  };
  const hasThreeColumns = group.kind === "job" || group.tags.length > 2;
  return (
    <section class={css.group} data-columns={hasThreeColumns ? 3 : 2} style={{ fontWeight: isIOS() ? 300 : 400 }}>
      <h2 class={css.title}>
        {group.title}
        {(!group.type || group.type === "2") && <small class={css.badge}>可多选</small>}
      </h2>
      <TagView tags={group.tags} onTap={tap} class={css.tags} chipClass={chipClass} />
    </section>
  );
}

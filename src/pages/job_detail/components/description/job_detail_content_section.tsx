import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { IconContentEntity } from "../icon_content_entity";
import { listOfAny } from "./icon_content_list";
import css from "./job_detail_content_section.module.css";

/** The job's description in sections, each line with a mark of its own. */
function WorkDetailMultiWorkContentComponentView({ entity: sections }: ComponentAnalyzeEntity<IconContentEntity[]>) {
  return (
    <div class={css.card}>
      {sections.map((section, index) => (
        <Section key={index} section={section} />
      ))}
    </div>
  );
}

function Section({ section: { icon, name, content, subIcon } }: { section: IconContentEntity }) {
  return (
    <>
      {name && (
        <h3 class={css.heading}>
          <SmallPicture url={icon} width={px(16)} height={px(16)} fit="fill" />
          {name}
        </h3>
      )}
      <ul class={css.lines}>
        {content.split("\n").map((line, index) => (
          <li key={index}>
            <SmallPicture url={subIcon} width={px(16)} height={px(16)} fit="fill" class={css.mark} />
            <span class={css.line}>{line}</span>
          </li>
        ))}
      </ul>
    </>
  );
}

export const jobDetailContentSection: ComponentKind<IconContentEntity[]> = {
  read: listOfAny("content"),
  view: WorkDetailMultiWorkContentComponentView,
};

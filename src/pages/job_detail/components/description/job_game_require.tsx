import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import type { IconContentEntity } from "../icon_content_entity";
import { listOfAny } from "./icon_content_list";
import css from "./job_game_require.module.css";

/** Which games the job is about, and what it asks of a player. */
function WorkDetailGameRankComponentsView({ entity: games }: ComponentAnalyzeEntity<IconContentEntity[]>) {
  return (
    <div class={css.strip}>
      {games.map(({ icon, name, content }, index) => (
        <div key={index} class={css.game}>
          <SmallPicture url={icon} width={px(42)} height={px(42)} fit="fill" />
          <div class={css.name}>{name}</div>
          <div class={css.rank}>{content}</div>
        </div>
      ))}
    </div>
  );
}

export const jobGameRequire: ComponentKind<IconContentEntity[]> = {
  read: listOfAny("icon", "name", "content"),
  view: WorkDetailGameRankComponentsView,
};

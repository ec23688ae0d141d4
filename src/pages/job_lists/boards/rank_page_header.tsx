/*
 * Draws the collapsing top of a board from what HotRankPage knows of the circle. The kind gives
 * tint and slogan at once, while picture, avatars and texts come with the first answer; until then
 * the empty texts keep their parts hidden. The bar's fade adds a class as soon as the bar begins
 * to show.
 */
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { useBarFade } from "#kit/page/bar_fade";
import { px } from "#kit/screen_util";
import type { BoardHeader, BoardKind } from "./board_kinds";
import css from "./rank_page_header.module.css";

interface Props {
  header: BoardHeader;
  kind: BoardKind;
  /**
   * In final pixels, scaled by the page already, unlike the avatar sizes below, which go through
   * px().
   */
  height: number;
  /** How far the circle's name stands above the lower edge. */
  bottom: number;
}

/**
 * Less than avatarSize, so neighbours overlap by 4. Three avatars take 12 * 2 + 16 = 40, a single
 * one 16.
 */
const avatarDistance = 12;
const avatarSize = 16;
const shownAvatars = 3;

/** The picture at the top of a board: who looks at it, and whose board it is. */
export function RankPageHeader({ header, kind, height, bottom }: Props) {
  // Cut before the width is worked out, so that the width fits the avatars drawn and not all that
  // were sent.
  const avatars = header.avatars.slice(0, shownAvatars);
  const isCovered = useBarFade((opacity) => opacity > 0);
  // The two colours join with a comma when put into the text, as in
  // linear-gradient(#ff044b,#ff8f1d), which runs from top to bottom. The empty block at the end
  // holds the name above the pinned part.
  return (
    <section class={`${css.header} ${isCovered ? css.covered : ""}`} style={{ height: `${height}px` }}>
      <div class={css.picture} data-grows>
        <UKCachedNetworkImage url={header.background} useDefaultPlaceholder={false} eager />
        <div class={css.tint} style={{ background: `linear-gradient(${kind.colors})` }} />
      </div>
      <div class={css.viewers} hidden={!header.personDoingText}>
        {avatars.length > 0 && (
          <span class={css.avatars} style={{ width: px(avatarDistance * (avatars.length - 1) + avatarSize) }}>
            {avatars.map((url, index) => (
              <UKCachedNetworkImage
                key={index}
                url={url}
                class={css.avatar}
                style={{ left: px(avatarDistance * avatars.indexOf(url)) }}
              />
            ))}
          </span>
        )}
        <span class={css.viewers_text}>{header.personDoingText}</span>
      </div>
      <div class={css.circle}>
        <AssetImage name={kind.slogan} alt={kind.title} class={css.slogan} />
        <h2 class={css.area} hidden={!header.areaText}>
          <AssetImage name="images/partJob/rank_header_left.png" />
          <span class={css.area_name}>{header.areaText}</span>
          <AssetImage name="images/partJob/rank_header_right.png" />
        </h2>
      </div>
      <div style={{ height: `${bottom}px` }} />
    </section>
  );
}

/*
 * Draws the cards of the job square's two-column feed. Every card goes through CardFrame, which
 * sets the column, the tracking and the tap, and fills it with a picture, the parts from job_info,
 * or both. Those parts track and handle taps of their own, so one card can report under several
 * point ids. Which card an entry gets is decided in feed_rows.
 */
import type { ComponentChildren } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import hotGlyph from "#images/iconfont/58901_hot.svg?raw";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./feed_cards.module.css";
import { ApplyButton, ApplyPeople, goJobDetail, JobInfo } from "./job_info";
import type { DataJsonInfo } from "./records";

/**
 * The props that every card takes, which lets feed_rows choose a component from a table and render
 * it without knowing which one it is.
 */
export interface FeedCardProps {
  info: DataJsonInfo;
  /** The card's place in the feed tells its column. */
  index: number;
}

/**
 * What a card may change about its frame. Without a class or point id of its own it gets an empty
 * class and "6245".
 */
interface FrameProps extends FeedCardProps {
  class?: string;
  pointId?: string;
  /** In place of going where the operator has the card lead. */
  onTap?: () => void;
  children: ComponentChildren;
}

/**
 * The shared outside of a card. Even places go left and odd ones right, so cards 0, 1, 2 fall
 * left, right, left. The whole DataJsonInfo serves as tracking data and, unless onTap is given, as
 * the target of the jump.
 */
function CardFrame({ info, index, class: kind = "", pointId = "6245", onTap, children }: FrameProps) {
  const page = usePageContext();
  return (
    <TrackerContainer
      event={{ pointId, moduleData: info }}
      onTap={onTap ?? (() => void MrvPageRouter.openByUniversalJump(page, info))}
      class={`${css.card} ${index % 2 === 0 ? css.left : css.right} ${kind}`}
    >
      {children}
    </TrackerContainer>
  );
}

/** A job under a picture that fills what its texts leave free. */
export function JobSquareJobItemHighConversion({ info, index }: FeedCardProps) {
  // Needed for the card's own tap: here the picture opens the job's detail page too, as the job's
  // texts and the button do, instead of following the operator's jump.
  const page = usePageContext();
  return (
    <CardFrame info={info} index={index} class={css.highConversion} onTap={() => goJobDetail(page, info)}>
      <UKCachedNetworkImage url={info.coverImg} class={css.head} />
      <JobInfo info={info} look="white" />
      <ApplyButton info={info} />
    </CardFrame>
  );
}

/** A job of the moment, over a picture. */
export function JobSquareJobItemFaddish({ info, index }: FeedCardProps) {
  // No onTap is given, so a tap on the cover follows the operator's jump, while the job's texts
  // and the button open the job.
  return (
    <CardFrame info={info} index={index} class={css.faddish}>
      <UKCachedNetworkImage url={info.coverImg} class={css.cover} />
      <CustomIcon glyph={hotGlyph} size={du(16)} class={css.hot} />
      <JobInfo info={info} look="white" />
      <ApplyButton info={info} />
    </CardFrame>
  );
}

/** A collection of jobs, with one of them. */
export function JobSquareJobItemCompilation({ info, index }: FeedCardProps) {
  // The logo and title come from the card's info and name the collection; the title inside JobInfo
  // is that of the job. Several job types share this card.
  return (
    <CardFrame info={info} index={index}>
      <div class={css.iconAndTitle}>
        <UKCachedNetworkImage url={info.logoImg} />
        <b>{info.title}</b>
      </div>
      <ApplyPeople info={info} />
      <JobInfo info={info} look="common" />
      <ApplyButton info={info} />
    </CardFrame>
  );
}

/** A famous enterprise, with one of its jobs. */
export function JobSquareJobItemFamousEnterprise({ info, index }: FeedCardProps) {
  // Built like the collection, with a cover behind it and an arrow after the title. The "famous"
  // look also gives JobInfo other icons for time and place.
  return (
    <CardFrame info={info} index={index} class={css.famous}>
      <UKCachedNetworkImage url={info.coverImg} class={css.cover} />
      <div class={css.iconAndTitle}>
        <UKCachedNetworkImage url={info.logoImg} />
        <b>{info.title}</b>
        <CustomIcon glyph={arrowGlyph} size={du(16)} />
      </div>
      <ApplyPeople info={info} />
      <JobInfo info={info} look="famous" />
      <ApplyButton info={info} />
    </CardFrame>
  );
}

/** A picture that leads somewhere. */
export function JobSquareResourceItem({ info, index }: FeedCardProps) {
  // Has no job parts, so the frame's jump is its sole tap. It is tracked under "6244" to tell it
  // from the job cards, and shows an image of its own while the picture is missing.
  return (
    <CardFrame info={info} index={index} pointId="6244">
      <UKCachedNetworkImage
        url={info.image}
        class={css.cover}
        useDefaultPlaceholder={false}
        placeholderImage="images/jobSquare/boutique_job_item_ph.webp"
      />
    </CardFrame>
  );
}

/*
 * Supplies the parts that the feed's cards share: the job's texts, the apply button and the number
 * of applicants. The first two open the job through goJobDetail() and build their tracking with
 * jobEvent(), differing in their ids. ApplyPeople has neither tap nor tracking, and reads the card
 * rather than the job.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import personGlyph from "#images/iconfont/58889_person.svg?raw";
import locationGlyph from "#images/iconfont/58982_location.svg?raw";
import addressIcon from "#images/jobSquare/job_item_address_icon.svg?raw";
import dateIcon from "#images/jobSquare/job_item_date_icon.svg?raw";
import timeIcon from "#images/jobSquare/job_item_time_icon.svg?raw";
import { jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { type PageContext, usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./job_info.module.css";
import type { DataJsonInfo } from "./records";

interface Props {
  info: DataJsonInfo;
}

/**
 * Exported because a card can also open the job from its own frame. A card without a job still
 * opens the page, with a null id.
 */
export function goJobDetail(page: PageContext, { job }: DataJsonInfo): void {
  void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId: job?.partJobId ?? null });
}

/** A part of a card is tracked with its job, and with what the server has said of the card. */
function jobEvent({ job, dataPoint }: DataJsonInfo, pointId: string, positionId: string): TrackerEventOptions {
  // The distinct fields arrive as JSON inside a string, so they are parsed before being turned
  // into a map. Just the first data point is used.
  const distinctFields = jsonToMapWithStringKeyNullable(parseJson(dataPoint?.[0]?.distinctFields));
  // moduleData is the job here, whereas the frame around it reports the whole card.
  return { pointId, positionId, moduleData: job, distinctFields, listTag: 1, source: true };
}

/** What a card tells of its job; a tap opens the job. */
export function JobInfo({ info, look }: Props & { look: "common" | "white" | "famous" }) {
  // Read while rendering, since the tap handler can't call a hook.
  const page = usePageContext();
  const { job } = info;
  // Decides the icons alone; the colours follow from the class named after the look.
  const isFamous = look === "famous";
  // Time and place fall back with ||, so an empty string gets the default text as well as a
  // missing value. Title and salary have no default and leave their line empty.
  return (
    <TrackerContainer
      event={jobEvent(info, "6247", "839930382410")}
      onTap={() => goJobDetail(page, info)}
      class={`${css.info} ${css[look]}`}
    >
      <div class={css.title}>{job?.title}</div>
      <div class={css.salary}>{job?.salaryRange}</div>
      <div class={css.row}>
        <CustomIcon glyph={isFamous ? dateIcon : timeIcon} />
        {job?.workTimeInfo || "时间灵活"}
      </div>
      <div class={css.row}>
        <CustomIcon glyph={isFamous ? addressIcon : locationGlyph} />
        {job?.dynamicAddr || "在家可做"}
      </div>
    </TrackerContainer>
  );
}

/**
 * Leads to the same page as a tap on JobInfo, but is tracked under its own point and position ids,
 * so that the two can be told apart.
 */
export function ApplyButton({ info }: Props) {
  const page = usePageContext();
  return (
    <TrackerContainer
      event={jobEvent(info, "6246", "839930382408")}
      onTap={() => goJobDetail(page, info)}
      class={css.apply}
    >
      立即报名
    </TrackerContainer>
  );
}

/** How many people have applied. */
export function ApplyPeople({ info }: Props) {
  // A missing count is shown as 0, so the line keeps its place.
  return (
    <div class={css.people}>
      <CustomIcon glyph={personGlyph} size={du(8)} />
      <span>{info.signCount ?? "0"}</span>人报名过
    </div>
  );
}

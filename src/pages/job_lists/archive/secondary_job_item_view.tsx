import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { JobEntity } from "#jobs/job_records";
import { PartJobFormTag } from "#jobs/part_job_tag";
import { useOpening } from "#kit/single_action";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./secondary_job_item_view.module.css";

interface Props {
  job: JobEntity;
  index: number;
  tabIndex: number;
}

/** A job of the category; a tap opens it. */
export function SecondaryJobItemView({ job, index, tabIndex }: Props) {
  const page = usePageContext();
  const open = useOpening(() => MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId: job.partJobId }));
  const event = {
    positionId: "100010001000",
    distinctFields: { listIndex: tabIndex, index },
    source: true,
    moduleData: job,
    listTag: 1,
  };
  const tags = job.jobTagFormList?.filter(({ value }) => value) ?? [];
  return (
    <TrackerContainer class={css.job} event={event} onTap={() => void open()}>
      <div class={css.heading}>
        <h2>{job.title}</h2>
        <span>{job.salary}</span>
      </div>
      {job.jobLineType !== onlineWork && <p class={css.address}>{addressOf(job)}</p>}
      {tags.length > 0 && (
        <div class={css.tags}>
          {tags.map((tag, place) => (
            <PartJobFormTag key={place} tag={tag} />
          ))}
        </div>
      )}
    </TrackerContainer>
  );
}

const onlineWork = 1;

function addressOf({ distance, addressDetail }: JobEntity): string {
  return `${distance ? `${distance} | ` : ""}${addressDetail || "不限工作地点"}`;
}

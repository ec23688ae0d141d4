import { useMemo } from "preact/hooks";
import { CommonJobItemView } from "#jobs/common_job_item_view";
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import type { JobEntity } from "#jobs/job_records";
import css from "./similar_jobs.module.css";

const positionId = "203310060000";

export function SimilarJobs({ jobs }: { jobs: JobEntity[] }) {
  const cards = useMemo(
    () => jobs.map((job, index) => new DefaultJobItemViewModel(job, { positionId, distinctFields: { index } })),
    [jobs],
  );
  return (
    <section class={css.jobs}>
      <h2>相似推荐</h2>
      {cards.map((card, index) => (
        <CommonJobItemView key={index} viewModel={card} />
      ))}
    </section>
  );
}

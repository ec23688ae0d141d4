import { isIOS } from "#platform/device";
import type { RankListJobBean } from "./job_records";
import css from "./part_job_common_item.module.css";
import { PartJobTagsContainer } from "./part_job_tag";

interface Props {
  job: RankListJobBean;
  /** The subtitle names the company; otherwise it tells the distance and the address. */
  showCompany: boolean;
  /** Stands at the right end of the subtitle. */
  trailing?: string;
  class?: string;
}

/** The body of a row on the boards of hot jobs: title and salary, tags, subtitle. */
export function PartJobCommonItem({ job, showCompany, trailing, class: extra = "" }: Props) {
  const { title, salary, labels, companyName, distance, addressDetail } = job;
  const subtitle = showCompany ? companyName : [distance, addressDetail].filter(Boolean).join(" | ");
  return (
    <div class={`${css.item} ${extra}`}>
      <div class={css.heading}>
        <span class={css.title}>{title}</span>
        <Salary text={salary ?? ""} />
      </div>
      {labels && <PartJobTagsContainer labels={labels} class={css.tags} />}
      <div class={css.subtitle} style={{ fontWeight: isIOS() ? 300 : 400 }}>
        <span class={css.subtitle_text}>{subtitle}</span>
        {trailing && <span class={css.trailing}>{trailing}</span>}
      </div>
    </div>
  );
}

/** The amount stands out from its unit: "150" from "/天". */
function Salary({ text }: { text: string }) {
  const slash = text.indexOf("/");
  if (slash < 0) return <span class={css.salary}>{text}</span>;
  return (
    <span class={css.salary}>
      <span class={css.amount}>{text.slice(0, slash)}</span>
      <span class={css.unit}>{text.slice(slash)}</span>
    </span>
  );
}

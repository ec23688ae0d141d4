import { UKCachedNetworkImage } from "#kit/cached_image";
import { isIOS } from "#platform/device";
import type { JobTagFormList, JobTagLabel } from "./label_records";
import css from "./part_job_tag.module.css";

const quietColourType = 1;

/** One line of coloured tags. Tags without a name or valid colours are left out, and so are those without room. */
export function PartJobTagsContainer({ labels, class: extra = "" }: { labels: JobTagLabel[]; class?: string }) {
  const valid = labels.filter(({ labelName, labelStyleData }) => labelName && labelStyleData?.isValid);
  if (valid.length === 0) return null;
  return (
    <div class={`${css.tags} ${extra}`}>
      {valid.map((label) => (
        <PartJobTag key={label.labelId} label={label} />
      ))}
    </div>
  );
}

function PartJobTag({ label: { labelName, labelStyleData: look } }: { label: JobTagLabel }) {
  const style = {
    color: look?.parsedColor ?? undefined,
    background: look?.parsedBackground ?? undefined,
    borderColor: look?.parsedBorderColor ?? undefined,
    fontWeight: isIOS() ? 300 : 400,
  };
  return (
    <span class={css.tag} style={style}>
      {look?.icon && <UKCachedNetworkImage url={look.icon} fit="contain" class={css.icon} />}
      <span class={css.text}>{labelName}</span>
    </span>
  );
}

/** A tag that the publisher chose in the job's form: white on orange, or quiet. */
export function PartJobFormTag({ tag: { value, colourType } }: { tag: JobTagFormList }) {
  return <span class={`${css.form_tag} ${colourType === quietColourType ? css.quiet : ""}`}>{value}</span>;
}

import type { ApplyResultEntity } from "#jobs/application_records";
import { ApplyResultTitleVm } from "./apply_result_title_vm";
import { onBlue, type SuccessLook, SuccessPage } from "./success_page";

/** An ordinary application went out. */
export function ApplyResultPage() {
  return <SuccessPage createTitle={(...given) => new ApplyResultTitleVm(...given)} lookOf={lookOf} />;
}

const onGreen: SuccessLook = {
  background: "linear-gradient(var(--theme-tint), white 15%, var(--page-background) 50%)",
  gap: 4,
};

const looks: Record<number, SuccessLook> = { 1: onBlue, 2: onGreen };
const courseStyle = 1;

/** By how the employer is reached; of the others, only those for a course have a title. */
function lookOf({ mode, successStyle }: ApplyResultEntity): SuccessLook {
  return looks[mode ?? 0] ?? { title: successStyle === courseStyle ? "报名结果" : "" };
}

import { ApplyInterviewSuccessTitleVm } from "./apply_interview_success_title_vm";
import { type SuccessLook, SuccessPage } from "./success_page";

const look: SuccessLook = { background: "linear-gradient(var(--theme-tint), var(--page-background) 20%)", gap: 12 };

/** An application went out whose online interview the user has passed. */
export function ApplyInterviewSuccessPage() {
  return <SuccessPage createTitle={(...given) => new ApplyInterviewSuccessTitleVm(...given)} lookOf={() => look} />;
}

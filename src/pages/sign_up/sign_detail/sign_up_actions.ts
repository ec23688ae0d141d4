import { MrvPageRouter } from "#bridge/mrv_page_router";
import { NotificationCenter } from "#bridge/notification_center";
import { dataOf } from "#http/base_response";
import { ApplicationFee } from "#jobs/application_fee";
import { ApplicationService } from "#jobs/application_service";
import type { Id } from "#json/json_safety";
import { UKDialog } from "#kit/uk_dialog";
import { showContactSheet } from "../contact_sheet";
import { SignDetailService } from "./service";
import type { SignDetailViewModel } from "./sign_detail_view_model";
import { buttonsOf, type SignUpButton } from "./sign_up_buttons";

/** The operator's web pages on which users complain about an employer. */
const complaintPages = import.meta.env.VITE_COMPLAINT_PAGES ?? "https://m.morvi.example";

export function contactEmployer({ page, signUp }: SignDetailViewModel): Promise<boolean> {
  return showContactSheet(page, signUp, "MRV101511421000");
}

export function openPayment({ page }: SignDetailViewModel, applyId: Id | null): void {
  void MrvPageRouter.open(page, "APPLY_WAIT_PAY_PAGE", { paramJson: JSON.stringify({ applyId }) });
}

/** Takes the application back, as the button offers it; a place in the queue is given up without a reason. */
export async function cancelApply(viewModel: SignDetailViewModel, button: SignUpButton, reason = ""): Promise<void> {
  const { partJobApplyId, partJobId, payStatus } = viewModel.signUp;
  const hasFee = button === "cancelUnpaid" || payStatus !== null;
  const cancel = async () => {
    const outcome = await viewModel.cancel(
      (signUp) => buttonsOf(signUp).includes(button),
      () => ApplicationService.cancelApply(partJobApplyId ?? 0, reason),
    );
    if (outcome === "refused") return; // a lost answer may be a yes
    NotificationCenter.sendEvent("jobDetailRefresh", { partJobId: String(partJobId) });
  };
  if (hasFee) await ApplicationFee.whenClear(partJobApplyId, viewModel, cancel);
  else await cancel();
}

export function leaveQueue(viewModel: SignDetailViewModel): void {
  const content = {
    title: "放弃排队",
    message: "你可以通过商家扩招、放弃不合适候选人报名成功，确认放弃排队吗？",
    confirmTitle: "确认放弃",
    onConfirm: () => void cancelApply(viewModel, "leaveQueue"),
    cancelTitle: "继续等待",
  };
  void UKDialog.show(content, viewModel.page);
}

/** Asks the operator to pay the fee back, who answers what will be done. */
function requestRefund(viewModel: SignDetailViewModel): Promise<unknown> {
  const applyId = String(viewModel.signUp.partJobApplyId ?? "");
  return viewModel.change(async () => {
    const answer = await SignDetailService.orderRefund.envelope({ applyId });
    dataOf(answer);
    return answer.msg ?? "";
  });
}

/** The operator's service does one thing about a fee, which nobody expects who just has a question. */
export function askAboutFee(viewModel: SignDetailViewModel): void {
  const content = {
    title: "申请退款",
    message: "客服会核实这笔报名费，已支付的将为你申请退款。确定提交吗？",
    confirmTitle: "提交申请",
    onConfirm: () => void requestRefund(viewModel),
    cancelTitle: "再想想",
  };
  void UKDialog.show(content, viewModel.page);
}

export function complain(viewModel: SignDetailViewModel): void {
  const { complaintId, partJobApplyId, isOnlineJob } = viewModel.signUp;
  const path = complaintId
    ? `/service/complaintDetail?complaintId=${complaintId}`
    : `/service/list?partJobApplyId=${partJobApplyId}&isOnlineJob=${isOnlineJob}`;
  void MrvPageRouter.open(viewModel.page, "USER_STATIC_PAGE", { targetUrl: complaintPages + path });
}

export function evaluate(viewModel: SignDetailViewModel): void {
  const { partJobApplyId, partJob, company, todayWhetherEvaluation } = viewModel.signUp;
  const logo = partJob?.partJobLogo ?? partJob?.logo ?? "";
  const title = partJob?.partJobTitle ?? partJob?.title ?? "";
  const salary = partJob?.salary ?? "";
  void MrvPageRouter.open(viewModel.page, "USER_WORK_EVAL", {
    jobId: partJobApplyId,
    logo,
    title,
    salary,
    partJobId: partJob?.partJobId ?? 0,
    companyId: company?.companyId ?? 0,
    isHaveBean: todayWhetherEvaluation,
    partJobApplyId,
    partJoblogo: logo,
    partJobTitle: title,
    partJobSalary: salary,
    whetherEvaluation: todayWhetherEvaluation,
  });
}

import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import { RequestError, ToastErrorException } from "#http/request_error";
import { DialogUtil } from "#kit/dialog_util";
import { UKToast } from "#kit/toast";
import { UKDialog } from "#kit/uk_dialog";
import { isIOS } from "#platform/device";
import { reportError } from "#platform/errors";
import { SignDetailService } from "../service";
import type { SignDetailViewModel } from "../sign_detail_view_model";
import { LocationPermissionDialog } from "./location_permission_dialog";

/** The answer that nothing is lost by cancelling. */
const withoutQuestion = -1;
/** How long the host looks for the user's place, in ms: it doesn't tell when it can't find it. */
const locatingTime = 15_000;

const locationFailure = "定位失败，请稍后重试";

const appointmentId = ({ signUp }: SignDetailViewModel) => signUp.appointment?.id ?? 0;

/** Cancels the interview, once the user knows what that costs. */
export async function cancelInterview(viewModel: SignDetailViewModel): Promise<unknown> {
  const id = appointmentId(viewModel);
  const cancel = () =>
    viewModel.cancel(
      ({ awaitsInterview }) => awaitsInterview,
      () => SignDetailService.cancelInterview({ id }),
    );
  const refund = await viewModel.ask(async () => {
    const type = await SignDetailService.cancelInterviewRefundType({ id });
    if (!type) throw new RequestError(null, null);
    return type;
  });
  if (!refund) return;
  if (refund.code === withoutQuestion) return cancel();
  const content = {
    title: "Nobbin提示",
    message: refund.desc ?? "完成线下面试即可长期获得兼职收入，确定放弃吗",
    confirmTitle: "参与面试",
    cancelTitle: "放弃面试",
    onCancel: () => void cancel(),
  };
  await UKDialog.show(content, viewModel.page);
}

/** Tells the employer that the user has come. The host must know the place, for the server compares it. */
export async function signInAtInterview(viewModel: SignDetailViewModel): Promise<void> {
  const isPermitted = await HostLocationPlugin.getIsOpenLocationPermission().catch(reportError);
  if (isPermitted === undefined) return UKToast.show(locationFailure, viewModel.page);
  if (!isPermitted) {
    await DialogUtil.showCenterDialog((layer) => <LocationPermissionDialog close={layer.close} />, viewModel.page, {
      barrierDismissible: false,
    });
    return;
  }
  if (!viewModel.page.isInView) return;
  // On iOS the host knows the place at any time.
  const isLocated = isIOS() || (await viewModel.ask(() => locate(viewModel)));
  if (!isLocated) return;
  await viewModel.change(async () => {
    await SignDetailService.interviewSign({ id: appointmentId(viewModel) });
    const isPaid = viewModel.signUp.appointment?.paidAppointment === 1;
    return isPaid ? "签到成功，保证金将在商家确认面试后自动退还" : "签到成功";
  });
}

async function locate(viewModel: SignDetailViewModel): Promise<true> {
  const isLocated = await new Promise<boolean>((resolve) => {
    const fail = () => resolve(false);
    viewModel.addRemover(NotificationCenter.addEventListener("location_success", () => resolve(true)));
    viewModel.addTimeout(fail, locatingTime);
    HostLocationPlugin.startLocationAlways().then((hasStarted) => hasStarted || fail(), fail);
  });
  if (!isLocated) throw new ToastErrorException(locationFailure);
  return true;
}

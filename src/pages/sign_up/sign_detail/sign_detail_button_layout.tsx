import type { ComponentChildren } from "preact";
import cancelGlyph from "#images/iconfont/58935_sign_up_cancel.svg?raw";
import { UKBaseButton } from "#kit/button";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useHostAction } from "#kit/single_action";
import { useProvided } from "#platform/provide";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { type TrackerEventOptions, TrackerModuleData } from "#tracking/tracker_event";
import { askForCancelReason } from "./cancel_regist_dialog";
import { signInAtInterview } from "./interview/interview_actions";
import css from "./sign_detail_button_layout.module.css";
import { SignDetailViewModel } from "./sign_detail_view_model";
import { cancelApply, contactEmployer, evaluate, leaveQueue, openPayment } from "./sign_up_actions";
import { buttonsOf, contactPositions, contactTitleOf, type SignUpButton } from "./sign_up_buttons";

interface Button {
  title: ComponentChildren;
  class?: string;
  event: TrackerEventOptions;
  onTap: () => unknown;
}

/** What the user can do about the application, at the bottom of the page. */
export function SignDetailButtonLayout() {
  const viewModel = useProvided(SignDetailViewModel);
  const names = buttonsOf(viewModel.signUp);
  const buttons = describeButtons(viewModel);
  if (names.length === 0) return null;
  return (
    <footer class={css.bar}>
      {names.map((name) => (
        <ActionButton key={name} {...buttons[name]} />
      ))}
    </footer>
  );
}

function ActionButton({ title, class: look = "", event, onTap }: Button) {
  const { run } = useHostAction(async () => {
    HostTrackerPlugin.addClick(event);
    await onTap();
  });
  return (
    <UKBaseButton class={`${css.button} ${look}`} onTap={() => void run()}>
      {title}
    </UKBaseButton>
  );
}

function describeButtons(viewModel: SignDetailViewModel): Record<SignUpButton, Button> {
  const { signUp, page } = viewModel;
  const { partJobId, partJobApplyId, failedReasons, awaitsInterview } = signUp;
  const cancel = async (button: SignUpButton) => {
    const reason = await askForCancelReason(failedReasons ?? [], page);
    if (reason !== undefined) await cancelApply(viewModel, button, reason);
  };
  const pay = () => openPayment(viewModel, partJobApplyId);
  const contactTitle = contactTitleOf(signUp);
  const isUnpaid = contactTitle === "待支付";
  return {
    contact: {
      title: contactTitle,
      class: awaitsInterview ? `${css.light} ${css.small}` : "",
      event: {
        positionId: contactPositions[contactTitle],
        moduleData: isUnpaid ? new TrackerModuleData({ businessId: partJobApplyId }) : null,
      },
      onTap: isUnpaid ? pay : () => contactEmployer(viewModel),
    },
    pay: { title: "去支付", class: css.red, event: { positionId: "203310071006" }, onTap: pay },
    cancel: {
      title: (
        <>
          <CustomIcon glyph={cancelGlyph} size={du(16)} />
          取消报名
        </>
      ),
      class: css.plain,
      event: { positionId: "203310071001" },
      onTap: () => cancel("cancel"),
    },
    cancelUnpaid: {
      title: "取消",
      class: css.light,
      event: { positionId: "203310071007" },
      onTap: () => cancel("cancelUnpaid"),
    },
    leaveQueue: { title: "放弃排队", event: { positionId: "203310071005" }, onTap: () => leaveQueue(viewModel) },
    evaluate: {
      title: "去评价",
      class: `${css.light} ${css.small}`,
      event: { positionId: "203310071003" },
      onTap: () => evaluate(viewModel),
    },
    signIn: {
      title: "面试签到",
      event: { positionId: "MRV101517030000", distinctFields: { partJobId: String(partJobId ?? "") } },
      onTap: () => signInAtInterview(viewModel),
    },
  };
}

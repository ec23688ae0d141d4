import { UKBaseButton, UKButton } from "#kit/button";
import { Countdown } from "#kit/countdown";
import { usePageArguments } from "#kit/page/page_arguments";
import { TextField } from "#kit/text_field";
import { useNotifier } from "#platform/change_notifier";
import { useOwned } from "#platform/provide";
import css from "./logoff.module.css";
import { LogoffFrame } from "./logoff_frame";
import { LogoffVerifyNotifier } from "./logoff_verify_notifier";
import { LogoffVerifyArguments } from "./records";

/** Cancelling the account, second step: a code sent to the phone, and the last word. */
export function LogoffVerifyPage() {
  const target = usePageArguments(LogoffVerifyArguments);
  const notifier = useNotifier(useOwned((page) => new LogoffVerifyNotifier(page, target)));
  const { countDowner, sendText, verifyCode, canConfirm } = notifier;
  return (
    <LogoffFrame notice="注销账号后，该账号所有信息将会被全部清空，且该操作无法恢复，请谨慎操作！">
      <div class={css.fields}>
        <p>为了账号安全，需要进行绑定手机号验证</p>
        <div class={css.field}>
          <b>+86</b>
          {target.phoneNum}
        </div>
        <div class={css.field}>
          <TextField
            value={verifyCode}
            onChange={(text) => notifier.setVerifyCode(text)}
            maxLength={6}
            forbidden={/\D/g}
            inputMode="numeric"
            placeholder="请输入验证码"
            label="验证码"
          />
          <UKBaseButton
            class={`${css.send} ${countDowner ? css.counting : ""}`}
            isEnabled={!countDowner}
            onTap={() => notifier.getCode()}
          >
            {countDowner ? (
              <Countdown
                of={countDowner}
                text={({ minute, sec }) => (minute === "00" ? `重新发送${Number(sec)}s` : sendText)}
              />
            ) : (
              sendText
            )}
          </UKBaseButton>
        </div>
      </div>
      <UKButton class={css.action} title="确定注销" isEnabled={canConfirm} onTap={() => notifier.logOffAccount()} />
    </LogoffFrame>
  );
}

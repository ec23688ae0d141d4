import { intOrNull, list, record, textOrNull } from "#json/record";
import { UKButton } from "#kit/button";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { UKToast } from "#kit/toast";
import { copyText } from "#platform/clipboard";
import { reportError } from "#platform/errors";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import shared from "../shared.module.css";
import css from "./job_step.module.css";

export class StepItemBean extends record({
  icon: textOrNull,
  title: textOrNull,
  desc: textOrNull,
  contactWay: intOrNull,
  contactNo: textOrNull,
  buttonStatus: textOrNull,
}) {}

export class WorkStepEntity extends record({ steps: list(StepItemBean) }) {}

const offersContact = "2";

/** What to do with the copied number, by `contactWay`. */
const copiedMessages: Record<number, string> = {
  1: "QQ号复制成功，快去添加好友吧",
  2: "微信号复制成功，快去添加微信好友吧",
  3: "QQ群号复制成功，快去加群工作吧",
  4: "公众号复制成功，快去关注了解工作吧",
  5: "手机号复制成功，快去短信了解工作吧",
  6: "钉钉号复制成功，快去添加钉钉好友吧",
};

function WorkStepView({ entity: steps }: ComponentAnalyzeEntity<StepItemBean[]>) {
  return (
    <ol class={css.card}>
      {steps.map((step, index) => (
        <li key={index}>
          <h3>
            <SmallPicture url={step.icon} width={px(20)} height={px(20)} fit="fill" />
            {step.title}
          </h3>
          <div class={css.description}>
            <p class={shared.typed}>{step.desc}</p>
            {index === 0 && step.buttonStatus === offersContact && step.contactNo && (
              <CopyButton contactNo={step.contactNo} contactWay={step.contactWay} />
            )}
          </div>
        </li>
      ))}
    </ol>
  );
}

function CopyButton({ contactNo, contactWay }: { contactNo: string; contactWay: number | null }) {
  const page = usePageContext();
  const copy = async () => {
    try {
      await copyText(contactNo);
      UKToast.show(copiedMessages[contactWay ?? 0], page);
    } catch (error) {
      reportError(error);
      UKToast.show("复制失败，请重试", page);
    }
  };
  return <UKButton title="复制联系方式" class={css.copy} onTap={copy} />;
}

export const jobStep: ComponentKind<StepItemBean[]> = {
  read(widgetInfo) {
    const steps = (WorkStepEntity.fromJson(widgetInfo).steps ?? []).filter(({ title, desc }) => title || desc);
    return steps.length > 0 ? steps : null;
  },
  view: WorkStepView,
};

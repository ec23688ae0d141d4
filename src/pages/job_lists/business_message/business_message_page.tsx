import { useState } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { Fields } from "#kit/form/fields";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { hideKeyboard, TextField } from "#kit/text_field";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import { TrackerModuleData } from "#tracking/tracker_event";
import { BusinessMessageNotifier, longestMessage } from "./business_message_notifier";
import css from "./business_message_page.module.css";
import { BusinessMessageArguments } from "./records";

/** On which the user leaves a merchant a few words about an application. */
export function BusinessMessagePage() {
  const pageArguments = usePageArguments(BusinessMessageArguments);
  const notifier = useOwned((page) => new BusinessMessageNotifier(pageArguments, page));
  const [event] = useState(() => ({
    positionId: "106410011001",
    moduleData: new TrackerModuleData({ sourceId: pageArguments.mainPartJobId, businessType: 1 }),
  }));
  const { message, textLength, canSubmit } = useNotifier(notifier);

  const submit = () => {
    hideKeyboard(); // what an input method still composes becomes part of the text
    HostTrackerPlugin.addClick(event);
    return notifier.submit();
  };
  return (
    <PageFrame bar={<CloseBar />} background="white">
      <TrackerContainer event={event} />
      <div class={css.form}>
        <h1>给商家留言</h1>
        <div class={css.box}>
          <Fields>
            <TextField
              value={message}
              onChange={(text) => notifier.onTextChange(text)}
              maxLength={longestMessage}
              isMultiline
              autoFocus
              placeholder="可以说说你胜任这份工作的相关经验、能力等"
              label="给商家留言"
              class={css.field}
            />
          </Fields>
          <p class={css.counter}>
            <span data-filled={textLength > 0 || undefined}>{textLength}</span>/{longestMessage}
          </p>
        </div>
        <UKButton title="提交" class={css.submit} isEnabled={canSubmit} onTap={submit} />
      </div>
    </PageFrame>
  );
}

function CloseBar() {
  const page = usePageContext();
  return (
    <div class={css.bar}>
      <button type="button" aria-label="关闭" onClick={() => void page.pop()}>
        <AssetImage name="images/partJob/confirm_job_info_close.png" />
      </button>
    </div>
  );
}

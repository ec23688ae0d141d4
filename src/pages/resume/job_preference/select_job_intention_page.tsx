import { Fields } from "#kit/form/fields";
import { FinishedButton } from "#kit/form/finished_button";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { isIOS } from "#platform/device";
import { MinePreferenceAlertTagContentView } from "#profile/tags/mine_preference_alert_tag_content_view";
import { trackChoice } from "#profile/tags/track_choice";
import { MinePreferenceAlertProvider } from "./mine_preference_alert_provider";
import css from "./select_job_intention_page.module.css";

/** Asks which jobs the user looks for. */
export function SelectJobIntentionPage() {
  return (
    <UKPageView
      create={(page) => new MinePreferenceAlertProvider(page)}
      frame={(content) => (
        <PageFrame
          bar={<UKNavigationBar title="你想找的工作" background="transparent" />}
          background="linear-gradient(#e2edff, white 12%)"
        >
          {content}
        </PageFrame>
      )}
    >
      {(provider) => <MinePreferenceAlertContentView provider={provider} />}
    </UKPageView>
  );
}

function MinePreferenceAlertContentView({ provider }: { provider: MinePreferenceAlertProvider }) {
  const { questions = [], preferences = [] } = provider.data ?? {};
  return (
    <div class={css.content}>
      <div class={css.groups}>
        <Fields>
          {[...questions, ...preferences].map((group, index) => (
            <MinePreferenceAlertTagContentView key={index} group={group} onChanged={trackChoice} />
          ))}
        </Fields>
      </div>
      <footer class={css.save} data-ios={isIOS()}>
        <FinishedButton text="保存" onTap={() => provider.submitData()} positionId="822316111430" />
      </footer>
    </div>
  );
}

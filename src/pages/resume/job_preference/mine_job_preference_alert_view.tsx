/*
 * Shows the page on which the user chooses what jobs he looks for. UKPageView makes the provider
 * and draws the content from it, and the frame puts the navigation bar above that content. The
 * content view lays out the groups in the provider's data and reports changed tags to tracking.
 * Checking the choices, saving them and closing the page are left to provider.submitData.
 */
import { UKNavigationBar } from "../../../kit/navigation_bar";
import { UKPageView } from "../../../kit/page/page_view";
import { isIOS } from "../../../platform/device";
import { usePageContext } from "../../../platform/page_context";
import { HostTrackerPlugin } from "../../../tracking/host_tracker_plugin";
import { TrackerEvent } from "../../../tracking/tracker_event";
import { FinishedButton } from "../sheet/finished_button";
import { MinePreferenceAlertTagContentView } from "../tags/mine_preference_alert_tag_content_view";
import type { TagModel } from "../tags/tag_view";
import css from "./mine_job_preference_alert_view.module.css";
import { MinePreferenceAlertProvider } from "./mine_preference_alert_provider";

/** Asks which jobs the user looks for. `onSuccess` runs once the answers are saved; then the page closes. */
export function MineJobPreferenceAlertView({ onSuccess }: { onSuccess: () => void }) {
  const page = usePageContext();
  return (
    <UKPageView
      create={() => new MinePreferenceAlertProvider(page, onSuccess)}
      frame={(content) => (
        <div class={css.page}>
          <UKNavigationBar title="你想找的工作" color="transparent" />
          {content}
        </div>
      )}
    >
      {(provider) => <MinePreferenceAlertContentView provider={provider} />}
    </UKPageView>
  );
}

/**
 * The position id ends in 1001 plus the index: index 2 gives 200010031003. The remark is the tag's
 * selected flag as text, "true" or "false".
 */
function trackChoice({ selected }: TagModel, index: number): void {
  HostTrackerPlugin.addClick(new TrackerEvent({ positionId: `20001003${1001 + index}`, remark: `${selected}` }));
}

function MinePreferenceAlertContentView({ provider }: { provider: MinePreferenceAlertProvider }) {
  // Without data both lists are empty: no group is drawn, and a tap on the save button ends at
  // once in submitData.
  const { questions = [], preferences = [] } = provider.data ?? {};
  // Questions come first, then preferences, joined into one array so that the index is a unique
  // key across both. This relies on the groups keeping their order while they are shown.
  return (
    <>
      <main class={css.groups}>
        {[...questions, ...preferences].map((group, index) => (
          <MinePreferenceAlertTagContentView key={index} group={group} onChanged={trackChoice} />
        ))}
      </main>
      <footer class={css.save} data-ios={isIOS()}>
        <FinishedButton text="保存" onTap={() => provider.submitData()} positionId="822316111430" />
      </footer>
    </>
  );
}

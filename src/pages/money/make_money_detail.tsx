import type { ComponentChildren } from "preact";
import { UKList } from "#kit/list/list_view";
import { UKPageView } from "#kit/page/page_view";
import { PictureFrame } from "#kit/page/picture_frame";
import { UKScreenUtil } from "#kit/screen_util";
import { useBackHandler } from "#platform/page_context";
import { BubbleAreaWidget } from "./bubble_area/bubble_area_widget";
import { MakeMoneyJobListHeadWidget } from "./job_list/make_money_job_list_head_widget";
import { MakeMoneyProvider } from "./make_money_provider";
import { ActivityNavigator } from "./navigator/activity_navigator";
import { SignModuleView } from "./sign/sign_module_view";
import { SmallTaskAreaWidget } from "./small_tasks/small_task_area_widget";
import { ThirdInquiryModuleView } from "./third_inquiry/third_inquiry_module_view";
import { TofuWidget } from "./tofu/tofu_widget";

/** The page on which the user earns coins: by signing in each day, with videos, small tasks, surveys and jobs. */
export function MakeMoneyDetail() {
  return (
    <UKPageView
      create={(page) => new MakeMoneyProvider(page)}
      frame={(content, provider) => <Frame provider={provider}>{content}</Frame>}
    >
      {(provider) => <UKList provider={provider} rows={provider.rows} header={() => <Tasks />} />}
    </UKPageView>
  );
}

function Frame({ provider, children }: { provider: MakeMoneyProvider; children: ComponentChildren }) {
  useBackHandler(() => {
    void provider.pageComponent.showExitDialog();
    return true;
  });
  return (
    <div style={{ height: "100%" }} onPointerDown={() => void provider.pageComponent.startTimingStayGuideDialog()}>
      <PictureFrame
        provider={provider}
        bar={<ActivityNavigator />}
        background="#fff2e5"
        fadeDistance={48 + UKScreenUtil.navigationBarHeight}
      >
        {children}
      </PictureFrame>
    </div>
  );
}

/** All tasks above the jobs. */
function Tasks() {
  return (
    <>
      <BubbleAreaWidget />
      <SignModuleView />
      <TofuWidget />
      <ThirdInquiryModuleView />
      <SmallTaskAreaWidget />
      <MakeMoneyJobListHeadWidget />
    </>
  );
}

import { useEffect } from "preact/hooks";
import { HostNavigationPlugin } from "#bridge/page_plugins";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { SignDetailArguments } from "./records";
import { SignDetailViewModel } from "./sign_detail_view_model";
import { SignDetailWidget } from "./sign_detail_widget";

/** One application of the user: where it stands, what to do about it, and similar jobs. */
export function SignDetailPage() {
  const { partJobApplyId, isToRecommend, removeIndex } = usePageArguments(SignDetailArguments);
  const startsAtSimilarJobs = isToRecommend === true || isToRecommend === "true";
  useEffect(() => {
    if (removeIndex !== null) void HostNavigationPlugin.removeIndex(removeIndex);
  }, []);
  return (
    <UKPageView
      create={(page) => new SignDetailViewModel(page, partJobApplyId, startsAtSimilarJobs)}
      frame={(content) => (
        <PageFrame bar={<UKNavigationBar title="报名详情" />} background="white">
          {content}
        </PageFrame>
      )}
    >
      {() => <SignDetailWidget />}
    </UKPageView>
  );
}

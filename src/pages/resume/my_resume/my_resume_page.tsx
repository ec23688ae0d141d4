import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { MyResumePageView } from "./my_resume_page_view";
import { MyResumeProvider } from "./my_resume_provider";

const barOpaqueFrom = 45;

/** The user's resume: its score, what it lacks, and a sheet to edit each part. */
export function MyResumePage() {
  return (
    <UKPageView
      create={(page) => new MyResumeProvider(page)}
      frame={(content) => (
        <PageFrame
          bar={<UKNavigationBar title="我的简历" titleColor="var(--text-heading)" />}
          fadeDistance={barOpaqueFrom}
        >
          {content}
        </PageFrame>
      )}
    >
      {(provider) => provider.data && <MyResumePageView resume={provider.data} />}
    </UKPageView>
  );
}

import { useEffect, useState } from "preact/hooks";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { cloudResumeScenes } from "#profile/cloud_resume/cloud_resume";
import type { MyResumeDetailEntity } from "#profile/records";
import { AlipayBanner } from "./alipay_banner";
import { BaseInfoCard } from "./base_info_card";
import { showDailyPrompts } from "./daily_prompts";
import css from "./my_resume_page_view.module.css";
import { MyResumeProvider } from "./my_resume_provider";
import { ResumeScore } from "./resume_score";
import { ResumeSections } from "./resume_sections";
import { prefetchSheets } from "./resume_sheets";

export function MyResumePageView({ resume }: { resume: MyResumeDetailEntity }) {
  const page = usePageContext();
  const { cloudResume } = useProvided(MyResumeProvider);
  const isAuthorize = useNotifier(cloudResume, (state) => state.isAuthorize);

  const greet = async () => {
    void prefetchSheets();
    await cloudResume.isKnown;
    await showDailyPrompts(page, cloudResume.isAuthorize === true);
  };
  useEffect(() => void greet(), []);

  const [isOfferedFirst] = useState(isAuthorize === false); // later it would push the sections away
  const offer = isAuthorize === false && <AlipayBanner title="一键完善" scene={cloudResumeScenes.unauthorizedBanner} />;
  return (
    <div class={css.content}>
      <ResumeScore />
      <BaseInfoCard resume={resume} />
      {isOfferedFirst && offer}
      <ResumeSections resume={resume} />
      {!isOfferedFirst && offer}
      {isAuthorize === true && (
        <AlipayBanner
          title="一键同步"
          icon="images/mine/resume_alipay_icon.png"
          scene={cloudResumeScenes.authorizedBanner}
        />
      )}
    </div>
  );
}

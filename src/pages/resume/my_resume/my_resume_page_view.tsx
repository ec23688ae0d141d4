import { useEffect, useState } from "preact/hooks";
import { useAnswer } from "#kit/known";
import { usePageContext } from "#platform/page_context";
import { authorization } from "#profile/cloud_resume/authorization";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import type { MyResumeDetailEntity } from "#profile/records";
import { AlipayBanner } from "./alipay_banner";
import { BaseInfoCard } from "./base_info_card";
import { showDailyPrompts } from "./daily_prompts";
import css from "./my_resume_page_view.module.css";
import { ResumeScore } from "./resume_score";
import { ResumeSections } from "./resume_sections";
import { prefetchSheets } from "./resume_sheets";

export function MyResumePageView({ resume }: { resume: MyResumeDetailEntity }) {
  const page = usePageContext();
  const isAuthorize = useAnswer(authorization);

  useEffect(() => {
    void prefetchSheets();
    void showDailyPrompts(page);
  }, []);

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

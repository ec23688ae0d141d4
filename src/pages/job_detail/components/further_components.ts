import { jobFamousBrandInfo } from "./brand/job_famous_brand_info";
import { jobFamousExperienceInfo } from "./brand/job_famous_experience_info";
import type { ComponentTable } from "./component_manager";
import { jobAnswerQuestion } from "./description/job_answer_question";
import { jobCourse } from "./description/job_course";
import { jobDetailContent } from "./description/job_detail_content";
import { jobDetailContentSection } from "./description/job_detail_content_section";
import { jobFamousDetail } from "./description/job_famous_detail";
import { jobGameRequire } from "./description/job_game_require";
import { jobSlider } from "./description/job_slider";
import { jobStep } from "./description/job_step";
import { jobDetailImgsHori } from "./pictures/job_detail_imgs_hori";
import { jobDetailImgsVer } from "./pictures/job_detail_imgs_ver";
import { jobPublishCompanyCounselor } from "./publisher/job_publish_company_counselor";
import { jobPublishCompanyDef } from "./publisher/job_publish_company_def";
import { jobPublishCompanyLecturer } from "./publisher/job_publish_company_lecturer";
import { jobPublishCompanyUnion } from "./publisher/job_publish_company_union";
import { jobDetailRecommend } from "./recommend/job_detail_recommend";
import { jobRecommendItem } from "./recommend/job_recommend_item";
import { jobSecurityPromptImg } from "./safety/job_security_prompt_img";
import { jobSecurityPromptTxt } from "./safety/job_security_prompt_txt";

/** What lies below the first screen. */
export const furtherComponents: ComponentTable = {
  job_security_prompt_txt: jobSecurityPromptTxt,
  job_security_prompt_img: jobSecurityPromptImg,
  job_publish_company_def: jobPublishCompanyDef,
  job_publish_company_counselor: jobPublishCompanyCounselor,
  job_publish_company_union: jobPublishCompanyUnion,
  job_publish_company_lecturer: jobPublishCompanyLecturer,
  job_famous_detail: jobFamousDetail,
  job_famous_brand_info: jobFamousBrandInfo,
  job_famous_experience_info: jobFamousExperienceInfo,
  job_answer_question: jobAnswerQuestion,
  job_slider: jobSlider,
  job_game_require: jobGameRequire,
  job_detail_imgs_hori: jobDetailImgsHori,
  job_detail_imgs_ver: jobDetailImgsVer,
  job_detail_content: jobDetailContent,
  job_detail_content_section: jobDetailContentSection,
  job_course: jobCourse,
  job_detail_recommend: jobDetailRecommend,
  job_recommend_item: jobRecommendItem,
  job_step: jobStep,
};

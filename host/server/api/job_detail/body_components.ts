import type { ComponentSample } from "./component_sample";

/** Requirements, descriptions, pictures, safety, rank, steps and recommendations, by component code. */
export const bodyComponents: Record<string, ComponentSample> = {
  job_require_normal1: () => ({ locationTabName: "要求", titleInfo: { title: "职位要求" }, widgetInfo: {} }),
  job_require_normal2: () => ({ locationTabName: "要求", titleInfo: { title: "职位要求" }, widgetInfo: {} }),
  job_detail_content: () => ({
    locationTabName: "详情",
    titleInfo: { title: "职位详情" },
    widgetInfo: { content: "1. 点单、制作饮品\n2. 保持店面整洁\n3. 每周至少两天，时间自由安排" },
  }),
  job_detail_content_section: () => ({ titleInfo: { title: "职位详情" }, widgetInfo: {} }),
  job_course: () => ({ titleInfo: { title: "课程安排" }, widgetInfo: {} }),
  job_slider: () => ({ titleInfo: { title: "直播平台" }, widgetInfo: {} }),
  job_game_require: () => ({ titleInfo: { title: "游戏要求" }, widgetInfo: {} }),
  job_answer_question: () => ({ locationTabName: "问答", titleInfo: { title: "大家都在问" }, widgetInfo: {} }),
  job_famous_detail: () => ({ locationTabName: "详情", titleInfo: { title: "职位详情" }, widgetInfo: {} }),
  job_famous_brand_info: () => ({ locationTabName: "品牌", titleInfo: { title: "品牌介绍" }, widgetInfo: {} }),
  job_famous_experience_info: () => ({ titleInfo: { title: "工作体验" }, widgetInfo: {} }),
  job_detail_imgs_hori: () => ({ titleInfo: { title: "工作环境" }, widgetInfo: {} }),
  job_detail_imgs_ver: () => ({ titleInfo: { title: "图文详情" }, widgetInfo: {} }),
  job_security_prompt_txt: () => ({ widgetInfo: {} }),
  job_security_prompt_img: () => ({ widgetInfo: {} }),
  job_detail_rank: () => ({ widgetInfo: {} }),
  job_step: () => ({ titleInfo: { title: "工作流程" }, widgetInfo: {} }),
  job_time_limit_seckill: () => ({ widgetInfo: {} }),
  job_detail_recommend: () => ({ locationTabName: "推荐", widgetInfo: {} }),
};

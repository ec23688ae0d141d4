import { expect, test } from "vitest";
import { firstScreenComponents } from "./component_table";
import { furtherComponents } from "./further_components";

const kinds = { ...firstScreenComponents, ...furtherComponents };
const unnamed = [{ icon: "icon.png", name: "", content: "" }, {}];

test.each([
  ["job_require_normal1", { requires: [] }],
  ["job_require_normal1", { requires: [{ key: "job_requires", name: "职位要求", content: [{ content: "不限" }] }] }],
  ["job_require_normal2", { requires: [{ key: "job_date", name: "工作日期", content: "" }] }],
  [
    "job_require_normal2",
    { requires: [{ key: "other_requires", name: "其他", content: [{ key: "age", icon: "i" }] }] },
  ],
  ["job_detail_content_section", { list: unnamed }],
  ["job_course", { content: unnamed }],
  ["job_slider", { list: [{ content: "text" }] }],
  ["job_answer_question", { list: unnamed }],
  ["job_step", { steps: [{ icon: "icon.png" }] }],
  ["job_step", {}],
  ["job_famous_detail", { labels: [{ labelName: "" }], requires: [{}] }],
  ["job_famous_brand_info", { title: "品牌", logoUrl: "", desc: "text" }],
  ["job_security_prompt_img", { securityList: [{ logoUrl: "logo.png" }] }],
  ["job_security_prompt_txt", { logoUrl: "logo.png" }],
  ["job_publish_company_lecturer", { lecturers: [{ portraitUrl: "face.png" }] }],
])("no heading stands over nothing: %s with %o", (code, widgetInfo) => {
  expect(kinds[code]?.read(widgetInfo)).toBeNull();
});

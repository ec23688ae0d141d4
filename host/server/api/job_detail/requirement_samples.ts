/*
 * Makes the working conditions for the two requirement components, as rows of text or as grids of
 * small cells. Both are lists of conditions with a key, name, icon and content, but the type of
 * content depends on the key: a text, an address or a list of further entries. A reader therefore
 * has to go by the key before touching the content.
 */
import type { SampleJob } from "../samples/jobs";

const icon = (number: number) => `/pictures/conditions/${number}.webp`;

const condition = (key: string, name: string, number: number, content: unknown) => ({
  key,
  name,
  icon: icon(number),
  content,
});

/** A place of which the distance alone is known, and one to which the host knows the way. */
function address({ latitude, longitude, distance, addressDetail }: SampleJob) {
  // The parse stops at the unit, so "25km" counts as 25 and gives type 3, while exactly 20 still
  // gives type 1. A missing distance counts as 0 and so as near.
  const isDistant = Number.parseFloat(distance ?? "0") > 20;
  return {
    distance,
    lat: latitude,
    lon: longitude,
    type: isDistant ? 3 : 1,
    addressDetail,
  };
}

const requirements = [
  { key: "sexRequire", content: "男女不限" },
  { key: "age", content: "18岁以上" },
  { key: "needHealth", content: "需要健康证" },
  { key: "stableMonths", content: "至少做2个月" },
  { key: "diploma", content: "不限" },
];

/** Conditions as plain texts, which the server still has for older jobs. */
const conditionTexts = {
  requires2: [
    { title: "工作时间", icon: icon(1), content: "周一至周五 16:30-18:30\n寒暑假全天，每天四小时" },
    { title: "工作待遇", icon: icon(9), content: "每周五结算，满一个月加一百元" },
  ],
};

/** Working conditions one under another. */
export function conditionRows(job: SampleJob) {
  // These jobs have no requires at all, only requires2, so readers must cope with either key.
  if (job.partJobId % 5 === 4) return conditionTexts;
  return {
    jobMode: job.jobLineType === 1 ? 1 : 0,
    requires: [
      condition("job_online_tip", "线上工作", 7, "在家就能做，有网络和电脑即可"),
      condition("job_date", "工作日期", 0, "长期招聘，每周至少到岗两天"),
      condition("job_time", "工作时间", 1, `${job.jobTime}，可以和同学换班，考试周提前一天说一声就行`),
      condition("location", "工作地点", 2, address(job)),
      condition("job_requires", "职位要求", 3, requirements),
      condition(
        "personal_require",
        "个人要求",
        4,
        "性格开朗，愿意和人打交道；做事细心，答应的班次不临时取消。有咖啡、奶茶或者餐饮经验的同学优先，没有经验也没关系，店长会带着做满三个班次。请穿深色长裤和防滑的鞋，工作服由店里提供，下班后统一清洗。",
      ),
    ],
  };
}

/** Conditions as small pictures, each with the number that the server uses for it. */
export function conditionGrids(job: SampleJob) {
  // The additions are spread last and would replace a field of the same name.
  const cell = (key: string, name: string, number: number, content: string, more: object = {}) => ({
    ...condition(key, name, number, content),
    ...more,
  });
  // The cell for dayTimes leaves content empty and has its two numbers in content1 and content2
  // instead.
  const times = [
    cell("dayTimes", "每天", 1, "", { content1: "2", content2: "6" }),
    cell("weekDays", "每周", 0, "2", { state: 1 }),
    cell("stableMonths", "长期", 6, "3"),
  ];
  const people = [
    cell("sexRequire", "性别", 4, "2"),
    cell("age", "年龄", 4, "18"),
    cell("diploma", "学历", 8, "4"),
    cell("workType", "身份", 3, "2"),
    cell("needHealth", "健康证", 5, "1"),
    cell("photo", "需要照片", 11, "1"),
    cell("trywork", "试工", 6, "1"),
    cell("vaccine", "疫苗", 9, "0"),
  ];
  // Here jobMode is 0 even for online jobs, whereas conditionRows sets 1 for them.
  return {
    jobMode: 0,
    requires: [
      condition("job_date", "工作日期", 0, "长期招聘"),
      condition("job_time", "工作时间", 1, times),
      condition("location", "工作地点", 2, address(job)),
      condition("other_requires", "其他要求", 3, people),
    ],
  };
}

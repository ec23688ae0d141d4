/*
 * Makes the sample data for the upper part of a job's page: pictures, the core card with title and
 * salary, and who publishes the job. The component functions share helpers, coreOf for the three
 * ordinary core cards and publisherOf for the company cards, and add their own fields to the
 * result. Remainders of the job's id decide the variations, so a job looks the same on each
 * request.
 */
import type { SampleJob } from "../samples/jobs";
import type { ComponentSample } from "./component_sample";

const mark = (number: number) => `/pictures/marks/${number}.webp`;
const condition = (number: number) => `/pictures/conditions/${number}.webp`;
const face = (number: number) => `/pictures/people/${number}.webp`;

/** Pictures, core cards and publishers, by component code. */
export const headComponents: Record<string, ComponentSample> = {
  // Every fourth job has its picture behind the core card.
  job_detail_header: ({ partJobId }) => ({
    widgetInfo: { isShowBanner: partJobId % 4 !== 0, mediaList: mediaOf(partJobId) },
  }),
  // An empty object is valid data, as each field of a component sample is optional.
  job_detail_elevator: () => ({}),

  // A job without a logo falls back to logo 0 here, while publisherOf falls back to a person's
  // picture.
  job_famous_core: ({ title, salary, companyLogo }) => ({
    widgetInfo: {
      title,
      salary,
      logoUrl: companyLogo ?? "/pictures/logos/0.webp",
      companyLabelType: 1,
      logoDescUrlType1: mark(1),
      sameCount: "12",
      brandId: "77",
      clearingForm: { key: "1", value: "日结" },
      jobType: 2,
    },
  }),
  job_detail_core1: (job) => ({ widgetInfo: { ...coreOf(job), bonus: "+全勤奖200元" } }),
  // The three core cards differ only in what they add to coreOf: a bonus, the safety pictures or
  // the welfare list.
  job_detail_core2: (job) => ({ widgetInfo: { ...coreOf(job), ...safetyPicturesOf(job) } }),
  job_detail_core3: (job) => ({
    widgetInfo: {
      ...coreOf(job),
      welfareInfo: [
        { icon: condition(6), name: "免费培训", content: "上岗前三次直播课" },
        { icon: condition(9), name: "薪资保障", content: "平台先行垫付" },
        { icon: condition(0), name: "时间自由", content: "每周至少两天" },
      ],
    },
  }),

  job_publish_company_def: (job) => ({
    locationTabName: "商家",
    titleInfo: { title: "发布者" },
    widgetInfo: publisherOf(job),
  }),
  job_publish_company_counselor: (job) => ({
    titleInfo: { title: "职位顾问" },
    widgetInfo: {
      ...publisherOf(job),
      counselorName: "小禾",
      counselorPortraitUrl: face(3),
      counselorDescIcon: mark(3),
    },
  }),
  job_publish_company_union: (job) => ({
    titleInfo: { title: "所属公会" },
    widgetInfo: {
      ...publisherOf(job),
      unionTitle: "五星公会 · ",
      unionType: [{ name: "娱乐直播" }, { name: "语音聊天" }, { name: "电商带货" }],
      introInfo:
        "成立六年，签约主播三千多位，其中一半是在校学生。每位新人都有一名运营带着熟悉设备、话术和平台规则，前十场直播全程陪同。\n不收取任何培训费、设备押金，随时可以解约。",
    },
  }),
  // Jobs with an even id show only the second lecturer, those with an odd id both.
  job_publish_company_lecturer: ({ partJobId }) => ({
    titleInfo: { title: "讲师介绍", subTitle: "课程都由他们来讲" },
    widgetInfo: { lecturers: partJobId % 2 === 0 ? lecturers.slice(1) : lecturers },
  }),
};

/**
 * Declared below the record that uses it, which works because the component function reads it only
 * when called, after the module has loaded. The face and mark helpers are called right here, so
 * they have to stand above.
 */
const lecturers = [
  {
    name: "林老师",
    portraitUrl: face(5),
    descUrl: mark(4),
    desc: "做过五年语音主播，带出四十多位月入过万的新人。讲课不念稿，喜欢让大家当场开麦练习，一节课下来每个人都能说上十分钟。",
  },
  { name: "陈老师", portraitUrl: face(8), descUrl: mark(4), desc: "平台规则的起草人之一，擅长把条款讲成故事。" },
];

/** Every third job begins with two videos, every ninth with one. */
function mediaOf(partJobId: number) {
  const shop = (number: number) => `/pictures/shops/${partJobId + number}.webp`;
  const video = (number: number) => ({
    imageUrl: `/pictures/shop-fronts/${partJobId + number}.webp`,
    videoUrl: "/media/work_day.mp4",
  });
  // The result matters only for ids divisible by 3, which covers every multiple of 9. Job 1101
  // gets two videos, job 1107 one.
  const videos = partJobId % 9 === 0 ? [video(0)] : [video(0), video(1)];
  const pictures = [{ imageUrl: shop(2) }, { imageUrl: shop(3) }];
  // Other jobs have pictures alone: both for an even id, only the second for an odd one. The list
  // is never empty.
  return partJobId % 3 === 0 ? [...videos, ...pictures] : pictures.slice(partJobId % 2);
}

function coreOf({ partJobId, title, salary, labels, labelInfoList }: SampleJob) {
  // Only the first label can be tapped; for the others the spread of false adds nothing. Job 1101
  // has an entryCount of 107, from 7707 % 400, and five applicants, from 1101 % 8. A multiple of
  // 8, such as 1104, has an empty applicant list.
  return {
    title,
    salary,
    labels: labels.map(({ labelName }, index) => ({
      labelName,
      ...(index === 0 && { jumpKey: "WORK_RANK", param: [{ key: "labelId", value: 1 }] }),
    })),
    labelInfoList,
    entryCount: (partJobId * 7) % 400,
    applyUsers: Array.from({ length: partJobId % 8 }, (_, index) => ({ logoUrl: face(partJobId + index) })),
    mvSecurityProtocolUrl: "https://example.com/safety",
    securityLogoUrl: condition(9),
    securityLogoDescUrl: mark(0),
    securityDesc: "职位已审核，工资有保障",
  };
}

function safetyPicturesOf({ partJobId }: SampleJob) {
  const picture = (number: number) => ({
    imageUrl: mark(number),
    jumpKey: "USER_STATIC_PAGE",
    param: JSON.stringify({ targetUrl: `https://example.com/safety/${number}` }),
  });
  return {
    lightState: partJobId % 2,
    securityInfo: [picture(6), picture(7)],
    securityInfo2: [picture(5)],
  };
}

function publisherOf({ partJobId, companyName, companyType, companyLogo }: SampleJob) {
  // One job in four is official, such as 1101, whose remainder is 1.
  const isOfficialAccount = partJobId % 4 === 1;
  return {
    companyId: "77",
    publisherLogo: companyLogo ?? face(partJobId),
    publisherName: companyName,
    publisherType: Number(companyType.key),
    isTXCAuthCompany: true,
    isOfficialAccount,
    orgIcon: condition(9),
    personalIcon: condition(4),
    officialIcon: "/pictures/icons/3.webp",
    companyLabelType: 2,
    logoDescUrlType2: mark(2),
    serviceList: ["实名认证", "薪资担保", "专属客服"].map((name, index) => ({ name, iconUrl: condition(index + 4) })),
  };
}

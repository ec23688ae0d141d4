/*
 * Puts together the whole answer for a job's page. The job's id selects a variant, whose component
 * codes are then turned one by one into data by the merged head and body samples. The global data
 * is layered: fields common to all jobs, then the user's favourite and application if logged in,
 * then what the variant adds.
 */
import type { Session } from "../../session";
import { userOf } from "../../user/user";
import { type SampleJob, sampleJob } from "../samples/jobs";
import { bodyComponents } from "./body_components";
import { headComponents } from "./head_components";

/**
 * The key order, head before body, is also the order on the everyKind page. Should both records
 * have the same code, the body's function would win.
 */
const samples = { ...headComponents, ...bodyComponents };

interface PageVariant {
  /**
   * Not unique to a variant: sliver and famous are both 3, and several share 1.
   */
  pageType: number;
  /** The page's component codes in their order. */
  components: string[];
  /** What differs in the job's global data. */
  globalData?: object;
}

/**
 * The core card has to stay first, because the sliver variant cuts it off with slice(1) to put
 * job_detail_core2 in its place.
 */
const ordinaryComponents = [
  "job_detail_core1",
  "job_detail_rank",
  "job_detail_elevator",
  "job_require_normal1",
  "job_detail_content",
  "job_detail_imgs_hori",
  "job_publish_company_def",
  "job_security_prompt_txt",
  "job_detail_recommend",
];

const pageVariants: Record<string, PageVariant> = {
  normal: { pageType: 1, components: ["job_detail_header", ...ordinaryComponents] },
  everyKind: { pageType: 1, components: Object.keys(samples) },
  white: { pageType: 2, components: ordinaryComponents },
  sliver: { pageType: 3, components: ["job_detail_header", "job_detail_core2", ...ordinaryComponents.slice(1)] },
  famous: {
    pageType: 3,
    components: [
      "job_famous_core",
      "job_detail_elevator",
      "job_famous_detail",
      "job_famous_brand_info",
      "job_famous_experience_info",
      "job_answer_question",
      "job_detail_recommend",
    ],
  },
  web: {
    pageType: 1,
    components: [],
    globalData: { qualityUrl: "/media/web_job.html", qualityBackground: "/pictures/posters/5.webp" },
  },
  online: {
    pageType: 1,
    components: [
      "job_detail_core3",
      "job_detail_elevator",
      "job_require_normal2",
      "job_course",
      "job_publish_company_lecturer",
      "job_publish_company_union",
      "job_step",
      "job_placeholder",
    ],
  },
  flashSale: {
    pageType: 1,
    components: ["job_time_limit_seckill", ...ordinaryComponents],
    globalData: { seckillInfo: { id: 9, status: 1, beginExpireTime: 0, endExpireTime: 3600, setNotice: false } },
  },
};

/** Jobs that show a variant; all others are ordinary ones. */
const variants: Record<number, string> = {
  2001: "everyKind",
  2002: "white",
  2003: "online",
  2004: "famous",
  2005: "web",
  2006: "sliver",
  2007: "flashSale",
};

/** What the API answers for a job, and what the host hands over when it opens the job's page. */
export function jobPageData(partJobId: number, session: Session): object {
  const job = sampleJob(partJobId);
  // Job 2003 finds "online", while 1101 is not listed and becomes "normal". The exclamation mark
  // holds only as long as each name in variants is a key of pageVariants; otherwise the
  // destructuring throws.
  const { pageType, components, globalData } = pageVariants[variants[partJobId] ?? "normal"]!;
  // Later spreads win, so a variant can override the common and the user's fields. When logged
  // out, userDataOf is not called and hasFavorite is absent rather than false.
  return {
    pageInfo: { title: "职位详情", pageType },
    containerList: [{ containerCategory: 1, componentList: components.map((code) => component(code, job)) }],
    globalData: { ...commonGlobalData(job), ...(session.isLoggedIn && userDataOf(partJobId, session)), ...globalData },
    layoutInfo: { layout: 1, groupIds: "", pageId: 12 },
  };
}

function component(componentCode: string, job: SampleJob): object {
  // A code without a sample, such as job_placeholder in the online variant, gets undefined as its
  // data instead of throwing, so the page still holds the component.
  return { componentCode, componentData: samples[componentCode]?.(job) };
}

/** What the user has to do with the job. */
function userDataOf(partJobId: number, session: Session): object {
  const { savedJobs, applications } = userOf(session);
  // Without an application for this job, partJobApplyId is undefined.
  return { ...savedJobs.fieldsOf(partJobId), partJobApplyId: applications.ofJob(partJobId)?.id };
}

function commonGlobalData(job: SampleJob): object {
  const { partJobId, title, salary, companyName, addressDetail, longitude, latitude } = job;
  // The id goes out as a string here, although SampleJob's is used as a number throughout.
  return {
    partJobId: String(partJobId),
    title,
    salary,
    company: { companyId: 77, name: companyName, logo: `/pictures/logos/${partJobId}.webp` },
    logo: `/pictures/logos/${partJobId}.webp`,
    addressDetail,
    buttonStatus: "1",
    longitude,
    latitude,
  };
}

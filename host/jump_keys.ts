import type { PageJumps } from "#bridge/jumps";

type Parameters = Record<string, unknown>;

/** Jump keys that lead to a page of the module, by its name; some only the server uses. The host has pages for all others. */
const jumpKeys: Record<keyof PageJumps | "WORK_RANK", string> = {
  USER_PART_JOB_DETAIL_PAGE: "job/work_detail",
  CIRCLE_RECOMMEND_JOBS: "partJob/recommendRankList",
  WORK_RANK: "partJob/new_rank_list",

  USER_APPLY_SUCCESS: "partJob/apply_result",
  CERT_APPLY_SUCCESS: "apply/cert/applySuccess",
  INTERVIEW_APPLY_SUCCESS: "apply/interview/applySuccess",
  APPLY_ORDER_PAGE: "partJob/apply_order",
  APPLY_WAIT_PAY_PAGE: "partJob/apply_pay",
  USER_JOB_APPLY_RECORD_LIST: "mine/jobApplyRecords",
  PUSH_USER_PART_JOB_APPLY_DETAIL_PAGE: "mine/sign_detail",

  USER_MINE_RESUME_PAGE: "mine/my_resume",
  BASE_INFO_DIALOG_PAGE: "mine/base_info_dialog_page",
  SELECT_JOB_INTENTION: "mine/select_job_intention",
  USER_CERTIFICATION: "user/certification",
  MY_COLLECTION_PAGE: "mine/collection",
  MINE_LOGOFF_VERIFY_PAGE: "mine/logoff_verify",
  MINE_LOGOFF_RESULT_PAGE: "mine/logoff_result",

  USER_ZELVO_PAGE: "activity/make_money",
  USER_EARLY_PUNCH: "activity/clock_early",
  USER_MY_RECORD: "activity/my_record",
  USER_GOODS_DETAIL_PAGE: "activity/goods_detail",
  USER_MINE_AWARD_PAGE: "mine/mine_award",
  USER_AWARD_ALL_LIST_PAGE: "award/award_all_list",
  USER_AWARD_ORDER_DETAIL_PAGE: "award/award_order_detail",
  USER_SHIPPING_ADDRESS_PAGE: "mine/shipping_address",
};

/**
 * An event that the host posts to the module, with its parameters. A path in place of the event is told to the API, as
 * other apps do; null stands for the parameters of the page.
 */
export type Outcome = [event: string, params: Parameters | null];

const school = (schoolName: string, schoolId: string): Outcome[] => [
  ["select_school_callback", { schoolName, schoolId, schoolType: "COLLEGE" }],
];

/** What the user can do on a native page, by button. */
export const nativeOutcomes: Record<string, Record<string, Outcome[]>> = {
  ME_REGISTER_SELECT_SCHOOL: { 浙江大学: school("浙江大学", "1001"), 杭州师范大学: school("杭州师范大学", "1002") },
  USER_CLIENT_OPEN_MINI_APP: { "Bind WeChat": [["/mrvWeChat/wechatNotice/bound", {}]] },
  USER_WORK_EVAL: { "Rate the job": [["/evaluateCenter/partJobEvaluation/add", null]] },
  USER_SELECT_ADDRESS: { "Choose an address": [["get_home_address_event", { isRefreshList: true }]] },
  USER_GOODS_CONFIRM_ORDER_PAGE: {
    Pay: [
      ["/sample/order", null],
      ["pay_order_success_notification", {}],
    ],
  },
};

/** The module's page behind a jump description {"jumpKey", "param", "jumpParam"}, or null for a native one. */
export function findTarget(jump: Parameters): { name: string; arguments: Parameters } | null {
  const name = (jumpKeys as Record<string, string>)[String(jump.jumpKey)];
  return name ? { name, arguments: parametersOf(jump) } : null;
}

export function parametersOf({ jumpParam, param }: Parameters): Parameters {
  return { ...readParameters(jumpParam), ...readParameters(param) };
}

/** Parameters come as the JSON text of a map, or of a list of {"key", "value"}. */
export function readParameters(text: unknown): Parameters {
  if (typeof text !== "string" || text === "") return {};
  try {
    const value = JSON.parse(text);
    if (!Array.isArray(value)) return typeof value === "object" && value !== null ? value : { params: value };
    return Object.fromEntries(value.map((entry) => [entry.key, entry.value]));
  } catch {
    return { params: text };
  }
}

import type { Id as JsonId } from "#json/json_safety";

/** An id as the page has it; of some things the server sends none. */
type Id = JsonId | null;

/** An application as the JSON text of its record. */
interface ApplicationText {
  paramJson: string;
}

/** The application that a page of the host does something about. */
interface NextStep {
  mainPartJobId: string;
  mainPartJobApplyId: string;
  virtualJobId: string;
}

/** The module's own pages that others open, by the key for which the host opens them, with the arguments that they read. */
export interface PageJumps {
  USER_PART_JOB_DETAIL_PAGE: {
    partJobId: Id;
    /** Jobs among which the user can swipe. */
    partJobList?: unknown;
    seckill?: 1;
    seckillTime?: unknown;
    /** Both make reading the job a paid task. */
    actId?: number;
    newBrowserJob?: 1;
  };
  CIRCLE_RECOMMEND_JOBS: { pageType: number; jobType?: number; circleCode: Id };
  USER_APPLY_SUCCESS: ApplicationText;
  CERT_APPLY_SUCCESS: ApplicationText;
  INTERVIEW_APPLY_SUCCESS: ApplicationText;
  APPLY_WAIT_PAY_PAGE: ApplicationText;
  APPLY_ORDER_PAGE: { applyId: Id };
  USER_JOB_APPLY_RECORD_LIST: { selectedIndex?: number };
  PUSH_USER_PART_JOB_APPLY_DETAIL_PAGE: {
    partJobApplyId: Id;
    partJobId: Id;
    scrollApplyStatus: boolean;
    scrollSimlarList: boolean;
    isToRecommend: boolean;
  };
  USER_MINE_RESUME_PAGE: object;
  BASE_INFO_DIALOG_PAGE: object;
  SELECT_JOB_INTENTION: { preferenceCityId: Id };
  USER_CERTIFICATION: { isModifyBaseInfo: boolean };
  MY_COLLECTION_PAGE: object;
  MINE_LOGOFF_VERIFY_PAGE: { phoneNum: string; logoffReason: string };
  MINE_LOGOFF_RESULT_PAGE: { isLogoffSuccess: boolean; failMsg?: string | null };
  USER_ZELVO_PAGE: object;
  USER_EARLY_PUNCH: object;
  USER_MY_RECORD: object;
  USER_GOODS_DETAIL_PAGE: { goodsId: Id; seckill: 0 | 1 };
  USER_MINE_AWARD_PAGE: object;
  USER_AWARD_ALL_LIST_PAGE: { data: string };
  USER_AWARD_ORDER_DETAIL_PAGE: { prizeWinId: Id };
  USER_SHIPPING_ADDRESS_PAGE: { fromType: 1; prizeWinId: Id };
}

/**
 * Every place that the module leads to by a key of its own, those of the host among them, with what is read there. Keys of
 * the server travel as they come.
 */
export interface Jumps extends PageJumps {
  USER_STATIC_PAGE: { targetUrl: string | null; canZoom?: false; title?: string };
  USER_CLIENT_OPEN_MINI_APP: { userName: string; path: string };
  USER_SELECT_TAB: { tabIndex: number };
  USER_SELECT_ADDRESS: { tabIndex: 1 };
  USER_CHOICE_CITY: object;
  ME_REGISTER_SELECT_SCHOOL: { schoolType: "COLLEGE"; showBaseTitle: true };
  WORK_MAP_PAGE: {
    longitude: unknown;
    latitude: unknown;
    jobTitle: string;
    destinationAddress: string | null;
    distance: unknown;
  };
  COMPANY_HOME_PAGE: { companyId: Id };
  COMPANY_FAMOUS_HOME_PAGE: { famousCompanyId: Id };
  USER_FAMOUS_JOB_LIST_PAGE: { brandId: Id };
  PRO_CERT_PAGE: NextStep & { certificationStatus: unknown; certificationType: unknown; wxPayAppId: string };
  ONLINE_INTERVIEW_PAGE: NextStep;
  USER_WORK_EVAL: object;
  USER_GOODS_CONFIRM_ORDER_PAGE: object;
  ME_ORDER_LIST_PAGE: object;
  POINT_GOLD_COIN_ACCOUNT: object;
  POINT_RED_PACKAGE_ACCOUNT: object;
  NEWER_WELFARE: object;
  SPEED_TASK_MAIN: object;
  SHOP_ANSWER_HOME: object;
  USER_TASK_DETAIL_PAGE: { taskBaseId: Id };
  USER_SETTING: object;
}

export type JumpKey = keyof Jumps;

/** Keys that lead somewhere without parameters. */
export type PlainJumpKey = { [K in JumpKey]: object extends Jumps[K] ? K : never }[JumpKey];

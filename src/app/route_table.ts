import { idle } from "#platform/lazy_code";
import { LazyPage, type PageView } from "./lazy_page";

const page = (load: () => Promise<PageView>) => new LazyPage(load);
const popUpPage = (load: () => Promise<PageView>) => new LazyPage(load, true);

/** A name that the host may open although its page doesn't exist yet. */
const notBuilt = null;

/** Every page of the module by the name under which the host opens it. */
export const routeTable: Readonly<Record<string, LazyPage | null>> = {
  "award/award_order_detail": notBuilt,
  "activity/clock_early": notBuilt,
  "apply/cert/applySuccess": notBuilt,
  "mine/shipping_address": notBuilt,
  "mine/mine_award": notBuilt,
  "award/award_all_list": notBuilt,
  "activity/my_record": notBuilt,
  "apply/cert/applyFailure": notBuilt,
  "activity/goods_detail": notBuilt,
  "activity/make_money": notBuilt,
  "job/work_detail": page(() => import("#pages/job_detail/work_detail_page").then((module) => module.WorkDetailPage)),
  "apply/interview/applySuccess": notBuilt,
  "apply/interview/applyFailure": notBuilt,
  "partJob/recommendRankList": notBuilt,
  "part_job/business_message": notBuilt,
  "job/job_archive": notBuilt,
  "partJob/new_rank_list": notBuilt,
  "partJob/virtual_invitation": notBuilt,
  "partJob/charity": notBuilt,
  "find/multi_youth": notBuilt,
  jobSquare: notBuilt,
  "partJob/assistant_dialog": notBuilt,
  "partJob/apply_result": notBuilt,
  "apply/applyFailure": notBuilt,
  "partJob/apply_order": notBuilt,
  "partJob/apply_pay": notBuilt,
  "mine/permission_list": page(() =>
    import("#pages/mine/permissions/permission_list_page").then((module) => module.PermissionListPage),
  ),
  "mine/permission_list_detail": page(() =>
    import("#pages/mine/permissions/permission_list_detail_page").then((module) => module.PermissionListDetailPage),
  ),
  "mine/collection": page(() =>
    import("#pages/mine/collection/my_collection_page").then((module) => module.MyCollectionPage),
  ),
  "mine/aboutUs": page(() => import("#pages/mine/about_us/about_us_page").then((module) => module.AboutUsPage)),
  "mine/jobApplyRecords": notBuilt,
  "mine/base_info_dialog_page": popUpPage(() =>
    import("#pages/resume/base_info/base_info_dialog_page").then((module) => module.BaseInfoDialogPage),
  ),
  "mine/my_resume": page(() => import("#pages/resume/my_resume/my_resume_page").then((module) => module.MyResumePage)),
  "mine/select_job_intention": page(() =>
    import("#pages/resume/job_preference/select_job_intention_page").then((module) => module.SelectJobIntentionPage),
  ),
  "mine/page": notBuilt,
  "mine/sign_detail": notBuilt,
  "mine/push_msg_manager": notBuilt,
  "mine/logoff_verify": notBuilt,
  "mine/logoff_remind": notBuilt,
  "mine/logoff_result": notBuilt,
  "user/certification": notBuilt,
  "message/system_notice_list": page(() =>
    import("#pages/message/system_notice/system_notice_page").then((module) => module.SystemNoticePage),
  ),
  "major_host/big_platform": notBuilt,
  coin_mall: notBuilt,
};

/** Loads the code of all pages one after the other, each when the phone has nothing better to do. */
export async function prefetchPages(): Promise<void> {
  for (const page of Object.values(routeTable)) {
    if (!page || page.view) continue;
    await idle();
    await page.load().catch(() => {}); // it will be tried again when the page is opened
  }
}

/*
 * Maps the names that the host uses to pages whose code is fetched on demand. Each entry pairs the
 * name of an exported view with an import function, and the helper's type parameter makes the
 * compiler check that the imported module has a view of that name. Building the table fetches
 * nothing: an import runs only when its page is loaded, be it by an opening or by the prefetch at
 * the end. Both go through the same LazyPage objects, so code that one of them has fetched serves
 * the other too.
 */
import { spareTime } from "#platform/lazy_code";
import { wait } from "#platform/time";
import { LazyPage, type PageView } from "./lazy_page";

/** By the name of its view, and where that is. */
const page = <N extends string>(view: N, load: () => Promise<Record<N, PageView>>, isPopUp = false) =>
  new LazyPage(async () => (await load())[view], isPopUp);

/** Every page of the module by the name under which the host opens it. */
export const routeTable: Readonly<Record<string, LazyPage>> = {
  "job/work_detail": page("WorkDetailPage", () => import("#pages/job_detail/work_detail_page")),

  "mine/my_resume": page("MyResumePage", () => import("#pages/resume/my_resume/my_resume_page")),
  "mine/base_info_dialog_page": page(
    "BaseInfoDialogPage",
    () => import("#pages/resume/base_info/base_info_dialog_page"),
    true,
  ),
  "mine/select_job_intention": page(
    "SelectJobIntentionPage",
    () => import("#pages/resume/job_preference/select_job_intention_page"),
  ),

  "job/job_archive": page("SecondaryJobPage", () => import("#pages/job_lists/archive/secondary_job_page")),

  "partJob/recommendRankList": page("HotRankPage", () => import("#pages/job_lists/boards/hot_rank_page")),

  "partJob/new_rank_list": page("RankListPage", () => import("#pages/job_lists/rankings/rank_list_page")),

  "partJob/virtual_invitation": page(
    "VirtualInvitationPage",
    () => import("#pages/job_lists/invitations/virtual_invitation_page"),
  ),

  "partJob/charity": page("CharityPage", () => import("#pages/job_lists/charity/charity_page")),

  "part_job/business_message": page(
    "BusinessMessagePage",
    () => import("#pages/job_lists/business_message/business_message_page"),
  ),

  jobSquare: page("JobSquarePage", () => import("#pages/job_square/square/job_square_page")),

  "find/multi_youth": page("MultiYouthPage", () => import("#pages/job_square/multi_youth/multi_youth_page")),

  "major_host/big_platform": page("MajorHostPage", () => import("#pages/job_square/major_host/major_host_page")),

  "partJob/apply_result": page("ApplyResultPage", () => import("#pages/apply/success/apply_result_page")),
  "apply/applyFailure": page("ApplyFailurePage", () => import("#pages/apply/failure/apply_failure_page")),

  "apply/cert/applySuccess": page("ApplyCertSuccessPage", () => import("#pages/apply/success/apply_cert_success_page")),
  "apply/cert/applyFailure": page("CertApplyFailurePage", () => import("#pages/apply/failure/cert_apply_failure_page")),

  "apply/interview/applySuccess": page(
    "ApplyInterviewSuccessPage",
    () => import("#pages/apply/success/apply_interview_success_page"),
  ),
  "apply/interview/applyFailure": page(
    "InterviewApplyFailurePage",
    () => import("#pages/apply/failure/interview_apply_failure_page"),
  ),

  "partJob/assistant_dialog": page(
    "AssistantDialogPage",
    () => import("#pages/apply/assistant/assistant_dialog_page"),
    true,
  ),

  "partJob/apply_order": page("ApplyOrderPage", () => import("#pages/apply/fee/apply_order_page")),
  "partJob/apply_pay": page("ApplyPayPage", () => import("#pages/apply/fee/apply_pay_page")),

  "mine/jobApplyRecords": page(
    "JobApplyRecordsPage",
    () => import("#pages/sign_up/apply_records/job_apply_records_page"),
  ),

  "mine/sign_detail": page("SignDetailPage", () => import("#pages/sign_up/sign_detail/sign_detail_page")),

  "mine/page": page("MinePage", () => import("#pages/mine/mine_page/mine_page")),

  "mine/push_msg_manager": page(
    "PushMsgManagerPage",
    () => import("#pages/mine/push_msg_manager/push_msg_manager_page"),
  ),

  "user/certification": page("CertificationPage", () => import("#pages/mine/certification/certification_page")),

  "mine/logoff_remind": page("LogoffRemindPage", () => import("#pages/mine/logoff/logoff_remind_page")),
  "mine/logoff_verify": page("LogoffVerifyPage", () => import("#pages/mine/logoff/logoff_verify_page")),
  "mine/logoff_result": page("LogoffResultPage", () => import("#pages/mine/logoff/logoff_result_page")),

  "mine/collection": page("MyCollectionPage", () => import("#pages/mine/collection/my_collection_page")),
  "mine/aboutUs": page("AboutUsPage", () => import("#pages/mine/about_us/about_us_page")),
  "mine/permission_list": page("PermissionListPage", () => import("#pages/mine/permissions/permission_list_page")),
  "mine/permission_list_detail": page(
    "PermissionListDetailPage",
    () => import("#pages/mine/permissions/permission_list_detail_page"),
  ),
  "message/system_notice_list": page(
    "SystemNoticePage",
    () => import("#pages/message/system_notice/system_notice_page"),
  ),

  "activity/make_money": page("MakeMoneyDetail", () => import("#pages/money/make_money_detail")),

  coin_mall: page("CoinMallPage", () => import("#pages/coin_mall/mall/coin_mall_page")),

  "activity/goods_detail": page("GoodsDetailPage", () => import("#pages/coin_mall/goods/goods_detail_page")),

  "award/award_all_list": page("AwardAllListPage", () => import("#pages/coin_mall/prizes/award_all_list_page")),
  "mine/mine_award": page("MineAwardPage", () => import("#pages/coin_mall/prizes/mine_award_page")),
  "award/award_order_detail": page(
    "AwardOrderDetailPage",
    () => import("#pages/coin_mall/prizes/award_order_detail_page"),
  ),

  "mine/shipping_address": page("ShippingAddressPage", () => import("#pages/coin_mall/address/shipping_address_page")),

  "activity/clock_early": page("ClockEarlyPage", () => import("#pages/coin_mall/early_check_in/clock_early_page")),
  "activity/my_record": page("MyRecordPage", () => import("#pages/coin_mall/early_check_in/my_record_page")),
};

/** Hosts load the module ahead of its first page: milliseconds in which that page is likely to be opened. */
const headStart = 500;

/** Loads the code of all pages one after the other, each when no page waits for anything. */
export async function prefetchPages(): Promise<void> {
  // Prefetching at once would compete with the first page for the connection and the main thread.
  // That page doesn't depend on this wait, as opening it calls load by itself.
  await wait(headStart);
  // The pages come in the order in which the table lists them, so job/work_detail is fetched first
  // and activity/my_record last. An entry that is moved up is therefore ready earlier.
  for (const page of Object.values(routeTable)) {
    // The view is set only once loading has succeeded. A page that is still loading passes this
    // check, but its load then hands back the promise under way instead of fetching a second time.
    if (page.view) continue;
    // Waiting anew before each page, not just once before the loop, lets a page that is opened in
    // the middle of the prefetch go ahead of the rest. If that was this very page, the load below
    // merely returns what is there.
    await spareTime();
    // Awaiting each load keeps the fetches from running side by side. Without the catch, one
    // failed import would end the loop and leave all later pages unfetched. A failed load also
    // clears its stored promise, which is why a later opening can fetch the code again.
    await page.load().catch(() => {}); // it will be tried again when the page is opened
  }
}

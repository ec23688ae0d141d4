import { spareTime } from "#platform/lazy_code";
import { wait } from "#platform/time";
import { LazyPage, type PageView } from "./lazy_page";

const page = (load: () => Promise<PageView>) => new LazyPage(load);
const popUpPage = (load: () => Promise<PageView>) => new LazyPage(load, true);

/** Every page of the module by the name under which the host opens it. */
export const routeTable: Readonly<Record<string, LazyPage>> = {
  "job/work_detail": page(async () => (await import("#pages/job_detail/work_detail_page")).WorkDetailPage),

  "mine/my_resume": page(async () => (await import("#pages/resume/my_resume/my_resume_page")).MyResumePage),
  "mine/base_info_dialog_page": popUpPage(
    async () => (await import("#pages/resume/base_info/base_info_dialog_page")).BaseInfoDialogPage,
  ),
  "mine/select_job_intention": page(
    async () => (await import("#pages/resume/job_preference/select_job_intention_page")).SelectJobIntentionPage,
  ),

  "job/job_archive": page(async () => (await import("#pages/job_lists/archive/secondary_job_page")).SecondaryJobPage),

  "partJob/recommendRankList": page(async () => (await import("#pages/job_lists/boards/hot_rank_page")).HotRankPage),

  "partJob/new_rank_list": page(async () => (await import("#pages/job_lists/rankings/rank_list_page")).RankListPage),

  "partJob/virtual_invitation": page(
    async () => (await import("#pages/job_lists/invitations/virtual_invitation_page")).VirtualInvitationPage,
  ),

  "partJob/charity": page(async () => (await import("#pages/job_lists/charity/charity_page")).CharityPage),

  "part_job/business_message": page(
    async () => (await import("#pages/job_lists/business_message/business_message_page")).BusinessMessagePage,
  ),

  jobSquare: page(async () => (await import("#pages/job_square/square/job_square_page")).JobSquarePage),

  "find/multi_youth": page(async () => (await import("#pages/job_square/multi_youth/multi_youth_page")).MultiYouthPage),

  "major_host/big_platform": page(
    async () => (await import("#pages/job_square/major_host/major_host_page")).MajorHostPage,
  ),

  "partJob/apply_result": page(async () => (await import("#pages/apply/success/apply_result_page")).ApplyResultPage),
  "apply/applyFailure": page(async () => (await import("#pages/apply/failure/apply_failure_page")).ApplyFailurePage),

  "apply/cert/applySuccess": page(
    async () => (await import("#pages/apply/success/apply_cert_success_page")).ApplyCertSuccessPage,
  ),
  "apply/cert/applyFailure": page(
    async () => (await import("#pages/apply/failure/cert_apply_failure_page")).CertApplyFailurePage,
  ),

  "apply/interview/applySuccess": page(
    async () => (await import("#pages/apply/success/apply_interview_success_page")).ApplyInterviewSuccessPage,
  ),
  "apply/interview/applyFailure": page(
    async () => (await import("#pages/apply/failure/interview_apply_failure_page")).InterviewApplyFailurePage,
  ),

  "partJob/assistant_dialog": popUpPage(
    async () => (await import("#pages/apply/assistant/assistant_dialog_page")).AssistantDialogPage,
  ),

  "partJob/apply_order": page(async () => (await import("#pages/apply/fee/apply_order_page")).ApplyOrderPage),
  "partJob/apply_pay": page(async () => (await import("#pages/apply/fee/apply_pay_page")).ApplyPayPage),

  "mine/jobApplyRecords": page(
    async () => (await import("#pages/sign_up/apply_records/job_apply_records_page")).JobApplyRecordsPage,
  ),

  "mine/sign_detail": page(async () => (await import("#pages/sign_up/sign_detail/sign_detail_page")).SignDetailPage),

  "mine/page": page(async () => (await import("#pages/mine/mine_page/mine_page")).MinePage),

  "mine/push_msg_manager": page(
    async () => (await import("#pages/mine/push_msg_manager/push_msg_manager_page")).PushMsgManagerPage,
  ),

  "user/certification": page(
    async () => (await import("#pages/mine/certification/certification_page")).CertificationPage,
  ),

  "mine/logoff_remind": page(async () => (await import("#pages/mine/logoff/logoff_remind_page")).LogoffRemindPage),
  "mine/logoff_verify": page(async () => (await import("#pages/mine/logoff/logoff_verify_page")).LogoffVerifyPage),
  "mine/logoff_result": page(async () => (await import("#pages/mine/logoff/logoff_result_page")).LogoffResultPage),

  "mine/collection": page(async () => (await import("#pages/mine/collection/my_collection_page")).MyCollectionPage),
  "mine/aboutUs": page(async () => (await import("#pages/mine/about_us/about_us_page")).AboutUsPage),
  "mine/permission_list": page(
    async () => (await import("#pages/mine/permissions/permission_list_page")).PermissionListPage,
  ),
  "mine/permission_list_detail": page(
    async () => (await import("#pages/mine/permissions/permission_list_detail_page")).PermissionListDetailPage,
  ),
  "message/system_notice_list": page(
    async () => (await import("#pages/message/system_notice/system_notice_page")).SystemNoticePage,
  ),

  "activity/make_money": page(async () => (await import("#pages/money/make_money_detail")).MakeMoneyDetail),

  coin_mall: page(async () => (await import("#pages/coin_mall/mall/coin_mall_page")).CoinMallPage),

  "activity/goods_detail": page(async () => (await import("#pages/coin_mall/goods/goods_detail_page")).GoodsDetailPage),

  "award/award_all_list": page(
    async () => (await import("#pages/coin_mall/prizes/award_all_list_page")).AwardAllListPage,
  ),
  "mine/mine_award": page(async () => (await import("#pages/coin_mall/prizes/mine_award_page")).MineAwardPage),
  "award/award_order_detail": page(
    async () => (await import("#pages/coin_mall/prizes/award_order_detail_page")).AwardOrderDetailPage,
  ),

  "mine/shipping_address": page(
    async () => (await import("#pages/coin_mall/address/shipping_address_page")).ShippingAddressPage,
  ),

  "activity/clock_early": page(
    async () => (await import("#pages/coin_mall/early_check_in/clock_early_page")).ClockEarlyPage,
  ),
  "activity/my_record": page(async () => (await import("#pages/coin_mall/early_check_in/my_record_page")).MyRecordPage),
};

/** Hosts load the module ahead of its first page: milliseconds in which that page is likely to be opened. */
const headStart = 500;

/** Loads the code of all pages one after the other, each when no page waits for anything. */
export async function prefetchPages(): Promise<void> {
  await wait(headStart);
  for (const page of Object.values(routeTable)) {
    if (page.view) continue;
    await spareTime();
    await page.load().catch(() => {}); // it will be tried again when the page is opened
  }
}

export interface Sample {
  title: string;
  arguments?: unknown;
}

const jobIds = (first: number, count: number) =>
  JSON.stringify(Array.from({ length: count }, (_, index) => String(first + index)));

/** An application as the host hands it to the page that tells what came of it. */
const application = (applyId: number, jobId = 1001) => ({
  paramJson: JSON.stringify({ mainPartJobApplyId: `${applyId}`, mainPartJobId: `${jobId}`, virtualJobId: "9001" }),
});

/** All pages of the module by feature and route name, each with the sample arguments that it can be opened with. */
export const pages: Record<string, Record<string, Sample[]>> = {
  "Job square": {
    jobSquare: [{ title: "Job square" }],
    "find/multi_youth": [{ title: "Curated jobs" }],
    "major_host/big_platform": [{ title: "Live-stream hosts", arguments: { tagIds: "1" } }],
  },
  Job: {
    "job/work_detail": [
      { title: "Job", arguments: { partJobId: "1001" } },
      {
        title: "Job among others, to swipe",
        arguments: { partJobId: "1002", partJobList: jobIds(1001, 20), requestParams: "{}" },
      },
      { title: "Job with every kind of component", arguments: { partJobId: "2001" } },
      { title: "Job on white", arguments: { partJobId: "2002" } },
      { title: "Online job", arguments: { partJobId: "2003" } },
      { title: "Job of a famous enterprise", arguments: { partJobId: "2004" } },
      { title: "Job as a web page", arguments: { partJobId: "2005" } },
      { title: "Job with pictures under the bar", arguments: { partJobId: "2006" } },
      { title: "Flash-sale job", arguments: { partJobId: "2007", seckill: 1 } },
      { title: "Job without data", arguments: { partJobId: "1001", workDetailData: null } },
    ],
  },
  "Job lists": {
    "partJob/recommendRankList": [
      { title: "Hot jobs of a school", arguments: { pageType: 2, jobType: 2, circleCode: "3301" } },
      { title: "Hot jobs of a business circle", arguments: { pageType: 3, jobType: 2, circleCode: "501" } },
    ],
    "partJob/new_rank_list": [
      { title: "Rankings of a label", arguments: { rankingType: "4", labelId: "1" } },
      { title: "A single ranking", arguments: { rankingType: "5", labelId: "2" } },
    ],
    "job/job_archive": [
      { title: "Job category", arguments: { classificationId: 1, classificationName: "热门兼职" } },
      {
        title: "Job category, at one of its tabs",
        arguments: { classificationId: 1, secondClassId: 104, classificationName: "热门兼职" },
      },
      { title: "Job category without jobs", arguments: { classificationId: 2, classificationName: "其他兼职" } },
    ],
    "partJob/virtual_invitation": [{ title: "Invitations of the day" }],
    "partJob/charity": [{ title: "Public welfare" }],
    "part_job/business_message": [
      { title: "Message to the employer", arguments: { mainPartJobId: 1001, jobApplyIds: "5001" } },
      {
        title: "The same, written before",
        arguments: { mainPartJobId: 1001, jobApplyIds: "5001,5002", message: "我有健康证，周末全天都可以上班。" },
      },
    ],
  },
  Applying: {
    "partJob/apply_result": [
      { title: "Application sent: online job", arguments: application(5101) },
      { title: "Application sent: job nearby", arguments: application(5102) },
      { title: "Application sent: only by chat", arguments: application(5103) },
      { title: "Application sent: the employer has a form", arguments: application(5201) },
      { title: "Application sent: course, with every further step", arguments: application(5104, 1004) },
    ],
    "apply/applyFailure": [
      {
        title: "Application refused: job nearby",
        arguments: { failureMsg: "年龄不符合要求", partJobId: 1001, jobLineType: 2 },
      },
      { title: "Application refused", arguments: { failureMsg: "该职位已招满", partJobId: 1001 } },
    ],
    "apply/cert/applySuccess": [{ title: "Certified application sent", arguments: application(5111) }],
    "apply/cert/applyFailure": [
      { title: "Certification wanted", arguments: application(5112) },
      { title: "Certification refused", arguments: application(5113) },
      { title: "Certification passed meanwhile", arguments: application(5111) },
    ],
    "apply/interview/applySuccess": [{ title: "Interview passed", arguments: application(5121) }],
    "apply/interview/applyFailure": [
      { title: "Interview to be done", arguments: application(5122) },
      { title: "Interview without a result yet", arguments: application(5123) },
      { title: "Interview passed meanwhile", arguments: application(5121) },
    ],
    "partJob/apply_pay": [
      { title: "Fee to pay", arguments: { paramJson: '{"applyId":5101}' } },
      { title: "Fee to pay within hours", arguments: { paramJson: '{"applyId":5102}' } },
      { title: "Fee to pay within seconds", arguments: { paramJson: '{"applyId":5103}' } },
    ],
    "partJob/apply_order": [
      { title: "Order of a fee, paid", arguments: { applyId: 5104 } },
      { title: "Order of a fee, cancelled", arguments: { applyId: 5105 } },
      { title: "Order of a fee, out of time", arguments: { applyId: 5106 } },
      { title: "Order of a fee, paid back", arguments: { applyId: 5107 } },
    ],
    "partJob/assistant_dialog": [
      { title: "Employer's form", arguments: { applyId: 5201, isManualOperation: true } },
      { title: "Employer's form, all known", arguments: { applyId: 5202, isManualOperation: true } },
      { title: "Employer's form, nothing to ask", arguments: { applyId: 1, isManualOperation: true } },
    ],
  },
  "My applications": {
    "mine/jobApplyRecords": [{ title: "My applications", arguments: { selectedIndex: 0 } }],
    "mine/sign_detail": [
      { title: "Application sent", arguments: { partJobApplyId: 5001 } },
      { title: "Application with an interview on site", arguments: { partJobApplyId: 5002 } },
      { title: "Application with a fee to pay", arguments: { partJobApplyId: 5101 } },
      { title: "Application accepted", arguments: { partJobApplyId: 5004 } },
      { title: "Application in the queue", arguments: { partJobApplyId: 5005 } },
      { title: "Application refused, at similar jobs", arguments: { partJobApplyId: 5010, isToRecommend: true } },
    ],
  },
  Resume: {
    "mine/my_resume": [{ title: "My resume" }],
    "mine/base_info_dialog_page": [
      { title: "Basic information prompt", arguments: { sex: "OTHER", anonymSwitch: true } },
      {
        title: "The same, cloud resume authorised",
        arguments: { sex: "OTHER", anonymSwitch: true, isAuthorize: "true" },
      },
    ],
    "mine/select_job_intention": [{ title: "Job intention", arguments: { preferenceCityId: 33 } }],
  },
  Mine: {
    "mine/page": [{ title: "Mine" }],
    "mine/collection": [{ title: "My collection" }],
    "message/system_notice_list": [{ title: "System notices" }],
    "user/certification": [{ title: "Real-name certification", arguments: { isModifyBaseInfo: false } }],
    "mine/push_msg_manager": [{ title: "Push messages" }],
    "mine/permission_list": [{ title: "Permissions" }],
    "mine/permission_list_detail": [
      {
        title: "One permission",
        arguments: {
          name: "permissionCamera",
          title: "相机",
          desc: "用于拍摄头像、健康证和简历图片",
          state: "0",
          sectionId: 2,
        },
      },
    ],
    "mine/logoff_remind": [{ title: "Cancel the account", arguments: { LOG_OFF: "13800138000" } }],
    "mine/logoff_verify": [
      {
        title: "Cancel the account: its code is 123456",
        arguments: { phoneNum: "13800138000", logoffReason: "不再需要" },
      },
    ],
    "mine/logoff_result": [
      { title: "Account cancelled", arguments: { isLogoffSuccess: true } },
      { title: "Account not cancelled", arguments: { isLogoffSuccess: false, failMsg: "你还有未完成的报名" } },
    ],
    "mine/aboutUs": [{ title: "About us" }],
  },
  "Making money": {
    "activity/make_money": [
      { title: "Make money" },
      { title: "Make money, for a newcomer", arguments: { sampleUser: "newcomer" } },
    ],
  },
  "Coin mall": {
    coin_mall: [{ title: "Coin mall" }],
    "activity/goods_detail": [
      { title: "Goods with options", arguments: { goodsId: 301, seckill: 0 } },
      { title: "Goods for coins", arguments: { goodsId: 302, seckill: 0 } },
      { title: "Goods at a reduced price", arguments: { goodsId: 303, seckill: 0 } },
      { title: "Goods with a surprise price to come", arguments: { goodsId: 304, seckill: 0 } },
      { title: "Goods at a surprise price", arguments: { goodsId: 305, seckill: 0 } },
      { title: "Goods that are sold out", arguments: { goodsId: 306, seckill: 0 } },
      { title: "Goods that the user has had", arguments: { goodsId: 307, seckill: 0 } },
      { title: "Flash sale of the day", arguments: { goodsId: 401, seckill: 1 } },
      { title: "Flash sale that is about to begin", arguments: { goodsId: 402, seckill: 1 } },
      { title: "Flash sale that is on", arguments: { goodsId: 403, seckill: 1 } },
      { title: "Flash sale that is over", arguments: { goodsId: 404, seckill: 1 } },
    ],
    "award/award_all_list": [
      {
        title: "Prize pool",
        arguments: {
          data: JSON.stringify({
            data: ["马克杯", "蓝牙耳机", "双肩背包", "手机话费 30 元"].map((name, index) => ({
              name,
              desc: "抽奖即有机会获得",
              image: `/pictures/goods/${index}.webp`,
            })),
          }),
        },
      },
    ],
    "mine/mine_award": [{ title: "My prizes" }],
    "award/award_order_detail": [
      { title: "Goods to claim", arguments: { prizeWinId: 701 } },
      { title: "Goods on their way", arguments: { prizeWinId: 711 } },
      { title: "Prize with a code", arguments: { prizeWinId: 712 } },
      { title: "Expired prize", arguments: { prizeWinId: 717 } },
    ],
    "mine/shipping_address": [{ title: "Shipping address", arguments: { fromType: 1, prizeWinId: 701 } }],
  },
  "Early check-in": {
    "activity/clock_early": [{ title: "Early check-in" }],
    "activity/my_record": [{ title: "Early check-in record" }],
  },
};

/*
 * Answers for earning coins: watching videos, looking at jobs, signing in, small tasks and
 * surveys. Progress is kept in two places: the user record holds coins, watched videos and the
 * sign-in, while a list per session holds the jobs looked at. The handlers under paths change this
 * state, and the group answers read it to show how far the user has come. Limits are enforced
 * where coins are added, not where progress is shown.
 */
import { type Answer, type Feature, refuse } from "../answer";
import { perSession } from "../session";
import { userOf } from "../user/user";
import { ad, newcomer, videoTask } from "./activity";
import { sampleJobPage } from "./samples/jobs";

const coinsPerJob = 30;
const jobsOfTheDay = 5;
/**
 * Sent out with the video task and expected back when a video is finished; any other type is
 * refused there.
 */
const videoTaskType = 10;

/**
 * Ids of the jobs already paid for; the length of the list is also the progress of the day's task.
 */
const browsed = perSession(() => [] as number[]);

/**
 * The amounts are worked out from the number of jobs: after two of them, currentMoney is "60" and
 * totalMoney "150".
 */
const coinsForJobs: Answer = (_form, session) => {
  const browsedJobs = browsed(session);
  return {
    totalMoney: String(jobsOfTheDay * coinsPerJob),
    currentMoney: String(browsedJobs.length * coinsPerJob),
    totalCnt: jobsOfTheDay,
    currentCnt: browsedJobs.length,
    partJobIds: browsedJobs,
    noticeSeconds: 20,
    browserSeconds: 10,
  };
};

/**
 * The reward shown is for the whole series, the coins of one video times the number of videos,
 * whereas finishing a video pays out the coins of one.
 */
const coinTasks: Answer = (_form, session) => ({
  coinTaskList: [
    {
      ...videoTask,
      type: videoTaskType,
      title: "看视频赚金币",
      finishCnt: userOf(session).watchedVideos,
      rewardCoin: videoTask.coinAmount * videoTask.totalCnt,
    },
  ],
});

const bubbles: Answer = ({ hasAlipay }, session) => {
  const { coinAmount, totalCnt } = videoTask;
  // The video bubble goes away once the last video is watched, at the same count at which the
  // finish call starts to refuse. The resume bubble depends on what the page tells about Alipay.
  const coins = [
    { taskType: 4, title: "看视频", rewardDesc: `+${coinAmount}`, show: userOf(session).watchedVideos < totalCnt },
    { taskType: 2, title: "看职位", rewardDesc: `+${coinsPerJob}`, show: true },
    { taskType: 10, title: "早起打卡", rewardDesc: "+88", show: true },
    { taskType: 9, title: "授权简历", rewardDesc: "+50", show: Boolean(hasAlipay) },
  ];
  return { bubbleList: coins };
};

const speech: Answer = () => ({
  showTime: 4,
  intervalsTime: 2,
  bubbleContentList: [
    { id: 1, noticeContent: "今天的金币还没领完哦～" },
    { id: 2, noticeContent: "连续签到 7 天有神秘礼包", noticeImg: "/pictures/goods/2.webp" },
    { id: 3, noticeContent: "看看职位，边找兼职边赚金币" },
  ],
});

const smallTasks: Answer = () => ({
  isEnd: true,
  results: [
    { taskBaseId: "7001", name: "填写就餐习惯调研", quantity: 500, applyCnt: 137, salaryDesc: "3.5元" },
    { taskBaseId: "7002", name: "体验新版地图反馈", quantity: 200, applyCnt: 58, salaryDesc: "6元" },
    { taskBaseId: "7003", name: "撰写短视频配音稿", quantity: 80, applyCnt: 41, salaryDesc: "15元" },
  ].map((task, index) => ({ ...task, logoUrl: `/pictures/logos/${index}.webp` })),
});

/**
 * The sign-in counts only while the user is logged in, so the guide shows it as open again after a
 * logout even though the user record still has it.
 */
const signGuide: Answer = (form, session) => {
  const { isNewcomer, hasSignedIn } = userOf(session);
  const users = [
    { name: "陈**", money: "5.20" },
    { name: "周**", money: "12.00" },
    { name: "林**", money: "8.80" },
  ].map((user, index) => ({ ...user, headImg: `/pictures/people/${index}.webp` }));
  return {
    appSignGuideVO: { signCoin: 20, totalSignCoin: "3000", isNewcomer, sign: session.isLoggedIn && hasSignedIn, users },
    newComerEntranceVO: newcomer(form, session),
  };
};

/**
 * The position in the list becomes both the id and the end of the link, so a survey put in the
 * middle renumbers those after it.
 */
const surveys = [
  { loi: 6, payout: "5.20" },
  { loi: 12, payout: "9.80" },
  { loi: 9, payout: "7.15" },
  { loi: 20, payout: "16.00" },
  { loi: 4, payout: "2.60" },
  { loi: 15, payout: "11.30" },
].map((survey, index) => ({ ...survey, id: String(index), href_new: `https://example.com/survey/${index}` }));

const signInAsNewcomer: Answer = (_form, session) => {
  // The sign guide reads this mark, so it has to be set for the guide to show the sign-in as done.
  userOf(session).hasSignedIn = true;
  return { money: "1.88" };
};

export const money: Feature = {
  paths: {
    "/taskThird/ad/config/sigmob": () => ad,
    "/activityCenter/coin/activity/task/finish": ({ type }, session) => {
      const user = userOf(session);
      // Equality is enough because the count goes up by one here and stops at the total.
      const isOver = user.watchedVideos === videoTask.totalCnt;
      if (Number(type) !== videoTaskType || isOver) return refuse("今日奖励已领完");
      // The count and the coins move together, after the check, so a refused call changes neither.
      user.watchedVideos++;
      user.coins += videoTask.coinAmount;
      return null;
    },
    "/activityCenter/zelvo/risk/control/riskCheck": () => null,
    "/activityCenter/zelvo/app/newComer/sign": signInAsNewcomer,
    "/activityCenter/zelvo/app/ios/newComer/sign": signInAsNewcomer,
    "/taskThird/make/cpx/list": () => ({ status: "success", surveys }),

    /** The host itself tells which jobs were looked at for long enough. */
    "/sample/browsed": ({ partJobId }, session) => {
      const browsedJobs = browsed(session);
      // A repeated job or a sixth one is passed over without an error, so a job pays once and the
      // task brings at most 5 times 30, or 150 coins, in a session.
      if (browsedJobs.includes(Number(partJobId)) || browsedJobs.length === jobsOfTheDay) return;
      browsedJobs.push(Number(partJobId));
      userOf(session).coins += coinsPerJob;
    },
    "/sample/user": ({ isNewcomer }, session) => {
      // The form holds text, so only the exact word "true" makes the user a newcomer.
      userOf(session).isNewcomer = isNewcomer === "true";
    },
  },
  groups: {
    1071: coinTasks,
    1112: smallTasks,
    1116: bubbles,
    1117: speech,
    1118: coinsForJobs,
    // Sixty jobs with 1601 as the first id, paged by the form.
    1166: (form) => sampleJobPage(form, 60, 1601),
    1218: signGuide,
  },
};

import { type Answer, refuse } from "../../answer";
import type { Session } from "../../session";
import { feeFacts, feeJob, orderOf, secondsLeft } from "../fee_orders";
import { sampleJob } from "../samples/jobs";
import { type Application, findApplication, timeAfterApplying } from "./applications";
import { stages } from "./stages";

const reasons = [
  "时间冲突，去不了了",
  "找到更合适的工作",
  "距离太远",
  "商家一直没有回复",
  "薪资和描述不符",
  "其他原因",
];

/** One application, as its page shows it. */
export const signUpDetail: Answer = ({ partJobApplyId }, session) => {
  const application = findApplication(partJobApplyId, session);
  if (!application) return refuse("报名不存在");
  const { id, partJobId, stage, contactWay } = application;
  const { secondStatus, title, description, steps } = stages[stage];
  const job = jobOf(application, session);
  return {
    partJobApplyId: id,
    partJobId,
    partJob: { ...job, memberType: 0 },
    company: { companyId: 88, companyName: job.companyName, logo: job.companyLogo },
    salaryRange: job.salaryRange,
    isOnlineJob: job.jobLineType === 1,
    secondStatus,
    evaluationStatus: stage === "reviewed" ? 20 : 10,
    statusExplain: title,
    statusDesc: description,
    applyRecords: [...steps, "报名已提交"].map((recordTypeValue, index) => ({
      recordTypeValue,
      createTime: timeAfterApplying(application, (steps.length - index) * 17),
    })),
    failedReasons: reasons,
    partJobContactWay: contactWay,
    partJobContactNo: contactWay === 0 ? null : "13800138000",
    showContact: true,
    userApplyOrderVO: feeOf(application, session),
    bizShowConfig: interviewOf(application),
  };
};

/** The job that was applied for; fees have one of their own. */
export function jobOf({ id, partJobId }: Application, session: Session) {
  const job = sampleJob(partJobId);
  return orderOf(id, session) ? { ...job, ...feeJob, partJobId, title: feeJob.partJobTitle } : job;
}

function feeOf({ id }: Application, session: Session) {
  const order = orderOf(id, session);
  if (!order) return null;
  const { payStatusV1 } = order;
  const payTime = payStatusV1 === 20 ? "" : feeFacts.payTime;
  return { payStatusV1, price: feeFacts.payAmount, payTime, orderPayRemainTime: secondsLeft(order) };
}

const hour = 3_600_000;

function interviewOf({ id, stage, isFarAway = false, hasOnlineInterview }: Application) {
  if (hasOnlineInterview) return { bizCode: "applyInterview", bizData: { onlineInterviewStatus: 30 } };
  if (stage !== "interview" && stage !== "arrived") return null;
  const startTimestamp = Math.ceil(Date.now() / (24 * hour)) * 24 * hour + 6 * hour;
  return {
    bizCode: "applyInterview",
    bizData: {
      offlineAppointmentStatus: stage === "interview" ? 30 : 40,
      signInProcessMaterial: "/pictures/posters/2.webp",
      appointmentDetail: {
        id: id * 10,
        address: isFarAway ? "嘉兴市南湖区中环南路 1882 号" : "西湖区文三路 269 号华星大厦 6 楼",
        longitude: 120.1244,
        latitude: 30.2777,
        startTimestamp,
        endTimestamp: startTimestamp + 2 * hour,
        distance: isFarAway ? "82km" : "3.2km",
        distanceType: isFarAway ? 3 : 1,
        paidAppointment: isFarAway ? 0 : 1,
      },
    },
  };
}

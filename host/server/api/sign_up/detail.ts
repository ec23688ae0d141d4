/*
 * Answers the page of a single application. The stage of the application found for the user
 * selects the texts in `stages`, sampleJob rebuilds the job from its id, and the fee order and
 * interview are looked up alongside. An unknown id is refused before anything else is read.
 */
import { distanceTo } from "../../../way";
import { type Answer, refuse } from "../../answer";
import { timeText } from "../../time_text";
import { type Application, contactNoOf } from "../../user/applications";
import { userOf } from "../../user/user";
import { feeOrderOf } from "../fee_orders";
import { sampleJob } from "../samples/jobs";
import { stages } from "./stages";

const reasons = [
  "时间冲突，去不了了",
  "找到更合适的工作",
  "距离太远",
  "商家一直没有回复",
  "薪资和描述不符",
  "其他原因",
];

const minute = 60_000;
const hour = 60 * minute;

/** One application, as its page shows it. */
export const signUpDetail: Answer = ({ partJobApplyId }, session) => {
  const application = userOf(session).applications.find(partJobApplyId);
  if (!application) return refuse("报名不存在");
  const { id, partJobId, stage, contactWay, appliedAt, movedAt } = application;
  const { secondStatus, title, description, steps } = stages[stage];
  const job = sampleJob(partJobId);
  // The records run latest first and end with the submission. Each lies 17 minutes after the one
  // below it, but never in the future: two steps give 34, 17 and 0 minutes after applying. If
  // `movedAt` is set, it replaces the time of the newest record.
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
      createTime: timeText(
        (index === 0 && movedAt) || Math.min(appliedAt + (steps.length - index) * 17 * minute, Date.now()),
      ),
    })),
    failedReasons: reasons,
    partJobContactWay: contactWay,
    partJobContactNo: contactNoOf(application),
    showContact: true,
    userApplyOrderVO: feeOrderOf(id, session),
    bizShowConfig: interviewOf(application),
  };
};

const interviewPlaces = {
  near: { address: "西湖区古墩路 588 号 6 楼", latitude: 30.2963, longitude: 120.1084 },
  far: { address: "嘉兴市南湖区中环南路 1882 号", latitude: 30.745, longitude: 120.79 },
};

function interviewOf({ id, stage, isFarAway = false, hasOnlineInterview }: Application) {
  // Checked before the stage, so an online interview shows up whatever the stage is.
  if (hasOnlineInterview) return { bizCode: "applyInterview", bizData: { onlineInterviewStatus: 30 } };
  if (stage !== "interview" && stage !== "arrived") return null;
  // Rounds up to a UTC midnight and adds six hours, which is 14:00 in China. The start is
  // therefore at least 6 and less than 30 hours ahead, and it moves on with each day.
  const startTimestamp = Math.ceil(Date.now() / (24 * hour)) * 24 * hour + 6 * hour;
  const place = isFarAway ? interviewPlaces.far : interviewPlaces.near;
  return {
    bizCode: "applyInterview",
    bizData: {
      offlineAppointmentStatus: stage === "interview" ? 30 : 40,
      signInProcessMaterial: "/pictures/posters/2.webp",
      appointmentDetail: {
        id: id * 10,
        ...place,
        startTimestamp,
        endTimestamp: startTimestamp + 2 * hour,
        distance: distanceTo(place.latitude, place.longitude),
        distanceType: isFarAway ? 3 : 1,
        paidAppointment: isFarAway ? 0 : 1,
      },
    },
  };
}

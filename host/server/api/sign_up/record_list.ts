import type { Answer } from "../../answer";
import type { Session } from "../../session";
import { type Application, applications } from "./applications";
import { jobOf } from "./detail";
import { stages } from "./stages";

/** One page of the user's applications, by tab, kind of job and time. */
export const recordList: Answer = (form, session) => {
  const { pageNum = "1", pageSize = "20", jobType = "", timeEnum = "", queryType = "" } = form;
  const found = applications(session).filter(
    (application) =>
      ["", stages[application.stage].tab].includes(queryType) &&
      ["", String(application.jobType)].includes(jobType) &&
      (timeEnum === "" || application.daysAgo < Number(timeEnum)),
  );
  const end = Number(pageNum) * Number(pageSize);
  const results = found.slice(end - Number(pageSize), end).map((application) => recordOf(application, session));
  return { pageNum, pageSize, totalCount: found.length, hasNext: end < found.length, results };
};

function recordOf(application: Application, session: Session) {
  const { id, partJobId, stage, jobType, contactWay, isContacted } = application;
  const job = jobOf(application, session);
  return {
    partJobApplyId: id,
    partJobId,
    companyAccountId: 88,
    companyName: job.companyName,
    secondStatus: stages[stage].secondStatus,
    evaluationStatus: stage === "reviewed" ? 20 : 10,
    partJobTitle: job.title,
    salaryRange: job.salaryRange,
    partJobAddressDetail: job.distance === null ? null : job.addressDetail,
    distance: job.distance,
    jobType,
    partJobContactWay: contactWay,
    partJobContactNo: contactWay === 0 ? null : "13800138000",
    userContacted: isContacted,
    showContact: true,
  };
}

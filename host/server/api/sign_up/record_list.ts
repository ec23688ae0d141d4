/*
 * Lists the user's applications, narrowed by tab, job type and age. The stage decides the tab
 * through `stages`, and recordOf rebuilds each job on the page from its id. Without a login
 * nothing passes the filter, so the total is 0 as well.
 */
import type { Answer } from "../../answer";
import { type Application, contactNoOf } from "../../user/applications";
import { userOf } from "../../user/user";
import { sampleJob } from "../samples/jobs";
import { stages } from "./stages";

const day = 86_400_000;

/** One page of the user's applications, by tab, kind of job and time. */
export const recordList: Answer = (form, session) => {
  // An empty text means no restriction, which is why the checks below accept either "" or the
  // application's own value. `timeEnum` is a number of days: 7 keeps what is less than 7 × 24
  // hours old.
  const { pageNum = "1", pageSize = "20", jobType = "", timeEnum = "", queryType = "" } = form;
  const found = userOf(session).applications.all.filter(
    (application) =>
      session.isLoggedIn &&
      ["", stages[application.stage].tab].includes(queryType) &&
      ["", String(application.jobType)].includes(jobType) &&
      (timeEnum === "" || Date.now() - application.appliedAt < Number(timeEnum) * day),
  );
  const end = Number(pageNum) * Number(pageSize);
  const results = found.slice(end - Number(pageSize), end).map(recordOf);
  return { pageNum, pageSize, totalCount: found.length, hasNext: end < found.length, results };
};

/**
 * Online jobs have a null distance, and their address is left out for that reason.
 */
function recordOf(application: Application) {
  const { id, partJobId, stage, jobType, contactWay, isContacted } = application;
  const job = sampleJob(partJobId);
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
    partJobContactNo: contactNoOf(application),
    userContacted: isContacted,
    showContact: true,
  };
}

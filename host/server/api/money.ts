import type { Answer, Feature } from "../answer";
import { perSession } from "../session";
import { earn } from "./activity";
import { sampleJobPage } from "./samples/jobs";

const coinsPerJob = 30;
const jobsOfTheDay = 5;

const store = perSession(() => ({ browsedJobs: [] as number[] }));

const coinsForJobs: Answer = (_form, session) => {
  const { browsedJobs } = store(session);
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

export const money: Feature = {
  paths: {
    /** The host itself tells which jobs were looked at for long enough. */
    "/host/browsed": ({ partJobId }, session) => {
      const { browsedJobs } = store(session);
      if (browsedJobs.includes(Number(partJobId)) || browsedJobs.length === jobsOfTheDay) return;
      browsedJobs.push(Number(partJobId));
      earn(session, coinsPerJob);
    },
  },
  groups: {
    1118: coinsForJobs,
    1166: (form) => sampleJobPage(form, 60, 1601),
  },
};

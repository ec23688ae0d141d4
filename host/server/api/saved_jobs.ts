/*
 * Pages through the job ids saved by the user and rebuilds each job with sampleJob; without a
 * login the list is empty and its total 0.
 */
import type { Feature } from "../answer";
import { userOf } from "../user/user";
import { sampleJob } from "./samples/jobs";

export const savedJobs: Feature = {
  groups: {
    1175: ({ pageNum = "1", pageSize = "20" }, session) => {
      const partJobIds = session.isLoggedIn ? userOf(session).savedJobs.partJobIds : [];
      const end = Number(pageNum) * Number(pageSize);
      const results = partJobIds.slice(end - Number(pageSize), end).map(sampleJob);
      return { pageNum, pageSize, totalCount: partJobIds.length, results, isEnd: end >= partJobIds.length };
    },
  },
};

import type { Answer, Answers } from "../answer";
import { assets, banners, newcomer, plays, videoTasks } from "./activity";
import { furtherJobIds } from "./job_detail/index";
import { account } from "./resume";
import { sampleJobPage } from "./samples/jobs";

/** Answers by group id; the form is the group's business parameters. One line for each feature. */
const groups: Record<number, Answer> = {
  1196: account,
  1195: furtherJobIds,
  1175: (form) => sampleJobPage(form, 27, 1401), // saved jobs
  1119: assets,
  1141: videoTasks,
  1140: newcomer,
  1215: newcomer,
  1216: plays,
  1074: banners("banners", 3), // "mine" tab
  1226: banners("banners", 1, 3), // applications
  1219: banners("icons", 4), // tasks that pay coins
};

interface RequestedGroup {
  groupId: number;
  bizParam?: Record<string, string>;
}

export const moduleGroups: Answers = {
  "/plate/general/module/list": ({ param }, session) =>
    (JSON.parse(param ?? "[]") as RequestedGroup[]).flatMap(({ groupId, bizParam = {} }) => {
      const answer = groups[groupId];
      if (!answer) return [];
      const envelope = { code: 200, success: true, msg: "", data: answer(bizParam, session) };
      return [{ groupId, dataJson: JSON.stringify(envelope) }];
    }),
};

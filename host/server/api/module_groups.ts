import type { Answer, Answers } from "../answer";
import { furtherJobIds } from "./job_detail/index";
import { account } from "./resume";
import { sampleJobPage } from "./samples/jobs";

/** Answers by group id; the form is the group's business parameters. One line for each feature. */
const groups: Record<number, Answer> = {
  1196: account,
  1195: furtherJobIds,
  1175: (form) => sampleJobPage(form, 27, 1401), // saved jobs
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

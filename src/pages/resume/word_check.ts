import { serverErrorText } from "../../http/base_response";
import { UKToast } from "../../kit/toast";
import { reportError } from "../../platform/errors";
import type { PageContext } from "../../platform/page_context";
import { ResumeService } from "./service";

interface Options {
  /** Whether an answer without any list of words counts as clean. */
  trustsMissingList?: boolean;
}

/** Whether a text is free of sensitive words and may be saved. When it isn't, the user is told why. */
export async function passesWordCheck(
  text: string,
  page: PageContext,
  { trustsMissingList = true }: Options = {},
): Promise<boolean> {
  const problem = await findProblem(text, trustsMissingList);
  if (problem) UKToast.show(problem, page);
  return !problem;
}

async function findProblem(text: string, trustsMissingList: boolean): Promise<string | null> {
  try {
    const { success, data } = await ResumeService.checkBadWork(text);
    if (success !== true) return "Nobnob开小差啦，请稍后重试";
    const isClean = data ? data.length === 0 : trustsMissingList;
    return isClean ? null : "输入文字存在敏感词，请重新输入";
  } catch (error) {
    reportError(error);
    return serverErrorText;
  }
}

import type { BaseResponse } from "#http/base_response";
import { serverErrorText } from "#http/base_response";
import { type Question, showInputAlert } from "#kit/form/input_alert_view";
import { type Save, saveAndTell } from "#kit/form/save_and_tell";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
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

/** Saves what holds texts of the user, and says so: nothing is sent, and null given, when they hold sensitive words. */
export async function saveChecked(texts: string, save: Save, page: PageContext): Promise<BaseResponse | null> {
  return (await passesWordCheck(texts, page)) ? saveAndTell(save, page) : null;
}

/** Asks the user for one short text without sensitive words. */
export function askForText(question: Omit<Question, "check">, page: PageContext): Promise<string | undefined> {
  const check: Question["check"] = (text) => passesWordCheck(text, page, { trustsMissingList: false });
  return showInputAlert({ ...question, check }, page);
}

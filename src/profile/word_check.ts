import { RequestError, serverErrorText } from "#http/request_error";
import { type Question, showInputAlert } from "#kit/form/input_alert_view";
import { type SaveOutcome, type SaveTexts, saveAndTell } from "#kit/form/save_and_tell";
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
    const words = await ResumeService.checkBadWork(text);
    const isClean = words ? words.length === 0 : trustsMissingList;
    return isClean ? null : "输入文字存在敏感词，请重新输入";
  } catch (error) {
    reportError(error);
    return error instanceof RequestError && error.isRefusal ? "Nobnob开小差啦，请稍后重试" : serverErrorText;
  }
}

/** Saves what holds texts of the user, and says so. Nothing is sent when they hold sensitive words: they can be changed. */
export async function saveChecked(
  texts: string,
  save: () => Promise<unknown>,
  page: PageContext,
  sayings?: SaveTexts,
): Promise<SaveOutcome | "unclean"> {
  return (await passesWordCheck(texts, page)) ? saveAndTell(save, page, sayings) : "unclean";
}

/** Whether the server has answered a save, be it with a refusal; otherwise the user can try again. */
export const hasAnswered = (outcome: SaveOutcome | "unclean") => outcome === "saved" || outcome === "refused";

/** Asks the user for one short text without sensitive words. */
export function askForText(question: Omit<Question, "check">, page: PageContext): Promise<string | undefined> {
  const check: Question["check"] = (text) => passesWordCheck(text, page, { trustsMissingList: false });
  return showInputAlert({ ...question, check }, page);
}

import { RequestError, serverErrorText, ToastErrorException, userMessageOf } from "#http/request_error";
import { asChange } from "#http/server_state";
import { type Question, showInputAlert } from "#kit/form/input_alert_view";
import { type SaveOutcome, type SaveTexts, saveAndTell } from "#kit/form/save_and_tell";
import { UKToast } from "#kit/toast";
import { Dropped, reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { ResumeService } from "./service";

/**
 * Throws what is wrong with a text that holds sensitive words, or that can't be checked. An answer without any list of
 * words counts as clean when missing lists are trusted.
 */
async function checkWords(text: string, { trustsMissingList }: { trustsMissingList: boolean }): Promise<void> {
  const words = await ResumeService.checkBadWork(text).catch((error) => {
    reportError(error);
    const isRefused = error instanceof RequestError && error.isRefusal && !error.isStatus;
    if (isRefused) throw new ToastErrorException("Nobnob开小差啦，请稍后重试");
    throw error instanceof Dropped ? error : new ToastErrorException(serverErrorText);
  });
  const isClean = words ? words.length === 0 : trustsMissingList;
  if (!isClean) throw new ToastErrorException("输入文字存在敏感词，请重新输入");
}

/** Saves what holds texts of the user, and says so. Nothing is sent when they hold sensitive words: they can be changed. */
export function saveChecked(
  texts: string,
  save: () => Promise<unknown>,
  page: PageContext,
  sayings?: SaveTexts,
): Promise<SaveOutcome> {
  const saveClean = async () => {
    await checkWords(texts, { trustsMissingList: true });
    return save();
  };
  return saveAndTell(() => asChange(saveClean), page, sayings);
}

/** Whether the server has answered a save, be it with a refusal; otherwise the user can try again. */
export const hasAnswered = (outcome: SaveOutcome) => outcome === "saved" || outcome === "refused";

/** Asks the user for one short text without sensitive words. */
export function askForText(question: Omit<Question, "check">, page: PageContext): Promise<string | undefined> {
  const check = async (text: string) => {
    try {
      await checkWords(text, { trustsMissingList: false });
      return true;
    } catch (error) {
      UKToast.show(userMessageOf(error), page);
      return false;
    }
  };
  return showInputAlert({ ...question, check }, page);
}

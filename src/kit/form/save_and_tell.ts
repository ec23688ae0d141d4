import { ownWordsOf, RequestError, serverErrorText } from "#http/request_error";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { UKToast } from "../toast";

/** What came of a save. Trying again may help only when it was lost. */
export type SaveOutcome = "saved" | "refused" | "lost";

export interface SaveTexts {
  /** An empty text says nothing. */
  done?: string;
  /** For a refusal without words of the server's own. */
  refused?: string;
  lost?: string;
  /** Shows why the server refused, where a toast is too little. */
  showRefusal?: (message: string) => void;
}

/** Saves something and tells the user how it went. */
export async function saveAndTell(
  save: () => Promise<unknown>,
  page: PageContext,
  { done = "保存成功", refused = "保存失败", lost = serverErrorText, showRefusal }: SaveTexts = {},
): Promise<SaveOutcome> {
  const show = (message: string) => UKToast.show(message, page);
  try {
    await save();
    show(done);
    return "saved";
  } catch (error) {
    reportError(error);
    const isRefusal = error instanceof RequestError && error.isRefusal;
    if (isRefusal) (showRefusal ?? show)(error.msg || refused);
    else show(ownWordsOf(error) || lost);
    return isRefusal ? "refused" : "lost";
  }
}

import { RequestError, serverErrorText } from "#http/request_error";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { UKToast } from "../toast";

/** What came of a save. Trying again may help only when it was lost. */
export type SaveOutcome = "saved" | "refused" | "lost";

/** Saves something and tells the user how it went; an empty text says nothing. */
export async function saveAndTell(
  save: () => Promise<unknown>,
  page: PageContext,
  { done = "保存成功", refused = "保存失败" } = {},
): Promise<SaveOutcome> {
  try {
    await save();
    UKToast.show(done, page);
    return "saved";
  } catch (error) {
    reportError(error);
    const isRefusal = error instanceof RequestError && error.isRefusal;
    UKToast.show(isRefusal ? error.msg || refused : serverErrorText, page);
    return isRefusal ? "refused" : "lost";
  }
}

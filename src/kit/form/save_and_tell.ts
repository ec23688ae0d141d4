import { RequestError, serverErrorText, ToastErrorException, userMessageOf } from "#http/request_error";
import { Dropped, reportError } from "#platform/errors";
import { anywhere, type PageContext } from "#platform/page_context";
import { UKLoadingHUD } from "../loading_hud";
import { UKToast } from "../toast";

/**
 * What came of a save. When it was lost, the server may have taken it all the same. An unsent one never reached it, since
 * something stood against it here, such as a sensitive word. A left one was saved as well, for a user who has left the
 * loading box meanwhile: nothing is shown to him any more.
 */
export type SaveOutcome = "saved" | "left" | "refused" | "lost" | "unsent";

export interface SaveTexts {
  /** An empty text says nothing. */
  done?: string;
  /** For a refusal without words of the server's own. */
  refused?: string;
  lost?: string;
  /** Shows why the server refused, where a toast is too little. */
  showRefusal?: (message: string, code: number | null) => void;
  /** Covers the page meanwhile. */
  isCovered?: boolean;
}

/**
 * Saves something and tells the user how it went: of a success while he is still there, of a failure wherever he is by
 * then, since what he has entered isn't saved.
 */
export async function saveAndTell(
  save: () => Promise<unknown>,
  page: PageContext,
  { done = "保存成功", refused = "保存失败", lost = serverErrorText, showRefusal, isCovered = false }: SaveTexts = {},
): Promise<SaveOutcome> {
  const tell = (): SaveOutcome => {
    if (done) UKToast.show(done, page);
    return "saved";
  };
  try {
    if (isCovered) return (await UKLoadingHUD.during(page, save, tell)) ?? "left";
    await save();
    return tell();
  } catch (error) {
    if (error instanceof Dropped) throw error;
    reportError(error);
    const refusal = error instanceof RequestError && error.isRefusal ? error : null;
    const message = userMessageOf(error, refusal && !refusal.isStatus ? refused : lost);
    if (refusal && showRefusal && page.isInView) showRefusal(message, refusal.code);
    else UKToast.show(message, anywhere);
    return outcomeOf(error);
  }
}

function outcomeOf(error: unknown): SaveOutcome {
  if (error instanceof RequestError) return error.isRefusal ? "refused" : "lost";
  return error instanceof ToastErrorException ? "unsent" : "lost";
}

import { type BaseResponse, serverErrorText } from "#http/base_response";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { UKToast } from "../toast";

export type Save = () => Promise<BaseResponse>;

/**
 * Saves something and tells the user how it went; an empty text says nothing. Gives the server's answer,
 * also a refusal; null when none came.
 */
export async function saveAndTell(
  save: Save,
  page: PageContext,
  { done = "保存成功", refused = "保存失败" } = {},
): Promise<BaseResponse | null> {
  try {
    const answer = await save();
    UKToast.show(answer.success === true ? done : answer.msg || refused, page);
    return answer;
  } catch (error) {
    reportError(error);
    UKToast.show(serverErrorText, page);
    return null;
  }
}

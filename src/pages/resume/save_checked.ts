import { type BaseResponse, serverErrorText } from "../../http/base_response";
import { UKToast } from "../../kit/toast";
import { reportError } from "../../platform/errors";
import type { PageContext } from "../../platform/page_context";
import { passesWordCheck } from "./word_check";

/**
 * Saves a part of the resume if its texts are free of sensitive words, and tells the user how it went. Gives the
 * server's answer, also a refusal; null when nothing was sent or no answer came.
 */
export async function saveChecked(
  texts: string,
  save: () => Promise<BaseResponse>,
  page: PageContext,
): Promise<BaseResponse | null> {
  return (await passesWordCheck(texts, page)) ? saveAndTell(save, page) : null;
}

export async function saveAndTell(
  save: () => Promise<BaseResponse>,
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

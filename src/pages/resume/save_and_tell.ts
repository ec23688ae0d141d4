import { type BaseResponse, serverErrorText } from "../../http/base_response";
import { UKToast } from "../../kit/toast";
import { reportError } from "../../platform/errors";
import type { PageContext } from "../../platform/page_context";
import { passesWordCheck } from "./word_check";

type Save = () => Promise<BaseResponse>;

/**
 * Saves a part of the resume and tells the user how it went; an empty text says nothing. Gives the server's answer,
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

/** The same for what holds texts of the user: nothing is sent, and null given, when they hold sensitive words. */
export async function saveChecked(texts: string, save: Save, page: PageContext): Promise<BaseResponse | null> {
  return (await passesWordCheck(texts, page)) ? saveAndTell(save, page) : null;
}

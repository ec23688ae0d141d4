import { saveAndTell } from "#kit/form/save_and_tell";
import type { PageContext } from "#platform/page_context";
import { ResumeService } from "../service";
import { changeResume } from "../user_resume";

/** Makes a picture that the server has already the avatar. When that fails, the user is told why. */
export async function saveAvatar(headImg: string, page: PageContext): Promise<boolean> {
  const send = async () => {
    await ResumeService.saveBaseUserInfo({ headImg });
    return { headImg, headImgIsEmpty: false };
  };
  return (
    (await saveAndTell(() => changeResume({ headImg }, send), page, { done: "", refused: "包含违禁图片" })) === "saved"
  );
}

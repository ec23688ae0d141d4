import { saveAndTell } from "#kit/form/save_and_tell";
import type { PageContext } from "#platform/page_context";
import { ResumeService } from "../service";

/** Makes a picture that the server has already the avatar. When that fails, the user is told why. */
export async function saveAvatar(url: string, page: PageContext): Promise<boolean> {
  const save = () => ResumeService.saveBaseUserInfo({ headImg: url });
  return (await saveAndTell(save, page, { done: "", refused: "包含违禁图片" })) === "saved";
}

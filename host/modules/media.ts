import { ask } from "../cards";
import type { StandInHost } from "../stand_in_host";
import { type Method, Refusal } from "./answer";
import { tellServer } from "./server";

let lastPictureId = 0;

async function pickPictures(host: StandInHost, count: number, isSelectHeader: boolean): Promise<void> {
  const all = `${count} pictures`;
  const choice = await ask(
    "Choose pictures",
    `up to ${count}`,
    count > 1 ? ["1 picture", all, "Cancel"] : ["1 picture", "Cancel"],
  );
  if (choice === "Cancel") return;
  const imgUrls = Array.from({ length: choice === all ? count : 1 }, () => {
    const id = ++lastPictureId;
    const address = `${host.apiAddress}/pictures/${isSelectHeader ? "people" : "life"}/${id}.webp`;
    return { userImageId: 9000 + id, imageMax: address, imageMin: address };
  });
  if (!isSelectHeader)
    await tellServer(host, "/accountCenter/userImage/add/album", { pictures: JSON.stringify(imgUrls) });
  void host.post("select_picture_callback", { imgUrls, isSelectHeader });
}

export const selectPicture: Record<string, Method> = {
  select: ({ count }: { count: number }, host) => void pickPictures(host, count, false),
  selectHeaderImg: (_params, host) => void pickPictures(host, 1, true),
};

export const adManager: Record<string, Method> = {
  initAd: () => null,
  start_video_ad: async ({ config }: { config: string }, host) => {
    const choice = await ask("Video advertisement", config, ["Watched to the end", "Left early", "There is none"]);
    if (choice === "There is none") return new Refusal("暂无广告，请稍后再试");
    if (choice === "Left early") return false;
    await tellServer(host, "/sample/watched", { positionId: JSON.parse(config).positionId });
    return true;
  },
};

export const localFile: Record<string, Method> = {
  /** This phone keeps no animation files. */
  get_lottie_file_path: () => new Refusal("no such file"),
};

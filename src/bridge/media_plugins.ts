import { jsonToStringNullable } from "#json/json_safety";
import type { Opener } from "#platform/page_context";
import type { AdDetailBean } from "./ad_detail";
import { hostModule, waitsForOutcome, waitsForUser } from "./host_bridge_plugin";

const selectPicture = hostModule("selectPicture");
const adManager = hostModule("ad_manager");
const localFile = hostModule("local_file");

/** Lets the user pick pictures; the event "select_picture_callback" brings them, uploaded. */
export const SelectPicturePlugin = {
  startSelectPicture: (opener: Opener, count: number, { isCoverHeadImg = false } = {}) =>
    selectPicture.run("select", { count, isCoverHeadImg }, waitsForUser(opener)),
  startSelectHeaderPicture: (opener: Opener) =>
    selectPicture.run("selectHeaderImg", { count: 1 }, waitsForUser(opener)),
};

/** Rewarded video advertisements. */
export const AdManager = {
  initAd: () => adManager.tell("initAd"),
  /** Answers when the advertisement has ended: whether the user watched it through, else perhaps why it didn't run. */
  async starVideoTask(opener: Opener, ad: AdDetailBean): Promise<{ isWatched: boolean; msg: string }> {
    const config = JSON.stringify(ad.toJson());
    const { isSuccess, data, msg } = await adManager.call("start_video_ad", { config }, waitsForOutcome(opener));
    return { isWatched: isSuccess && data === true, msg: msg ?? "" };
  },
};

export const LocalResFilePlugin = {
  /** Where the host keeps its copy of an animation file. */
  getLottieFilePath: (fileName: string) => localFile.ask("get_lottie_file_path", jsonToStringNullable, { fileName }),
};

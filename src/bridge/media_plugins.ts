import type { AdDetailBean } from "#json/shared_records";
import { hostModule, waitsForUser } from "./host_bridge_plugin";

const selectPicture = hostModule("selectPicture");
const adManager = hostModule("ad_manager");
const localFile = hostModule("local_file");

/** Lets the user pick pictures; the event "select_picture_callback" brings them, uploaded. */
export const SelectPicturePlugin = {
  startSelectPicture: (count: number, { isCoverHeadImg = false } = {}) =>
    selectPicture("select", { count, isCoverHeadImg }, waitsForUser),
  startSelectHeaderPicture: () => selectPicture("selectHeaderImg", { count: 1 }, waitsForUser),
};

/** Rewarded video advertisements. */
export const AdManager = {
  initAd: () => adManager("initAd"),
  /** Answers when the advertisement has ended; data true when the user watched it through. */
  starVideoTask: (ad: AdDetailBean) =>
    adManager("start_video_ad", { config: JSON.stringify(ad.toJson()) }, waitsForUser),
};

export const LocalResFilePlugin = {
  /** Data: where the host keeps its copy of an animation file. */
  getLottieFilePath: (fileName: string) => localFile("get_lottie_file_path", { fileName }),
};

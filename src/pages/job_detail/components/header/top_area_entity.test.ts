/*
 * Checks, from the same JSON, both what the header shows and which picture `headerImageUrl` hands
 * over.
 */
import { expect, test } from "vitest";
import { jobDetailHeader } from "./job_detail_header";
import { TopAreaEntity } from "./top_area_entity";

const picture = { imageUrl: "picture" };
const video = { imageUrl: "cover", videoUrl: "video" };
const bareVideo = { videoUrl: "video" };

// Only an explicit false cuts the list, so a missing `isShowBanner` shows both pictures. Blank
// entries go before the cut: in the single-picture case the second entry is kept, not the empty
// first one. A video without a cover still counts and appears as null.
test.each([
  ["a banner", { isShowBanner: true, mediaList: [{}, video, 7, picture] }, ["cover", "picture"], ""],
  ["a header that doesn't say what it is", { mediaList: [picture, picture] }, ["picture", "picture"], ""],
  ["a single picture", { isShowBanner: false, mediaList: [{ imageUrl: "" }, picture, video] }, ["picture"], "picture"],
  ["a single video", { isShowBanner: false, mediaList: [bareVideo, picture] }, [null], ""],
  ["nothing to show", { isShowBanner: false, mediaList: [{ imageUrl: "" }, null] }, null, ""],
  ["no list", { mediaList: "picture" }, null, ""],
])("%s", (_, widgetInfo, shown, behindCoreCard) => {
  expect(jobDetailHeader.read(widgetInfo)?.map(({ imageUrl }) => imageUrl) ?? null).toEqual(shown);
  expect(TopAreaEntity.fromJson(widgetInfo).headerImageUrl).toBe(behindCoreCard);
});

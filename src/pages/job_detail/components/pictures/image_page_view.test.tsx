/*
 * Renders the pager into a detached element and compares its pictures' addresses with those
 * expected from a brand's JSON.
 */
import { render } from "preact";
import { expect, test } from "vitest";
import { BrandDetailInfoEntity } from "../brand/job_famous_brand_info";
import { ImagePageView } from "./image_page_view";

/**
 * The second entry has no address, so this list makes one page.
 */
const mediaList = [{ imageUrl: "list" }, {}];

test.each([
  [{ mediaList, imageList: ["a", "b"] }, ["a", "b"]],
  [{ mediaList }, ["list"]],
  [{ mediaList, videoInfo: { imageUrl: "cover of no video" } }, null],
  [{}, null],
])("of a brand with %o the pages show %o; without any there is no pager", (widgetInfo, shown) => {
  const page = document.createElement("div");
  render(<ImagePageView mediaList={BrandDetailInfoEntity.fromJson(widgetInfo).media} />, page);
  // Without pages `ImagePageView` renders null, so this is null and is compared with the table's
  // null directly.
  const pager = page.firstElementChild;
  expect(pager && [...pager.children].map((picture) => picture.querySelector("img")?.getAttribute("src"))).toEqual(
    shown,
  );
});

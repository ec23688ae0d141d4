/*
 * Plays load and error events on one picture to follow what stands in for it when its file is
 * lost.
 */
import { render } from "preact";
import { expect, test } from "vitest";
import { AssetImage } from "./asset_image";

test("the words of a lost picture stand in its place, and one without words leaves it empty", () => {
  const area = document.createElement("div");
  // Drawing into the same area keeps the same img element, so styles set by its handlers outlast a
  // new name.
  const draw = (name: string, alt?: string) => render(<AssetImage name={name} alt={alt} />, area);
  draw("images/sign.png", "立即报名");
  const picture = area.querySelector("img")!;
  picture.dispatchEvent(new Event("error"));
  expect(decodeURIComponent(picture.src)).toContain(">立即报名</text>");

  draw("images/signed.png");
  expect(picture.src).toContain("images/signed.svg");
  picture.dispatchEvent(new Event("error"));
  expect(picture.style.visibility).toBe("hidden");
  // The visibility stays hidden under the new name until a load event clears it.
  draw("images/mark.png");
  picture.dispatchEvent(new Event("load"));
  expect(picture.style.visibility).toBe("");
});

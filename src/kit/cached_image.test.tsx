/*
 * Follows one picture through loading, decoding, a change of address and a failure, watching when
 * the placeholder shows.
 */
import { render } from "preact";
import { expect, test, vi } from "vitest";
import { UKCachedNetworkImage } from "./cached_image";

test("the placeholder stays until the picture can be drawn, and a picture until the next one can", async () => {
  const area = document.createElement("div");
  let finish = () => {};
  const draw = (url: string) =>
    render(<UKCachedNetworkImage url={url} useDefaultPlaceholder={false} placeholderImage="images/face.png" />, area);
  draw("/one.webp");
  const picture = area.querySelector("img")!;
  // Decoding ends only when the test calls `finish`, which holds the picture between loaded and
  // drawable.
  picture.decode = () => new Promise((resolve) => (finish = resolve));
  const place = picture.parentElement!;
  const look = () => [place.style.backgroundImage.includes("face"), "waiting" in place.dataset];

  picture.dispatchEvent(new Event("load"));
  // The pause would let a placeholder that leaves too early be noticed.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(look()).toEqual([true, true]);
  finish();
  await vi.waitFor(() => expect(look()).toEqual([false, false]));

  // A new address alone doesn't reset the loaded state; the error does, and it removes the img
  // too.
  draw("/two.webp");
  expect(look()).toEqual([false, false]);
  picture.dispatchEvent(new Event("error"));
  await vi.waitFor(() => expect(place.style.backgroundImage).toContain("face"));
  expect(place.childElementCount).toBe(0);
  draw("/three.webp");
  expect(look()[0]).toBe(true);
});

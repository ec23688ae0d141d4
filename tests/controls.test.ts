/*
 * Tests the gallery pages for controls and pictures on an iOS phone: shortened text, notification
 * banners, the bar over the keyboard, and pictures that are lost or slow to decode. The host plays
 * the phone's part, as its answers, foreground changes and network state are what the controls
 * react to. Tests that depend on a moment, such as a failed request or a pending decode, set up
 * their watch before they open the page.
 */
import { expect, test } from "./stand_in_host";

test.use({ phone: { gallery: "yes", platform: "ios" } });

test("a long text ends in a label on its last line, cut between characters, and unfolds", async ({ host }) => {
  const page = await host.open("gallery/controls");
  const more = page.getByText("更多");
  const paragraph = more.locator("..");
  // The family is one visible character made of several code points with joiners between them. A
  // cut inside it would leave a fragment before the "…", which the pattern refuses.
  await expect(paragraph).toHaveText(/^(👨‍👩‍👧‍👦)+…更多$/u, { useInnerText: true });
  await expect.poll(async () => (await paragraph.boundingBox())?.height).toBeLessThan(3 * 14);
  await more.click();
  await expect(more).toBeHidden();
  // Looks for the full 99 families, so nothing may be missing once the text is unfolded.
  await expect(page.getByText("👨‍👩‍👧‍👦".repeat(99))).toBeVisible();
});

test("the banner for notifications leaves at once and comes back when the host says so", async ({ host }) => {
  const page = await host.open("gallery/controls");
  const banners = page.getByText("开启消息通知，避免错过报名最新进度");
  await expect(banners).toHaveCount(2);
  await host.answer("pushSwitch.getPushTipsVisible", { visible: "true" });
  await banners.first().locator("..").getByLabel("关闭").click();
  await expect(banners).toHaveCount(1);
  await expect.poll(() => host.calls("pushSwitch.close")).toHaveLength(1);

  // The host still answers with the string "true", which must not bring the banner back; the
  // boolean below must. Going to the background and back makes the page ask again.
  await host.setForeground(false);
  await host.setForeground(true);
  await expect(banners).toHaveCount(1);
  await host.answer("pushSwitch.getPushTipsVisible", { visible: true });
  await host.setForeground(false);
  await host.setForeground(true);
  await expect(banners).toHaveCount(2);
});

test("the bar over the keyboard leaves the field in sight and ends the typing", async ({ host }) => {
  const page = await host.open("gallery/controls");
  const field = page.getByPlaceholder("请输入");
  await field.click();
  const done = host.module.getByRole("button", { name: "完成" });
  // Top of the button less bottom of the field: a button at 400 and a field from 300 with a height
  // of 40 give 60. Without a button the result isn't positive, so the poll goes on.
  const roomBetween = async () => {
    const { y = 0, height = 0 } = (await field.boundingBox()) ?? {};
    return ((await done.boundingBox())?.y ?? 0) - (y + height);
  };
  await expect.poll(roomBetween).toBeGreaterThan(0);
  await done.click();
  await expect(done).toBeHidden();
  await expect(field).not.toBeFocused();
});

test("a lost picture comes once the network is back", async ({ host }) => {
  const address = "**/posters/1.webp";
  await host.page.route(address, (route) => route.abort());
  // Awaited later but started before the page opens, since a failure that came earlier would be
  // missed.
  const lost = host.page.waitForEvent("requestfailed", (request) => request.url().includes("posters"));
  const picture = (await host.open("gallery/pictures")).locator('img[src*="posters"]').first();
  await lost;
  await expect(picture).toBeHidden();
  // The route is lifted while the network is down, so that the return of the network is what
  // brings the picture.
  await host.setNetwork("absent");
  await host.page.unroute(address);
  await host.setNetwork("normal");
  // naturalWidth is 0 until the image has loaded.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
});

test("a photo has its placeholder until the phone has decoded it", async ({ host }) => {
  const body = host.module.locator("body");
  await body.evaluate((element) => {
    // Replaced before the page opens. The promise stays pending until the body gets a "decoded"
    // event, and the data attribute tells that a decode has begun.
    HTMLImageElement.prototype.decode = () => {
      element.dataset.decoding = "";
      return new Promise((resolve) => element.addEventListener("decoded", () => resolve()));
    };
  });
  const photo = (await host.open("gallery/pictures")).locator('img[src*="posters"]').first();
  await expect(body).toHaveAttribute("data-decoding");
  await expect(photo.locator("..")).toHaveCSS("background-image", /placeholder/);
  await expect
    .poll(async () => {
      // Sent on each try, because an event without a listener is lost, and a later decode would
      // wait forever.
      await body.dispatchEvent("decoded");
      return photo.locator("..").evaluate((frame) => getComputedStyle(frame).backgroundImage);
    })
    .toBe("none");
});

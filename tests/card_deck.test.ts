/*
 * Checks a deck of cards that are swiped away to the left, by finger or by button. Because a card
 * on its way ignores or spoils the next gesture, the tests pause between steps and look at the
 * text that names the card which left last.
 */
import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

test.use({ phone: { gallery: "yes" } });

test("cards of a deck follow the finger and fly away, but for the last one", async ({ host }) => {
  const page = await host.open("gallery/motion");
  const swipe = (distance: number) =>
    drag(host, [
      [250, 200],
      [250 - distance, 200],
    ]);
  const isInPlace = (text: string) => expect(page.getByText(text, { exact: true })).toBeInViewport({ ratio: 0.99 });

  // A swipe of 45 is too short and the card returns, whereas 120 sends it away.
  await swipe(45);
  await host.pass(300); // on its way back it can't be swiped
  await isInPlace("第一张");
  await swipe(120);
  await expect(page).toContainText("第一张 left by the left");
  await page.getByText("Pause").click();
  // While paused, even the long swipe must leave the card where it is.
  await swipe(120);
  await isInPlace("第二张");
  for (const card of ["第二张", "第三张", "第四张"]) {
    await page.getByText("Swipe left").click();
    await expect(page).toContainText(`${card} left by the left`);
  }
  await page.getByText("Go on").click();
  // Neither finger nor button may remove the last card.
  await swipe(120);
  await page.getByText("Swipe left").click();
  await host.pass(300);
  await isInPlace("最后一张");
});

test("a card that leaves under the finger doesn't take the next one along", async ({ host }) => {
  const page = await host.open("gallery/motion");
  const way: [number, number][] = [
    [290, 200],
    [200, 200],
  ];
  // The finger stays down at 200 while the button sends the card off, so the gesture outlives its
  // card.
  await drag(host, way, { letGo: false });
  await page.getByText("Swipe left").click();
  await expect(page).toContainText("第一张 left by the left");
  await drag(host, [[200, 200]]); // lets go
  await drag(host, [[200, 200]]); // touches the next card
  await host.pass(300);
  await expect(page).toContainText("第一张 left by the left");
});

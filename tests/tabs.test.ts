import { expect, test } from "./stand_in_host";
import { drag } from "./touch";

test.use({ phone: { gallery: "yes" } });

test("tabs below a header pin, turn by tap and swipe, and come back where they were left", async ({ host }) => {
  const page = await host.open("gallery/tabs");
  const tab = (name: string) => page.getByRole("tab", { name, exact: true });
  const row = (text: string) => page.getByText(text, { exact: true });
  const swipe = (from: number, to: number) =>
    drag(host, [
      [from, 500],
      [to, 500],
    ]);
  const top = async (text: string) => Math.round((await row(text).boundingBox())?.y ?? -1);

  await row("30 行之 12").evaluate((element) => element.scrollIntoView({ block: "center" }));
  await expect(page.getByText("Scrolls away")).not.toBeInViewport();
  const whereLeft = await top("30 行之 12");
  const below = (await tab("30 行").boundingBox())?.y ?? 0;

  await swipe(340, 60);
  await expect(tab("3 行")).toHaveAttribute("aria-selected", "true");
  await expect(row("3 行之 1")).toBeInViewport({ ratio: 1 });
  await expect.poll(async () => (await tab("3 行").boundingBox())?.y).toBe(below);

  await tab("40 行").click();
  await expect(row("40 行之 1")).toBeInViewport({ ratio: 1 });
  await expect(tab("40 行")).toBeInViewport({ ratio: 0.9 });
  await tab("30 行").click();
  await expect(row("30 行之 12")).toBeInViewport({ ratio: 1 });
  await expect.poll(() => top("30 行之 12")).toBe(whereLeft);
});

test("a tap on a tab wins over the swipe before it, which still glides", async ({ host }) => {
  const page = await host.open("gallery/tabs");
  const tab = page.getByRole("tab", { name: "40 行", exact: true });
  await tab.evaluate((element: HTMLElement) => {
    const tapSoon = () => setTimeout(() => element.click(), 50);
    element.ownerDocument.addEventListener("touchend", tapSoon, { once: true, capture: true });
  });
  const swipe: [number, number][] = [
    [340, 500],
    [60, 500],
  ];
  await drag(host, swipe, { rests: true });
  await host.pass(500); // the swipe would have won by now
  await expect(page.getByText("40 行之 1", { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(tab).toHaveAttribute("aria-selected", "true");
});

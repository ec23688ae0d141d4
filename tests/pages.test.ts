/*
 * Checks what pages have in common: opening, covering and closing, loading their code and styles,
 * reporting views, and coping with bad input from the host. Many tests prepare a fault or a
 * setting in the host's page and then call `reload()`, because the module meets it only when it
 * starts anew. An ordinary page is opened afterwards as proof that the module still works.
 * `host.module` serves for locators, `moduleFrame` for running code inside the module.
 */
import type { Frame } from "@playwright/test";
import { expect, type HostDriver, test } from "./stand_in_host";

const moduleFrame = (host: HostDriver) => host.page.frames().find((frame) => frame.name() === "module") as Frame;
const containers = (host: HostDriver) => host.module.locator(".page-container");

test("the about page shows the app's version, waits under others and is left by its back button", async ({ host }) => {
  const about = await host.open("mine/aboutUs");
  await expect(about).toContainText("关于Morvi兼职");
  await expect(about).toContainText("Morvi兼职 5.28.0");
  const year = await host.page.evaluate(() => new Date().getFullYear()); // in the phone's time zone
  await expect(about).toContainText(`2016-${year}`);

  await host.open("error_page", { reason: "test" });
  await expect(containers(host).first()).toBeHidden();
  const message = host.topPage.getByText("发生错误error_page");
  await expect(message).toContainText("{reason: test}");
  await message.click();
  await expect(containers(host)).toHaveCount(1);
  await expect(about).toBeVisible();

  await about.getByRole("button", { name: "返回" }).click();
  await expect(containers(host)).toHaveCount(0);
});

test("the host is told of names that have no page", async ({ host }) => {
  // "constructor" is a name that plain objects inherit, so a careless lookup in a table of pages
  // would find something under it.
  for (const name of ["", "no/such_page", "constructor"]) await expect(host.open(name)).rejects.toThrow("no page");
  await expect(containers(host)).toHaveCount(0);
});

test("pages are measured where that is switched on", async ({ host }) => {
  await host.page.evaluate(() => localStorage.setItem("OvixEnable", "true"));
  await host.page.evaluate(() => window.standInHost.reload());
  await host.open("mine/aboutUs");
  const pageName = "module://mine/aboutUs";
  await expect.poll(() => host.calls("module_ovix.updateModuleFrame")).toMatchObject([{ pageName }]);
  await moduleFrame(host).evaluate(async () => {
    // Lets some frames be drawn, so that there is a rate to report when the page is hidden.
    for (let frames = 0; frames < 5; frames++) await new Promise(requestAnimationFrame);
  });
  await host.hide();
  await expect.poll(() => host.calls("module_ovix.updateModuleFPS")).toMatchObject([{ pageName }]);
});

test("a page whose code is lost can be loaded again, also where a lost script is lost for good", async ({ host }) => {
  const lost = "**/about_us_page*.js*";
  const scripts: string[] = [];
  await host.page.route(lost, (route) => {
    // Notes only requests made as scripts. The list must stay empty while the code can't be had,
    // since a browser may remember a failed module script and not fetch it again; other kinds of
    // request are allowed to fail.
    if (route.request().resourceType() === "script") scripts.push(route.request().url());
    return route.abort();
  });
  await host.page.evaluate(() => window.standInHost.reload());
  const about = await host.open("mine/aboutUs");
  await expect(about).toContainText("服务器君累趴下啦");
  expect(scripts).toEqual([]);
  await host.page.unroute(lost);
  await about.getByText("重新加载").click();
  await expect(about).toContainText("版权所有");
});

test("a lost style sheet is fetched again before the first page", async ({ host }) => {
  let losses = 0;
  // The counter is 0 and 1 at the two losses. The third request finds 2, goes through and leaves
  // 3, so the final count also shows that nothing was fetched after the success.
  await host.page.route("**/style-*.css", (route) => (losses++ < 2 ? route.abort() : route.continue()));
  await host.page.evaluate(() => window.standInHost.reload());
  const about = await host.open("mine/aboutUs");
  await expect(about.getByText("版权所有")).toHaveCSS("text-align", "center");
  expect(losses).toBe(3);
});

for (const [kind, answer] of Object.entries({
  silent: "silent",
  failing: "failing",
  misshapen: { code: 0, data: "7" },
})) {
  test(`the module starts although the host's screen metrics are ${kind}`, async ({ host }) => {
    await host.page.evaluate((answer) => {
      // Three kinds of trouble: a promise that never settles, one that rejects, and an answer
      // whose `data` is a text instead of metrics. The last needs the cast, as its shape is wrong
      // on purpose.
      window.standInHost.overruled.set("screenInfo.getScreenInfo", () => {
        if (answer === "silent") return new Promise(() => {});
        if (answer === "failing") return Promise.reject(new Error("no screen"));
        return Promise.resolve(answer as never);
      });
      window.standInHost.reload();
    }, answer);
    await expect(await host.open("mine/aboutUs")).toContainText("5.28.0");
  });
}

test("what the user sees is reported when its page opens and when it comes back", async ({ host }) => {
  const seen = async () => (await host.tracked()).filter(({ type }) => type === 1).map(({ positionId }) => positionId);
  await host.open("job/work_detail", { partJobId: 1001 });
  let first: unknown[] = [];
  // Repeats until two readings in a row agree and aren't empty. The first round always fails,
  // because `earlier` is still the empty start value.
  await expect(async () => {
    await host.pass(1100); // a view is reported once a second at most
    const earlier = first;
    first = await seen();
    expect(earlier).not.toEqual([]);
    expect(first).toEqual(earlier); // the last has come
  }).toPass();
  await host.hide();
  expect(await seen()).toEqual(first);
  await host.show();
  // On return each view is reported once more: after [a, b] the sorted list must be [a, a, b, b].
  // Hiding the page has added none.
  await expect.poll(async () => (await seen()).sort()).toEqual([...first, ...first].sort());
});

test("a script that gets into a page doesn't run", async ({ host }) => {
  await host.open("mine/aboutUs");
  await moduleFrame(host).evaluate(() => {
    const picture = document.createElement("div");
    // An empty `data:` address is no picture, so its error handler would fire and change the title
    // if inline scripts were allowed.
    picture.innerHTML = `<img src="data:," onerror="document.title = 'taken over'">`;
    document.body.append(picture);
  });
  // `splice(0)` takes the refusals out of the list as it reads them, so each is counted in one
  // poll only.
  await expect.poll(() => host.refused.splice(0)).toHaveLength(1);
  expect(await moduleFrame(host).title()).toBe("Morvi兼职");
});

test("nonsense from the host stops no later page", async ({ host }) => {
  await host.open("mine/aboutUs");
  await moduleFrame(host).evaluate(() => {
    const calls = [{ method: "open" }, { method: "open", argument: [1] }, { method: "back" }, { method: 5 }, {}];
    const messages = calls.map((call) => JSON.stringify({ id: 1e6, channel: "page_container", ...call }));
    // Besides calls with missing or wrong parts, the port gets broken JSON, a bare null, an answer
    // with an odd result, and data that isn't text at all.
    for (const data of [...messages, "{", "null", '{"id":1,"result":7}', 5]) window.hostPort?.onmessage?.({ data });
  });
  await expect(await host.open("mine/aboutUs")).toContainText("5.28.0");
});

test("a bar over the content gets its ground within the first pixels of scrolling, and keeps it from there on", async ({
  host,
}) => {
  const resume = await host.open("mine/my_resume");
  await expect(resume).toContainText("林小夏");
  const opacityAt = (offset: number) =>
    resume.locator("main").evaluate(async (main, top) => {
      main.scrollTo(0, top);
      // The first callback runs before its frame is drawn; by the second, the effect of the
      // scrolling is in the computed style.
      await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
      return Number(getComputedStyle(main.previousElementSibling as Element, "::before").opacity);
    }, offset);
  const opacities: number[] = [];
  for (const offset of [0, 9, 45, 200, 0]) opacities.push(await opacityAt(offset));
  // The opacity grows with the offset and is full at 45: 9 / 45 = 0.2. At 200 it is still 1, and
  // back at the top it is 0 again.
  expect(opacities).toEqual([0, 0.2, 1, 1, 0]);
});

test.describe("on a phone's screen", () => {
  test.use({ deviceScaleFactor: 3 });

  test("the module's pictures come as bitmaps, as large as they were drawn", async ({ host }) => {
    const page = await host.open("mine/logoff_remind", { LOG_OFF: "13800138000" });
    const sizes = await page
      .locator("img")
      .first()
      .evaluate(async (picture: HTMLImageElement) => {
        // A new image with `src` alone loads the drawing itself, while the picture on the page may
        // choose another file for the dense screen. `naturalWidth` takes the density into account,
        // so a 900 pixel bitmap marked 3x counts as 300 and can equal the drawing.
        const drawing = Object.assign(new Image(), { src: picture.src });
        await Promise.all([picture.decode(), drawing.decode()]);
        return { file: picture.currentSrc, width: picture.naturalWidth, drawn: drawing.naturalWidth };
      });
    expect(sizes.file).toContain(".webp");
    expect(sizes.width).toBe(sizes.drawn);
  });
});

import { expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { CoinMallContentProvider } from "./coin_mall_content_provider";

type Answer = (goods: object | null) => void;

const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

/** A mall with two categories, whose goods the test answers one by one, in any order. */
async function openMall() {
  setErrorReporter(() => {});
  const answers: Answer[] = [];
  const { host } = fakeServer(({ path }) => {
    if (path.includes("category")) return { success: true, data: [{ id: 7, name: "箱包" }] };
    return new Promise((resolve) => answers.push((data) => resolve({ success: data !== null, data })));
  });
  const page = new PageContext("1", "coin_mall", null);
  const mall = new CoinMallContentProvider(page);
  mall.init();
  const answer = async (index: number, data: object | null) => {
    await expect.poll(() => answers.length).toBeGreaterThan(index);
    answers[index]?.(data);
    await settled();
  };
  const logOut = () => host?.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  const refuse = (index: number) => answer(index, null);
  return { mall, answer, refuse, logOut };
}

const goods = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));

test("goods never come under the tab of another category", async () => {
  const { mall, answer } = await openMall();
  await answer(0, { results: goods(3), isEnd: true });
  mall.tabs.index = 1;
  mall.tabs.index = 0; // before the others are there
  await answer(2, { results: goods(2), isEnd: true });
  await answer(1, { results: goods(9), isEnd: true });
  expect(mall.tabs.index).toBe(0);
  expect(mall.data).toHaveLength(2);
});

test("a category whose goods can't be had isn't left selected by a refresh that is lost, too", async () => {
  const { mall, answer, refuse } = await openMall();
  await answer(0, { results: goods(3), isEnd: true });
  mall.tabs.index = 1;
  void mall.onRefresh(); // by a user who has left the loading box
  await refuse(1);
  await refuse(2);
  expect(mall.tabs.index).toBe(0);
});

test("a page without goods is the last one, whatever the server says", async () => {
  const { mall, answer } = await openMall();
  await answer(0, { results: goods(3), isEnd: false });
  expect(mall.footerState).toBe("complete");
  void mall.onLoading();
  await answer(1, { results: [], isEnd: false });
  expect(mall.footerState).toBe("noData");
});

test("a logout costs neither the goods nor those that are on their way", async () => {
  const { mall, answer, logOut } = await openMall();
  await answer(0, { results: goods(3), isEnd: false });
  void mall.onLoading();
  await settled();
  await logOut();
  expect(mall.data).toHaveLength(3);
  await answer(2, { results: goods(2), isEnd: true });
  expect(mall.data).toHaveLength(5);
});

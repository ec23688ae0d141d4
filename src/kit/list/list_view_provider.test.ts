/*
 * Drives a list provider through loads whose answers the test gives by hand, so that loads can
 * overlap, fail or be answered late. `TestList` records a request for each call of `onRequest`; a
 * test starts a load, settles a request and then compares the page numbers asked for, the rows and
 * the footer. Loads are mostly started without `await`, since their promises wait for an answer
 * that the test has yet to give.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { PageContext } from "#platform/page_context";
import { UKBaseItemAdapter } from "./item_adapter";
import { type ListPage, UKListViewProvider } from "./list_view_provider";

class Row extends UKBaseItemAdapter {}

/** A list whose pages are answered by the test. */
class TestList extends UKListViewProvider<Row> {
  /**
   * Oldest first, so a test can also answer a request that a newer one has replaced.
   */
  readonly requests: {
    page: number;
    answer(rows: number, isEnd?: boolean): void;
    answerWith(items: Row[], sent?: number): void;
    fail(): void;
  }[] = [];

  protected override onRequest(): Promise<ListPage<Row>> {
    return new Promise((resolve, reject) =>
      this.requests.push({
        page: this.pageNum,
        answer: (rows, isEnd) => resolve({ items: Array.from({ length: rows }, () => new Row()), isEnd }),
        answerWith: (items, sent) => resolve({ items, sent }),
        fail: () => reject(new TypeError("lost")),
      }),
    );
  }

  /** Settles the latest request. */
  async answer(rows: number, isEnd?: boolean): Promise<void> {
    this.requests.at(-1)?.answer(rows, isEnd);
    await settled();
  }

  async fail(): Promise<void> {
    this.requests.at(-1)?.fail();
    await settled();
  }

  get pages(): number[] {
    return this.requests.map(({ page }) => page);
  }
}

/**
 * A timer fires after the pending promise callbacks, so the provider has taken the answer by then,
 * and may have asked for its next page.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  setErrorReporter(() => {});
  fakeHost();
});

/**
 * Every page is full at 20 rows, so the list never counts as ended and `onLoading` can go on.
 */
async function listWithPages(count: number): Promise<TestList> {
  const list = new TestList(new PageContext("1", "", null));
  list.init();
  await list.answer(20);
  for (let page = 2; page <= count; page++) {
    list.onLoading();
    await list.answer(20);
  }
  return list;
}

// Without `isEnd`, fewer rows than the page size of 20 end the list. A given `isEnd` outweighs
// that, but a page of no rows ends it even with false.
it.each([
  [20, undefined, "complete"],
  [19, undefined, "noData"],
  [19, false, "complete"],
  [20, true, "noData"],
  [0, false, "noData"],
])("after a further page of %i rows with isEnd %s the footer is %s", async (rows, isEnd, footer) => {
  const list = await listWithPages(1);
  list.onLoading();
  expect(list.footerState).toBe("loading");
  await list.answer(rows, isEnd);
  expect(list.footerState).toBe(footer);
  expect(list.data).toHaveLength(20 + rows);
});

it("rows that can't be read don't end the list", async () => {
  const list = await listWithPages(1);
  list.onLoading();
  // One row is readable of 20 sent: the page counts as full, and the list grows from 20 to 21.
  list.requests.at(-1)?.answerWith([new Row()], 20);
  await settled();
  expect([list.footerState, list.data?.length]).toEqual(["complete", 21]);
});

it("only a successful load moves on, and no rows are lost to a failed one", async () => {
  const list = await listWithPages(3);
  list.onLoading();
  await list.fail();
  expect([list.footerState, list.data?.length]).toEqual(["failed", 60]);
  list.onRefresh();
  await list.fail();
  list.onlyRequest();
  await list.fail();
  expect([list.state, list.data?.length]).toEqual(["onNormal", 60]);
  list.onLoading();
  await list.answer(20);
  // Page 4 is asked for twice: its first request failed, and the failed reloads of page 1 left
  // three pages in place.
  expect(list.pages).toEqual([1, 2, 3, 4, 1, 1, 4]);
  expect(list.data).toHaveLength(80);
});

it("a silent load brings the first page and what the user sees, and the rest as he gets there", async () => {
  const list = await listWithPages(5);
  // With 20 rows a page, rows 57 to 62 lie on pages 3 and 4. Page 5 is below them and is dropped
  // when the first page arrives.
  list.seeRows({ first: 57, last: 62 });
  list.onlyRequest();
  await list.answer(20);
  expect(list.data).toHaveLength(80); // what lies below comes anew at the end of the list
  await list.answer(19, false);
  expect(list.data).toHaveLength(79);
  await list.answer(20);
  list.seeRows({ first: 30, last: 35 });
  // Page 2 is already being renewed, so this second report must not ask for it again.
  list.seeRows({ first: 25, last: 30 });
  await list.answer(20);
  list.onLoading();
  expect(list.pages).toEqual([1, 2, 3, 4, 5, 1, 3, 4, 2, 5]);
});

it("a view that doesn't tell what the user sees keeps all pages, and each is loaded anew", async () => {
  const list = await listWithPages(3);
  // The range seen is endless until `seeRows` is called, so its end falls on the last page and
  // none is dropped.
  list.onlyRequest();
  for (const rows of [20, 19, 5]) await list.answer(rows, false);
  expect(list.pages).toEqual([1, 2, 3, 1, 2, 3]);
  expect(list.data).toHaveLength(44);
});

it("a page that is lost while the list is loaded anew costs only itself, until the list is moved", async () => {
  // The faked clock keeps running by itself, otherwise `settled` would never resolve.
  vi.useFakeTimers({ toFake: ["setTimeout"], shouldAdvanceTime: true, advanceTimeDelta: 20 });
  const list = await listWithPages(3);
  list.seeRows({ first: 35, last: 45 });
  list.onlyRequest();
  await list.answer(20);
  await list.fail();
  expect([list.state, list.data?.length]).toEqual(["onNormal", 60]);
  // The provider still waits after the failure, so this move asks for nothing.
  list.seeRows({ first: 34, last: 44 });
  expect(list.pages).toEqual([1, 2, 3, 1, 2]);
  vi.advanceTimersByTime(1000);
  await settled();
  list.seeRows({ first: 35, last: 45 });
  await list.answer(20);
  await list.answer(5);
  vi.useRealTimers();
  expect(list.pages).toEqual([1, 2, 3, 1, 2, 2, 3]);
  expect([list.data?.length, list.footerState]).toEqual([45, "noData"]);
});

it("each page is asked for with the token of the one before, also when it is loaded anew", async () => {
  const tokens: (string | null)[] = [];
  class ListWithTokens extends UKListViewProvider<Row> {
    protected override async onRequest(): Promise<ListPage<Row>> {
      tokens.push(this.pageToken);
      // Page 2 brings no token and hands on the one it was asked with. After the silent load page
      // 1 brings "4", so pages 2 and 3 both take "4", and page 4 takes "6" from page 3.
      return { items: [new Row()], isEnd: false, token: this.pageNum === 2 ? undefined : `${tokens.length}` };
    }
  }
  const list = new ListWithTokens(new PageContext("1", "", null));
  list.init();
  await settled();
  await list.onLoading();
  await list.onLoading();
  list.seeRows({ first: 0, last: 2 });
  await list.onlyRequest();
  await list.onLoading();
  expect(tokens).toEqual([null, "1", "1", "3", "4", "4", "6"]);
});

it("a choice that can't be had leaves the rows, their place and the choice before; without rows it is loaded as at first", async () => {
  const list = await listWithPages(1);
  list.scroller = { scrollTop: 900 } as HTMLElement;
  list.choose("near");
  expect([list.isChoosing, list.data?.length]).toEqual([true, 20]);
  list.onlyRequest(); // something has changed meanwhile
  await list.fail();
  expect([list.isChoosing, list.choice, list.scroller.scrollTop]).toEqual([false, undefined, 900]);
  list.choose("far");
  // No rows leave the list without data, so the next choice has nothing to keep on the screen or
  // to go back to.
  await list.answer(0);
  list.choose("new");
  expect([list.state, list.isChoosing]).toEqual(["onLoading", false]);
  await list.fail();
  expect(list.choice).toBe("new");
});

it("what is chosen takes the place of all rows and is seen from its first one on, also when a silent load brings it", async () => {
  const list = await listWithPages(3);
  list.scroller = { scrollTop: 900 } as HTMLElement;
  list.choose("near");
  // The silent load replaces the choice's own request but loads by the same choice, so the old
  // pages 2 and 3 must go.
  list.onlyRequest();
  await list.answer(20);
  expect([list.data?.length, list.scroller.scrollTop]).toEqual([20, 0]);
});

it("a silent load that a newer one has replaced asks for no further pages", async () => {
  const list = await listWithPages(2);
  list.onlyRequest();
  list.onRefresh();
  // Index 2 is the replaced silent load. Its late answer must not start renewing page 2.
  list.requests[2]?.answer(20);
  await list.answer(20);
  list.onLoading();
  expect(list.pages).toEqual([1, 2, 1, 1, 2]);
});

it("a refresh replaces a next page that is still on its way", async () => {
  const list = await listWithPages(1);
  list.onLoading();
  // Ignored, as a load is already running.
  list.onLoading();
  list.onRefresh();
  await list.answer(20);
  list.requests[1]?.answer(20);
  await settled();
  expect(list.pages).toEqual([1, 2, 1]);
  expect([list.footerState, list.data?.length]).toEqual(["complete", 20]);
});

it("rows end what they began when they leave the list or the page closes", async () => {
  const list = await listWithPages(1);
  // Holds the first page's rows; further pages put a new array in `data`.
  const old = list.data ?? [];
  list.onLoading();
  await list.answer(20);
  expect(old.some(({ isDisposed }) => isDisposed)).toBe(false);
  list.onRefresh();
  await list.answer(20);
  const shown = list.data ?? [];
  expect([old, shown].map((rows) => rows.every(({ isDisposed }) => isDisposed))).toEqual([true, false]);
  list.dispose();
  expect(shown.every(({ isDisposed }) => isDisposed)).toBe(true);
});

it("a row that the page keeps lives on when it has left, until the page closes", async () => {
  const list = new TestList(new PageContext("1", "", null));
  const head = new Row();
  head.isKept = true;
  list.init();
  // The row comes and goes twice, since a disposed row must not come back.
  for (const rows of [[head], [], [head], []]) {
    list.onlyRequest();
    list.requests.at(-1)?.answerWith(rows);
    await settled();
    expect(head.isDisposed).toBe(false);
  }
  list.dispose();
  expect(head.isDisposed).toBe(true);
});

it("whoever reached the end during a refresh that fails still gets the next page", async () => {
  const list = await listWithPages(1);
  list.onRefresh();
  list.onLoading(); // the end is reached, and the footer asks again only when it is drawn again
  const { version } = list;
  await list.fail();
  expect(list.version).toBeGreaterThan(version);
  // The failed refresh has ended the loading, so this call gets through, unlike the one during it.
  list.onLoading();
  expect(list.pages).toEqual([1, 1, 2]);
});

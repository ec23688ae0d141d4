import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { MyResumeDetailEntity } from "#profile/records";
import { userResume } from "#profile/user_resume";
import { showDailyPrompts } from "./daily_prompts";

const complete = { name: "林小夏", age: 20, professionName: "学生党" };
const incomplete = { ...complete, sex: { key: "OTHER" } };
const today = "2026-1-5";

let stored: Record<string, string>;
let page: PageContext;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 0, 5, 9) });
  setErrorReporter(() => {});
  stored = {};
  page = new PageContext("1", "", null);
  fakeServer(
    ({ path }) => {
      const account = JSON.stringify({ success: true, data: { userZmxyVO: { status: 1 } } });
      const data = path.endsWith("/different")
        ? { isSame: true, seSameDiffList: [{ resumeColumn: "name" }] }
        : [{ groupId: 1196, dataJson: account }];
      return { success: true, data };
    },
    ({ argument }) => {
      const { method, params = {} } = (argument ?? {}) as { method?: string; params?: Record<string, string> };
      if (method === "setValue") Object.assign(stored, params);
      return { code: 0, msg: "", data: (method === "getValue" && stored[params.key ?? ""]) || null };
    },
  );
});

afterEach(() => {
  vi.useRealTimers();
});

/** Visits the page; gives the days that the host keeps afterwards. */
async function visit(resume: object): Promise<Record<string, string>> {
  userResume.set(MyResumeDetailEntity.fromJson(resume));
  void showDailyPrompts(page);
  await vi.advanceTimersByTimeAsync(1000);
  await vi.dynamicImportSettled();
  await vi.advanceTimersByTimeAsync(1000);
  return stored;
}

test("basic information comes first; the cloud resume's differences wait for the next visit", async () => {
  stored = { baseInfoDialogTime: "2026-1-4" };
  expect(await visit(incomplete)).toEqual({ baseInfoDialogTime: today });
  expect(page.overlay.layers).toHaveLength(1);
  page.overlay.closeAll();
  expect(await visit(incomplete)).toEqual({ baseInfoDialogTime: today, diffInfoConfirmDialogTime: today });
});

test("who has given everything is asked about differences at once, but only once a day", async () => {
  expect(await visit(complete)).toEqual({ diffInfoConfirmDialogTime: today });
  expect(page.overlay.layers).toHaveLength(1);
  page.overlay.closeAll();
  await vi.advanceTimersByTimeAsync(1000);
  await visit(complete);
  expect(page.overlay.layers).toHaveLength(0);
});

test.each([
  ["has opened a sheet", () => page.overlay.open(() => null, { back: "close" }), 1],
  ["is on another page", () => page.tell("onPageHide"), 0],
])("a user who %s meanwhile isn't asked on that day", async (_, leave, layers) => {
  leave();
  expect(await visit(incomplete)).toEqual({ baseInfoDialogTime: today });
  expect(page.overlay.layers).toHaveLength(layers);
});

/*
 * Runs declared endpoints against a fake server that replaces the global `fetch`, so a call passes
 * through the real sending, the envelope and the reader. A test installs its answer first and then
 * calls the endpoint. The tables pair a raw answer with what the caller gets: data, a thrown
 * error, or the envelope itself.
 */
import { expect, test, vi } from "vitest";
import { record, textOrNull } from "#json/record";
import { post } from "./endpoint";
import { fakeServer } from "./fake_server";
import { boolData, listData, pageOf, textData } from "./readers";
import { ownWordsOf, userMessageOf } from "./request_error";

class Job extends record({ id: textOrNull }) {}

/**
 * Keyed by the kind that the table rows name. `Job` stands there as a class, since `readerOf`
 * turns anything with a `fromJson` into a reader.
 */
const readers = { record: Job, list: listData(Job), page: pageOf(Job), text: textData, bool: boolData };

// In the list "x" is no record, so its reader throws and the element is left out. The page does
// the same with null but still counts it: one result, `sent` 2.
test.each([
  ["record", { id: 7 }, { id: "7" }],
  ["record", null, null],
  ["list", [{ id: 1 }, "x", { id: 2 }], [{ id: "1" }, { id: "2" }]],
  ["page", { results: [{ id: 1 }, null], isEnd: "true" }, { results: [{ id: "1" }], sent: 2, isEnd: true }],
  ["page", {}, { results: [], sent: 0, isEnd: null }],
  ["text", "好", "好"],
  ["bool", false, false],
] as const)("an endpoint gives a %s: %o", async (kind, data, expected) => {
  fakeServer(() => ({ success: true, data }));
  expect(await post<unknown>("/x", readers[kind])()).toEqual(expected);
});

// `{ results: "none" }` passes as a page and fails one step later, when the list reader finds no
// array.
test.each([
  ["record", []],
  ["list", {}],
  ["page", "none"],
  ["page", { results: "none" }],
  ["text", 7],
  ["bool", "true"],
] as const)("data of another kind than a %s never reads as an empty one: %o", async (kind, data) => {
  fakeServer(() => ({ success: true, data }));
  await expect(post<unknown>("/x", readers[kind])()).rejects.toThrow();
});

// Beside an error status `msg` is kept on the error, but its message stays empty, so the user gets
// the general text instead of "忙".
test.each([
  ["a refusal", { success: false, code: 51, msg: "人数已满", data: "x" }, { code: 51, isRefusal: true }, "人数已满"],
  ["a refusal without a word", { code: 52 }, { code: 52, isRefusal: true }, ""],
  ["an error status", { httpStatus: 500, code: 9, msg: "忙" }, { code: 9, msg: "忙", isRefusal: true }, ""],
  ["a page in place of JSON", "<html>", { code: null, isRefusal: false }, ""],
  ["an error page", { httpStatus: 502 }, { code: null, isRefusal: false }, ""],
  ["no connection", new TypeError("Failed to fetch"), { code: null, isRefusal: false }, ""],
])("%s can't be overlooked", async (_, answer, expected, words) => {
  fakeServer(() => answer);
  // Turns the rejection into a value to look into; a call that succeeded would give null here and
  // fail the next check.
  const error = await post("/x", Job)().catch((thrown) => thrown);
  expect(error).toMatchObject(expected);
  expect(ownWordsOf(error)).toBe(words);
  expect(userMessageOf(error)).toBe(words || "服务器错误，请稍后重试");
});

test("an API that never says whether it succeeded is named in the console", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  for (const answer of [{ data: {} }, { success: false }, { success: true }]) {
    fakeServer(() => answer);
    // Asks for the envelope because the plain call would throw for the answers that count as
    // refusals.
    await post("/x", Job).envelope();
  }
  // One warning for three answers: `success: false` is a clear word too.
  expect(warn.mock.calls).toEqual([[expect.stringContaining("/x")]]);
});

test.each([
  [{ id: 1 }, { id: "1" }],
  ["x", null],
])("the data of a refusal is there for those who look into the envelope: %o", async (data, expected) => {
  fakeServer(() => ({ success: false, data }));
  expect((await post("/x", Job).envelope()).data).toEqual(expected);
});

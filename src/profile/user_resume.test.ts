/*
 * Checks that changes to the resume go out in turn and are dropped when the user changes.
 * `changeTwice` holds the first change open until the test calls `answer`, so the test decides
 * what happens while the second one waits. The server refuses everything, so the resume comes only
 * from `set` and from what the changes return.
 */
import { beforeEach, expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { Dropped, setErrorReporter } from "#platform/errors";
import { MyResumeDetailEntity } from "./records";
import { changeResume, userResume } from "./user_resume";

const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(() => {
  setErrorReporter(() => {});
  fakeServer(() => ({ success: false })); // what is known has to do
});

/** Two changes, of which the second waits for the first; the function ends that one. */
function changeTwice(sent: string[]) {
  let answer = () => {};
  const first = changeResume({ headImg: "new.png" }, async () => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return { headImg: "new.png" };
  });
  const second = changeResume({ name: "林小夏" }, async () => {
    sent.push(`${userResume.value?.headImg}`);
    return { name: "林小夏" };
  });
  // Wrapped so that `answer` is looked up when called; it is replaced only once the first `send`
  // runs.
  return { changes: [first, second], answer: () => answer() };
}

test("a change sends along what the one before it has left; both show", async () => {
  // `showInResume` does nothing without a known resume, so one is set first.
  userResume.set(new MyResumeDetailEntity({ headImg: "old.png" }));
  const sent: string[] = [];
  const { changes, answer } = changeTwice(sent);
  // Lets the first `send` start; answering earlier would call the empty function and leave that
  // change waiting forever.
  await settled();
  answer();
  await Promise.all(changes);
  expect(sent).toEqual(["new.png"]);
  expect(userResume.value).toMatchObject({ headImg: "new.png", name: "林小夏" });
});

test("what waits at the logout isn't sent for the next user", async () => {
  const { host } = fakeServer(() => ({ success: false }));
  const sent: string[] = [];
  const { changes, answer } = changeTwice(sent);
  // Handles the rejections from the start, before the logout can cause them.
  const outcomes = Promise.allSettled(changes);
  await settled();
  // Logs out and in again, so somebody is logged in when the first change ends.
  for (const isLogin of [false, true]) await host?.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin });
  answer();
  await settled();
  expect(await outcomes).toMatchObject([{ reason: expect.any(Dropped) }, { reason: expect.any(Dropped) }]);
  expect([sent, userResume.value]).toEqual([[], undefined]);
});

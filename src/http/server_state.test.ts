/*
 * Checks the order in which reads and changes reach the server, and what becomes of them when a
 * change, a lost answer or a login comes in between. The fake server here holds each answer until
 * the test gives it, so a test starts requests, lets them arrive, and then answers them in the
 * order it wants to examine. Changes under way are kept in module state that the tests share, so
 * one left open would hold up the next change of the same thing.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Dropped, setErrorReporter } from "#platform/errors";
import { change, post } from "./endpoint";
import { fakeServer } from "./fake_server";
import { RequestError } from "./request_error";
import { changeForSure } from "./server_state";

const read = post("/coins");
/**
 * Without a `thing` the path alone names what is changed, so payments with different content still
 * queue behind each other.
 */
const pay = change("/pay");
/**
 * A request passes several asynchronous steps before it reaches `fetch`, and an answer as many on
 * its way back; this gives them real time to finish.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));
const coins = (data: number) => ({ success: true, data });

/** A server whose answers the test gives, each request by its path in turn. */
function slowServer() {
  const waiting: { path: string; answer(envelope: unknown): void }[] = [];
  const { requests, host } = fakeServer(
    ({ path }) => new Promise((resolve) => waiting.push({ path, answer: resolve })),
  );
  const answer = async (path: string, envelope: unknown) => {
    // Takes the oldest waiting request of that path, so the request must have arrived before it is
    // answered.
    const index = waiting.findIndex((request) => request.path === path);
    waiting.splice(index, 1)[0]?.answer(envelope);
    await settled();
  };
  // Appends the field `of`, which tells requests to one path apart: "/pay1", "/pay2".
  return { answer, host, pathsSent: () => requests.map(({ path, form }) => path + (form.of ?? "")) };
}

beforeEach(() => setErrorReporter(() => {}));

test("the same change isn't sent twice while it is unanswered, and another one waits for it", async () => {
  const { answer, pathsSent } = slowServer();
  const both = [pay({ of: 1 }), pay({ of: 1 })];
  const other = pay({ of: 2 });
  await settled();
  expect(pathsSent()).toEqual(["/pay1"]);
  await answer("/pay", coins(1));
  expect(await Promise.all(both)).toEqual([1, 1]);
  await answer("/pay", coins(2));
  expect(await other).toBe(2);
  // The same content as the first payment, but that one is answered by now and no longer under
  // way, so this is a new request.
  void pay({ of: 1 }).catch(() => {});
  await settled();
  expect(pathsSent()).toEqual(["/pay1", "/pay2", "/pay1"]);
  // Leaves nothing under way for the tests that follow.
  await answer("/pay", coins(3));
});

test("the newest word counts, what is changed elsewhere doesn't wait, and a second claim is one", async () => {
  const { answer, pathsSent } = slowServer();
  const set = change("/switch", undefined, { thing: (params) => "name" in params && params.name });
  const claim = change("/claim", undefined, { isRepeatable: true });
  // A change is compared with the last one of its thing alone: the second "on" follows "off" and
  // is sent, although an "on" is already under way.
  const changes = ["on", "off", "on"].map((of) => set({ name: "sound", of }));
  changes.push(set({ name: "banner", of: "off" }), claim({ of: "video" }), claim({ of: "video" }));
  await settled();
  // The first wave is one request for each thing: sound, banner and the claim. It is sorted
  // because different things don't wait for each other.
  expect(pathsSent().sort()).toEqual(["/claimvideo", "/switchoff", "/switchon"]);
  // Four switches, three for sound and one for banner, and two claims. Each answer lets the next
  // in its queue go out before the following one is given.
  for (const path of ["/switch", "/switch", "/switch", "/switch", "/claim", "/claim"]) await answer(path, coins(1));
  await Promise.all(changes);
  expect(pathsSent().sort()).toEqual([
    "/claimvideo",
    "/claimvideo",
    "/switchoff",
    "/switchoff",
    "/switchon",
    "/switchon",
  ]);
});

test("what waits for its turn, or for the host, when the user logs out never goes out signed for the next one", async () => {
  const { answer, host, pathsSent } = slowServer();
  const saves = [1, 2].map((of) => pay({ of }).catch((error) => error));
  await settled();
  // Not given time to arrive, so the logout meets this read before it has gone out.
  saves.push(read().catch((error) => error));
  await host?.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  for (const error of await Promise.all(saves)) expect(error).toBeInstanceOf(Dropped);
  // The logout rejects what callers wait for but doesn't cancel the queue behind it. The check
  // after this shows that neither the second payment nor the read was sent afterwards.
  await answer("/pay", coins(1));
  expect(pathsSent()).toEqual(["/pay1"]);
});

test.each([
  ["done", coins(0)],
  ["lost", { httpStatus: 504, code: 504, msg: "Gateway Timeout" }],
])("an answer from before a change that was %s doesn't undo it", async (_, outcome) => {
  const { answer } = slowServer();
  const balance = read();
  await settled();
  const payment = pay().catch((error) => error);
  await settled();
  // Counts as a change even when lost, since the server may have made it. The 500 that comes next
  // was asked for before, so it is discarded and the question sent again, which gets 400.
  await answer("/pay", outcome);
  await answer("/coins", coins(500));
  await answer("/coins", coins(400));
  expect(await balance).toBe(400);
  if ("httpStatus" in outcome) expect(await payment).toMatchObject({ isRefusal: false, message: "" });
});

test.each([
  ["made all the same is no failure", true, null],
  ["not made is one", false, "lost"],
])("a change whose answer was lost and that was %s", async (_, isDone, outcome) => {
  // With the default of one try nothing is sent again: `isDone` alone decides between null and the
  // error.
  const lost = () => Promise.reject(RequestError.lost());
  const paid = changeForSure(lost, async () => isDone).catch(() => "lost");
  expect(await paid).toBe(outcome);
});

test("a claim that was lost is made again, unless nobody can tell whether it counted", async () => {
  // The count includes the call being made, so calls one and two are lost and the third gives 30,
  // just within `tries: 3`.
  const claim = vi.fn(() => (claim.mock.calls.length < 3 ? Promise.reject(RequestError.lost()) : Promise.resolve(30)));
  expect(await changeForSure(claim, async () => false, { tries: 3 })).toBe(30);
  claim.mockClear();
  // When the lookup itself fails, its error ends the attempt: sending again might claim twice.
  const cannotTell = () => Promise.reject(RequestError.lost());
  await expect(changeForSure(claim, cannotTell, { tries: 3 })).rejects.toBeInstanceOf(RequestError);
  expect(claim).toHaveBeenCalledTimes(1);
});

test("what was asked for one user is dropped at the logout, and what was asked for nobody is asked anew", async () => {
  const { answer, host } = slowServer();
  const login = (isLogin: boolean) => host?.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin });
  const ofTheLastUser = [read(), pay()].map((request) => request.catch((error) => error));
  await settled();
  await login(false);
  for (const error of await Promise.all(ofTheLastUser)) expect(error).toBeInstanceOf(Dropped);
  const ofNobody = read();
  await settled();
  await login(true);
  // This answers the read that the logout dropped, which still waits at the server. The next
  // answer, 0, goes to the read made while nobody was logged in; the login has made it old, so it
  // is asked again and gets 7.
  await answer("/coins", coins(1));
  await answer("/coins", coins(0));
  await answer("/coins", coins(7));
  expect(await ofNobody).toBe(7);
});

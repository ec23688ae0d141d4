/*
 * Runs the claim queue against a server in memory whose claims can be paid, refused or lost in
 * either direction. Each test scripts those fates, then compares the claims that were sent with
 * the videos that were paid, as a lost claim must be neither paid twice nor forgotten. Logouts
 * arrive through a fake host, returns to the page through a fake page.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { RequestError } from "#http/request_error";
import { Known } from "#kit/known";
import { Dropped, setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { wait } from "#platform/time";
import { VideoClaims } from "./video_claims";

type Fate = "paid" | "lost on the way there" | "lost on the way back" | "refused";

/** A server that has paid for two videos today. Claims meet their fates in turn, and are paid once there are none left. */
function videosOfDay(...fates: Fate[]) {
  // Being out of reach stops only the lookup of the count; a claim meets its scripted fate either
  // way.
  const server = { paid: 2, claims: 0, isReached: true };
  const videos = new Known(async () => {
    if (!server.isReached) throw RequestError.lost();
    return { finishCnt: server.paid };
  });
  // Without a known count the queue would start from 0, and the 2 of a later lookup would pass for
  // a payment.
  videos.set({ finishCnt: server.paid });
  const claims = new VideoClaims({
    known: videos,
    counts: () => videos.value,
    claim: async () => {
      const fate = fates.shift() ?? "paid";
      server.claims++;
      // The delay leaves a claim unanswered long enough for a second one or a logout to come in
      // between.
      await wait(5);
      if (fate === "refused") throw new RequestError(1, "今日奖励已领完");
      if (fate !== "lost on the way there") server.paid++;
      if (fate !== "paid") throw RequestError.lost();
      return 30;
    },
    reward: () => 30,
  });
  return { server, videos, claims };
}

beforeEach(() => setErrorReporter(() => {}));

test.each<[string, Fate[], number]>([
  ["each of two is paid, also while the other is unanswered", [], 2],
  ["one that was lost on its way there is made again", ["lost on the way there"], 3],
  ["one whose answer was lost isn't", ["lost on the way back"], 2],
])("of watched videos %s", async (_, fates, sent) => {
  const { server, videos, claims } = videosOfDay(...fates);
  expect(await Promise.all([claims.claim(), claims.claim()])).toEqual([30, 30]);
  expect(server).toMatchObject({ paid: 4, claims: sent });
  expect(videos.value?.finishCnt).toBe(4);
});

test.each<[string, Fate[], number, { claims: number; paid: number }]>([
  ["on the way there", ["lost on the way there"], 2, { claims: 2, paid: 3 }],
  ["on the way back", ["lost on the way back"], 3, { claims: 1, paid: 3 }],
  ["yesterday", ["lost on the way there", "lost on the way back"], 0, { claims: 2, paid: 1 }],
])("a claim that was lost %s without a trace is settled once the user is back", async (_, fates, paid, outcome) => {
  const { server, claims } = videosOfDay(...fates);
  const page = fakePage();
  const onPaid = vi.fn();
  claims.follow(page, onPaid);
  server.isReached = false;
  await expect(claims.claim()).rejects.toBeInstanceOf(RequestError);
  Object.assign(server, { isReached: true, paid });
  // Both of the last two events may queue a claim, but the second finds nothing due and gives
  // null, so onPaid hears of 30 once.
  for (const event of ["onPageHide", "onForeground", "onPageShow", "onForeground"] as const) page.tell(event);
  await claims.claim(0); // its turn comes after theirs
  expect(onPaid.mock.calls).toEqual([[30]]);
  expect(server).toMatchObject(outcome);
});

test("a video that was watched over midnight is paid once, also when the answer is lost", async () => {
  const { server, claims } = videosOfDay("lost on the way back");
  // The queue still knows of 2. The lookup after the lost answer finds 1, which is less, so it
  // compares with 0 and takes the claim as counted.
  server.paid = 0;
  expect(await claims.claim()).toBe(30);
  expect(server).toMatchObject({ paid: 1, claims: 1 });
});

test("a logout while a lost claim is looked up ends it", async () => {
  const host = fakeHost();
  const { server, videos, claims } = videosOfDay("lost on the way there");
  const load = vi.spyOn(videos, "load").mockImplementation(async () => {
    // The logout empties the queue in the middle of the lookup, which then finds no earlier count
    // and drops the claim.
    await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
    return { finishCnt: 0 };
  });
  await expect(claims.claim()).rejects.toBeInstanceOf(Dropped);
  load.mockRestore();
  await claims.claim();
  // One claim before the logout and one after it; a due count that outlived the logout would make
  // it three.
  expect(server.claims).toBe(2);
});

test("what was refused, or was due for another user, isn't claimed again", async () => {
  const host = fakeHost();
  const { server, claims } = videosOfDay("refused", "lost on the way there");
  await expect(claims.claim()).rejects.toMatchObject({ msg: "今日奖励已领完" });
  server.isReached = false;
  const lost = [claims.claim(), claims.claim()].map((claim) => claim.catch((error) => error));
  // By now the first claim is out and the second still waits its turn, so the logout meets one of
  // each.
  await wait(1);
  await host.call("module_bridge_plugin", "MRVLoginNotfication", { isLogin: false });
  await Promise.all(lost);
  server.isReached = true;
  claims.follow(fakePage(), () => {});
  await claims.claim(0);
  expect(server.claims).toBe(2);
});

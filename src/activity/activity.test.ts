import { expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { fetchModule } from "#http/module_api";
import { activityIds, playsModule, playTemplates } from "./modules";
import { timesLeft } from "./play_records";
import { ActivityService } from "./service";

test("an activity's plays are found by their template, the first of each", async () => {
  const plays = [{ playTemplateId: "14", playId: 9 }, "x", { playTemplateId: 14, playId: 10 }, { playId: 11 }];
  const { requests } = fakeServer(() => ({
    success: true,
    data: [{ groupId: 1216, dataJson: JSON.stringify({ success: true, data: plays }) }],
  }));
  const found = await fetchModule(playsModule(activityIds.signIn));
  expect(requests[0]?.form.param).toBe('[{"groupId":1216,"bizParam":{"activityId":2220}}]');
  expect(found?.get(playTemplates.signInCalendar)?.playId).toBe(9);
  expect(found?.size).toBe(2);
});

test("a finished play tells what it has brought", async () => {
  const { requests } = fakeServer(() => ({ success: true, data: { reward: 20, finishCnt: 1, frequency: "3" } }));
  const result = await ActivityService.finishActivity(activityIds.signIn, 9);
  await ActivityService.finishActivity(activityIds.cloudResume);
  expect(result?.reward).toBe("20");
  expect(timesLeft(result!)).toBe(2);
  const fields = requests.map(({ body }) => Object.fromEntries(body as FormData));
  expect(fields).toMatchObject([{ activityId: "2220", playId: "9" }, { activityId: "2214" }]);
  expect(fields[1]).not.toHaveProperty("playId");
});

test("a draw in the raffle doesn't wait for a sign-in that hangs", async () => {
  const isSignIn = (body: unknown) => body instanceof FormData && body.get("activityId") === String(activityIds.signIn);
  fakeServer(({ body }) => (isSignIn(body) ? new Promise(() => {}) : { success: true, data: { prizeName: "马克杯" } }));
  void ActivityService.finishActivity(activityIds.signIn, 9);
  expect(await ActivityService.finishActivity(activityIds.raffle, 15)).toMatchObject({ prizeName: "马克杯" });
});

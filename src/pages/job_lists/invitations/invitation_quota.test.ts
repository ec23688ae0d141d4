import { expect, test, vi } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { InvitationQuota } from "./invitation_quota";

/** A host with these texts in its memory. */
function remember(texts: Record<string, string>, configured: unknown = "5,10") {
  fakeHost(({ argument }) => {
    const { method, params } = argument as { method: string; params: Record<string, string> };
    if (method === "setValue") Object.assign(texts, params);
    const data = method === "getAcmConfig" ? configured : (texts[params.key ?? ""] ?? "");
    return { code: 0, msg: "", data };
  });
  return texts;
}

const noon = new Date(2026, 4, 28, 12).getTime();
const today = "2026-05-28T08:00:00.123456";

test.each([
  ["a new day", { createInvitationNumDate: "2026-05-27T23:59:00.000" }, "3,3", 3, 3],
  ["a date that is none", { createInvitationNumDate: "today" }, "4,4", 4, 4],
  ["a range the wrong way round", {}, "2, 2", 2, 2],
  ["the same day", { createInvitationNumDate: today, invitationNum: "8", restInvitationNum: "0" }, "3,3", 8, 0],
  [
    "a rest that is no number",
    { createInvitationNumDate: today, invitationNum: "8", restInvitationNum: "-1" },
    "",
    8,
    8,
  ],
])("the invitations of %s", async (_, texts, configured, invitationNum, restInvitationNum) => {
  vi.setSystemTime(noon);
  const memory: Record<string, string> = remember(texts, configured);
  const quota = new InvitationQuota();
  await quota.refresh();
  expect(quota).toMatchObject({ invitationNum, restInvitationNum });
  expect(memory.createInvitationNumDate).toMatch(/^2026-05-28T/);
});

test.each(["10,5", "some", "0,0", { a: 1 }, null])("the configured range %j gives a usable number", async (range) => {
  remember({}, range);
  const quota = new InvitationQuota();
  await quota.refresh();
  expect(quota.invitationNum).toBeGreaterThanOrEqual(5);
  expect(quota.invitationNum).toBeLessThanOrEqual(10);
});

test.each([5, 8])("each card that is seen counts, the first %i cards give the number", async (available) => {
  const memory = remember({}, "8,8");
  const quota = new InvitationQuota();
  await quota.refresh();
  quota.shrinkTo(available);
  quota.shrinkTo(4);
  await Promise.all([quota.countSeen(), quota.countSeen()]);
  expect(memory).toMatchObject({ invitationNum: String(available), restInvitationNum: "2" });
  for (let seen = 0; seen < 4; seen++) await quota.countSeen();
  expect(memory.restInvitationNum).toBe("0");
});

import { watchUser } from "#bridge/login_events";
import { sendChange } from "#http/server_state";
import { Known } from "#kit/known";
import { Dropped, reportError } from "#platform/errors";
import { aMoment, atMost } from "#platform/time";
import { MyResumeDetailEntity } from "./records";
import { ResumeService } from "./service";

/** The user's resume, for all who show or change it. */
export const userResume = new Known(ResumeService.getResumeDetail);

/** Shows what the server has taken, before it tells so itself. */
export function showInResume(changes: Partial<MyResumeDetailEntity>): void {
  if (userResume.value) userResume.set(new MyResumeDetailEntity({ ...userResume.value, ...changes }));
}

/** For sheets whose changes were saved one by one: asks for what follows from them, such as the score. */
export function endChanges(): void {
  if (userResume.value) userResume.refresh(); // else the user has logged out
}

/**
 * Has the server change the resume as the user wishes; `send` gives what was changed, which shows at once. Changes go out in
 * turn, and each begins with the newest resume: what a form sends beside the user's own words must not undo the change
 * before. The same wish isn't sent twice at a time.
 */
export function changeResume(wish: object, send: () => Promise<Partial<MyResumeDetailEntity>>): Promise<void> {
  const isSameUser = watchUser();
  return sendChange("resume", { content: JSON.stringify(wish), isAside: false }, async () => {
    await atMost(aMoment, userResume.current().catch(reportError)); // without it what is known has to do
    if (!isSameUser()) throw new Dropped();
    showInResume(await send());
  });
}

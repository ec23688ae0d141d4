import { observeLogin, observeLogout } from "#bridge/login_events";
import type { JsonMap } from "#json/json_safety";
import { Dropped } from "#platform/errors";
import { RequestError } from "./request_error";

/** How often a question is asked anew when what it is about keeps changing. */
const mostQuestions = 3;

/** Counts what makes an answer old that was asked for before: changes that the server has answered, and logins. */
let changeCount = 0;

let workCount = 0;

type End = (reason: Dropped) => void;

/** Ends the requests that were sent for the user who is logged in. */
const requestsOfUser = new Set<End>();

/** The changes that the server hasn't answered yet, by their content. */
const changesUnderWay = new Map<string, Promise<unknown>>();

/** Nothing that was asked for one user reaches another. */
observeLogout(() => {
  for (const end of [...requestsOfUser]) end(new Dropped());
});

/** What was asked for nobody is asked again for the user. */
observeLogin(noteChange);

/**
 * To be called when the host has had the server change something, such as coins that it has paid for a video: what was
 * asked for before is old by now.
 */
export function noteChange(): void {
  changeCount++;
}

/**
 * Begins to watch over an answer that has just come: the function tells whether, as far as the module knows, it still
 * holds. Where it doesn't, the server is asked again before coins are spent or paid.
 */
export function watchChanges(): () => boolean {
  const countBefore = changeCount;
  return () => changeCount === countBefore;
}

/**
 * Asks the server something. An answer that was asked for before a change would undo that change on the screen, so it is
 * asked for again.
 */
export async function askServer<T>(send: () => Promise<T>): Promise<T> {
  for (let question = 1; ; question++) {
    const countBefore = changeCount;
    const answer = await untilLogout(send());
    if (changeCount === countBefore || question === mostQuestions) return answer;
  }
}

/**
 * Has the server change something. Whoever asks for the same change while it is unanswered, from whichever page, shares
 * that answer: nothing is sent twice. Another change at the same place waits, since the newest word counts.
 */
export function sendChange<T>(path: string, params: JsonMap | FormData, send: () => Promise<T>): Promise<T> {
  const content = `${path}?${JSON.stringify(params instanceof FormData ? [...params] : params)}`;
  const underWay = changesUnderWay.get(content) as Promise<T> | undefined;
  if (underWay) return underWay;
  const earlier = unansweredChanges(path) ?? Promise.resolve();
  const answer = untilLogout(earlier.then(send)).finally(() => {
    changesUnderWay.delete(content);
    noteChange(); // also when the answer was lost: the server may have done it
  });
  changesUnderWay.set(content, answer);
  return answer;
}

/**
 * For changes of which the user must know whether they were made, since they cost or pay something. Should the answer be
 * lost, `isDone` looks it up: then it is no failure, only that nobody knows the answer, which is null.
 */
export async function changeForSure<T>(send: () => Promise<T>, isDone: () => Promise<boolean>): Promise<T | null> {
  try {
    return await send();
  } catch (error) {
    const isLost = error instanceof RequestError && !error.isRefusal;
    if (isLost && (await isDone())) return null;
    throw error;
  }
}

/** Lets work count as a change from its start on, although it asks something first, such as whether a text is clean. */
export async function asChange<T>(work: () => Promise<T>): Promise<T> {
  const answer = work();
  const key = `work ${++workCount}`;
  changesUnderWay.set(key, answer);
  try {
    return await answer;
  } finally {
    changesUnderWay.delete(key);
  }
}

/** Settles when the server has answered all changes that are under way, or those at one path; null when there are none. */
export function unansweredChanges(path?: string): Promise<unknown> | null {
  const changes = [...changesUnderWay].filter(([content]) => path === undefined || content.startsWith(`${path}?`));
  return changes.length > 0 ? Promise.allSettled(changes.map(([, answer]) => answer)) : null;
}

async function untilLogout<T>(request: Promise<T>): Promise<T> {
  let end: End = () => {};
  const logout = new Promise<never>((_, reject) => {
    end = reject;
  });
  requestsOfUser.add(end);
  try {
    return await Promise.race([request, logout]);
  } finally {
    requestsOfUser.delete(end);
  }
}

import { observeLogin, observeLogout } from "#bridge/login_events";
import { ChangeNotifier, type Remover } from "#platform/change_notifier";
import { Dropped } from "#platform/errors";
import { RequestError } from "./request_error";

/** How often a question is asked anew when what it is about keeps changing. */
const mostQuestions = 3;

/** What makes an answer old that was asked for before: changes that the server has answered, and logins. */
const changes = new ChangeNotifier();

let workCount = 0;

interface Change {
  /** Null for one that is like no other. */
  content: string | null;
  /** Whether no page shows anything that depends on it, but for the one that has it made. */
  isAside: boolean;
}

/** The last change of each thing that the server hasn't answered yet. */
const changesUnderWay = new Map<string, Change & { answer: Promise<unknown> }>();

/**
 * To be called when the host has had the server change something, such as coins that it has paid for a video: what was
 * asked for before is old by now.
 */
export const noteChange = (): void => changes.notifyListeners();

/** What was asked for nobody is asked again for the user. */
observeLogin(noteChange);

/** Tells of each of them, and of logins. */
export const observeChanges = (observer: () => void): Remover => changes.addListener(observer);

/**
 * Begins to watch over an answer that has just come: the function tells whether, as far as the module knows, it still
 * holds. Where it doesn't, the server is asked again before coins are spent or paid.
 */
export const watchChanges = (): (() => boolean) => changes.watch();

/**
 * Asks the server something. An answer that was asked for before a change would undo that change on the screen, so it is
 * asked for again.
 */
export async function askServer<T>(send: () => Promise<T>): Promise<T> {
  for (let question = 1; ; question++) {
    const isCurrent = watchChanges();
    const answer = await untilLogout(send());
    if (isCurrent() || question === mostQuestions) return answer;
  }
}

/**
 * Has the server change a thing. Changes of one thing go out in turn, since the newest word counts. Whoever asks for what
 * the last one says already, from whichever page, shares its answer: nothing is sent twice.
 */
export function sendChange<T>(thing: string, change: Change, send: () => Promise<T>): Promise<T> {
  const last = changesUnderWay.get(thing);
  if (last && last.content !== null && last.content === change.content) return last.answer as Promise<T>;
  return keepUnderWay(thing, change, untilLogout(Promise.allSettled([last?.answer]).then(send)));
}

function keepUnderWay<T>(thing: string, change: Change, work: Promise<T>): Promise<T> {
  const answer = work.finally(() => {
    if (changesUnderWay.get(thing)?.answer === answer) changesUnderWay.delete(thing);
    if (!change.isAside) noteChange(); // also when the answer was lost: the server may have done it
  });
  changesUnderWay.set(thing, { ...change, answer });
  return answer;
}

/**
 * For changes of which the user must know whether they were made, since they cost or pay something. Should the answer be
 * lost, `isDone` looks it up: then it is no failure, only that nobody knows the answer, which is null. It throws when it
 * can't tell. What was not done is sent again as often as `tries` says: a claim, not what costs the user something.
 */
export async function changeForSure<T>(
  send: () => Promise<T>,
  isDone: () => Promise<boolean>,
  { tries = 1 } = {},
): Promise<T | null> {
  try {
    return await send();
  } catch (error) {
    const isLost = error instanceof RequestError && !error.isRefusal;
    if (isLost && (await isDone())) return null;
    if (isLost && tries > 1) return changeForSure(send, isDone, { tries: tries - 1 });
    throw error;
  }
}

/** Lets work count as a change from its start on, although it asks something first, such as whether a text is clean. */
export function asChange<T>(work: () => Promise<T>): Promise<T> {
  return keepUnderWay(`work ${++workCount}`, { content: null, isAside: false }, work());
}

/**
 * Settles when the server has answered the changes that are under way, or those of one thing; null when there are none.
 * What is changed aside counts only by its name.
 */
export function unansweredChanges(thing?: string): Promise<unknown> | null {
  const changes = [...changesUnderWay].filter(([name, { isAside }]) => (thing ? name === thing : !isAside));
  return changes.length > 0 ? Promise.allSettled(changes.map(([, { answer }]) => answer)) : null;
}

/** Nothing that was asked for one user reaches another. */
function untilLogout<T>(request: Promise<T>): Promise<T> {
  let stopObserving: Remover = () => {};
  const logout = new Promise<never>((_, reject) => {
    stopObserving = observeLogout(() => reject(new Dropped()));
  });
  return Promise.race([request, logout]).finally(stopObserving);
}

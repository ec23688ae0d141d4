import type { ServerResponse } from "node:http";

export type Network = "normal" | "slow" | "failing" | "absent";

/** One load of the host's page, with all that its user has changed. */
export interface Session {
  network: Network;
  isLoggedIn: boolean;
  /** Where the host's page hears of the requests. */
  log?: ServerResponse;
}

const sessions = new Map<string, Session>();
const keptSessions = 100;

export function sessionOf(id: string): Session {
  const session = sessions.get(id) ?? { network: "normal", isLoggedIn: false };
  sessions.delete(id);
  sessions.set(id, session);
  const [oldest] = sessions.keys();
  if (sessions.size > keptSessions && oldest) sessions.delete(oldest);
  return session;
}

/**
 * Data of which every session has a copy of its own, made when it is first asked for:
 * `const resume = perSession(() => ({ name: "林小夏" }))`, then `resume(session).name`.
 */
export function perSession<T>(make: () => T): (session: Session) => T {
  const copies = new WeakMap<Session, T>();
  return (session) => {
    const copy = copies.get(session) ?? make();
    copies.set(session, copy);
    return copy;
  };
}

export const logKinds = ["call", "event", "page", "request", "tracking", "signing", "crash"] as const;
export type LogKind = (typeof logKinds)[number];

export interface LogEntry {
  kind: LogKind;
  name: string;
  time: number;
  /** What was sent: the call's parameters, the request's form, the tracking event. */
  sent: unknown;
  answer?: unknown;
  hasFailed?: boolean;
}

/** Everything that went between module, host and API, newest last. */
export class Log {
  entries: LogEntry[] = [];
  onChange: () => void = () => {};

  add(kind: LogKind, name: string, sent: unknown, result: Pick<LogEntry, "answer" | "hasFailed"> = {}): LogEntry {
    const entry: LogEntry = { kind, name, time: Date.now(), sent, ...result };
    this.entries.push(entry);
    if (this.entries.length > 2000) this.entries.splice(0, 500);
    this.onChange();
    return entry;
  }

  finish(entry: LogEntry, answer: unknown, hasFailed = false): void {
    Object.assign(entry, { answer, hasFailed });
    this.onChange();
  }

  clear(): void {
    this.entries = [];
    this.onChange();
  }
}

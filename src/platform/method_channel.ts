import { reportError } from "./errors";

/** What the host puts on the window before any script of the module runs. */
export interface HostPort {
  postMessage(text: string): void;
  onmessage: ((event: { data: unknown }) => void) | null;
}

declare global {
  interface Window {
    hostPort?: HostPort;
  }
}

/** A call that the other side refused or never answered. */
export class ChannelError extends Error {
  override name = "ChannelError";

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export interface CallOptions {
  /** Milliseconds after which a silent host counts as a failure; none for calls that wait for the user. */
  timeout?: number;
  /** Whether the call ends, as a failure, when the user is back from the host's screen and the host stays silent. */
  untilReturn?: boolean;
}

/** How long the host has, once the user is back, to say what came of its screen, in ms. */
const timeToAnswer = 3000;

type Handler = (method: string, argument: unknown) => unknown;
type Message = Record<string, unknown>;

interface PendingCall {
  resolve(result: unknown): void;
  reject(error: Error): void;
  timer: ReturnType<typeof setTimeout> | undefined;
  untilReturn: boolean;
}

const handlers = new Map<string, Handler>();
const pendingCalls = new Map<number, PendingCall>();
let lastCallId = 0;
let port: HostPort | undefined;

/** Listens to the host. Calls made before, or without a host, fail. */
export function connectHostPort(hostPort: HostPort | undefined): void {
  port = hostPort;
  if (port) port.onmessage = (event) => receive(event.data);
  else console.warn("window.hostPort is missing: the host puts it there before any script of the module runs");
}

/** Is told when the user leaves the module's pages for a screen of the host or another app, and of each return. */
export function noteReturn(isBack: boolean): void {
  for (const [id, call] of pendingCalls) {
    if (!call.untilReturn) continue;
    clearTimeout(call.timer);
    const giveUp = () => settle(id, "timeout", "the user is back, but the host hasn't answered");
    call.timer = isBack ? setTimeout(giveUp, timeToAnswer) : undefined;
  }
}

/** One named channel of the host port, with calls in both directions. */
export class MethodChannel {
  constructor(readonly name: string) {}

  /** Calls the host and waits for its answer. */
  invoke(method: string, argument?: unknown, { timeout, untilReturn = false }: CallOptions = {}): Promise<unknown> {
    return new Promise((resolve, reject) => {
      if (!port) return reject(new ChannelError("noHost", `${this.name}.${method}: there is no host`));
      const id = ++lastCallId;
      const giveUp = () => settle(id, "timeout", `no answer to ${this.name}.${method}`);
      const timer = timeout ? setTimeout(giveUp, timeout) : undefined;
      pendingCalls.set(id, { resolve, reject, timer, untilReturn });
      try {
        post({ id, channel: this.name, method, argument });
      } catch (error) {
        settle(id, "unsendable", String(error));
      }
    });
  }

  /** Tells the host something; nobody answers. */
  send(method: string, argument?: unknown): void {
    post({ channel: this.name, method, argument });
  }

  /** Answers the host's calls on this channel; what the handler throws becomes a failed answer. */
  handle(handler: Handler): void {
    handlers.set(this.name, handler);
  }
}

function post(message: Message): void {
  port?.postMessage(JSON.stringify(message));
}

function receive(data: unknown): void {
  const message = parse(data);
  if (!message) return console.warn("A message of the host is not the JSON text of an object");
  const { id, channel, method } = message;
  if (typeof channel === "string" && typeof method === "string") {
    void answer(id, channel, method, message.argument ?? null);
  } else if (typeof id === "number") {
    settleWith(id, message);
  }
}

function parse(data: unknown): Message | null {
  if (typeof data !== "string") return null;
  try {
    const message: unknown = JSON.parse(data);
    return typeof message === "object" && message !== null && !Array.isArray(message) ? (message as Message) : null;
  } catch {
    return null;
  }
}

async function answer(id: unknown, channel: string, method: string, argument: unknown): Promise<void> {
  const hasId = typeof id === "number";
  const handler = handlers.get(channel);
  if (!handler) {
    if (hasId) post({ id, error: { code: "notImplemented", message: `${channel}.${method}` } });
    return;
  }
  try {
    const result = await handler(method, argument);
    if (hasId) post({ id, result: result ?? null });
  } catch (error) {
    if (!(error instanceof ChannelError)) reportError(error);
    const code = error instanceof ChannelError ? error.code : "error";
    const message = error instanceof Error ? error.message : String(error);
    if (hasId) post({ id, error: { code, message } });
  }
}

function settleWith(id: number, { result, error }: Message): void {
  if (error === undefined || error === null) return settle(id, null, result ?? null);
  const { code, message } = error as { code?: unknown; message?: unknown };
  settle(id, String(code ?? "error"), String(message ?? ""));
}

/** Ends a pending call. An answer to a call that is no longer pending came too late and is dropped. */
function settle(id: number, errorCode: string | null, resultOrMessage: unknown): void {
  const call = pendingCalls.get(id);
  if (!call) return;
  pendingCalls.delete(id);
  clearTimeout(call.timer);
  if (errorCode === null) call.resolve(resultOrMessage);
  else call.reject(new ChannelError(errorCode, String(resultOrMessage)));
}

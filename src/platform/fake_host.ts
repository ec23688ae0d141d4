import { connectHostPort } from "./method_channel";

export interface HostCall {
  channel: string;
  method: string;
  argument: unknown;
}

/** The host's end of the port for unit tests: it keeps the module's calls and answers them as the test says. */
export function fakeHost(answer: (call: HostCall) => unknown = () => ({ code: 0, msg: "", data: null })) {
  const calls: HostCall[] = [];
  const pending = new Map<number, (message: Record<string, unknown>) => void>();
  let lastId = 0;

  const post = (message: object) => port.onmessage?.({ data: JSON.stringify(message) });
  const port = {
    onmessage: null as ((event: { data: unknown }) => void) | null,
    postMessage(text: string) {
      const { id, channel, method, argument = null, ...rest } = JSON.parse(text);
      if (channel === undefined) {
        pending.get(id)?.(rest);
        return;
      }
      const call = { channel, method, argument };
      calls.push(call);
      if (id === undefined) return;
      Promise.resolve(call)
        .then(answer)
        .then(
          (result) => post({ id, result: result ?? null }),
          (error) => post({ id, error: { code: "error", message: String(error) } }),
        );
    },
  };
  connectHostPort(port);

  return {
    calls,
    /** Arguments of the module's calls of one method, oldest first. */
    argumentsOf: (method: string) => calls.filter((call) => call.method === method).map(({ argument }) => argument),
    /** Calls the module; gives {result} or {error}. */
    call: (channel: string, method: string, argument?: unknown) =>
      new Promise<Record<string, unknown>>((resolve) => {
        const id = ++lastId;
        pending.set(id, resolve);
        post({ id, channel, method, argument });
      }),
  };
}

import type { JsonMap } from "#json/json_safety";
import { fakeHost, type HostCall } from "#platform/fake_host";
import "./disciple_http"; // there before the first request, as tests with a clock of their own need it

export interface SentRequest {
  method: string;
  url: string;
  path: string;
  /** The fields as the server reads them. */
  form: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
}

const apiAddress = "https://api.test";

/**
 * The server for unit tests: it keeps the requests and answers them as the test says, with an envelope, or an `Error`
 * for a request that is lost. A host that knows the server's address comes with it, unless the test brings its own.
 */
export function fakeServer(
  answer: (request: SentRequest) => unknown = () => ({ success: true }),
  answerHost: ((call: HostCall) => unknown) | null = () => ({ code: 0, msg: "", data: null }),
) {
  const requests: SentRequest[] = [];
  globalThis.fetch = async (address, { method = "GET", body, headers = {}, signal } = {}) => {
    const url = String(address);
    const form = Object.fromEntries(body instanceof URLSearchParams ? body : []);
    const path = url.replace(apiAddress, "");
    const request = { method, url, path, form, headers: headers as Record<string, string>, body };
    requests.push(request);
    const timeout = new Promise((_, reject) => signal?.addEventListener("abort", reject));
    const answered = await Promise.race([answer(request), timeout]);
    if (answered instanceof Error) throw answered;
    const { httpStatus = 200, ...envelope } = answered as JsonMap & { httpStatus?: number };
    const text = typeof answered === "string" ? answered : JSON.stringify(envelope);
    return new Response(text, { status: httpStatus, headers: { server: "x" } });
  };
  const host =
    answerHost &&
    fakeHost((call) =>
      call.method === "requestHttpInfo"
        ? { code: 0, msg: "", data: { host: { api: apiAddress }, requestParams: {}, requestHeader: {} } }
        : answerHost(call),
    );
  return { requests, host };
}

import { type JsonMap, jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { Dropped } from "#platform/errors";
import { BridgeInterceptor } from "./bridge_interceptor";
import { addressOf, encodeForm, type HttpAnswer, type HttpMethod, type HttpRequest } from "./http_request";
import { RequestError } from "./request_error";

const timeout = 30_000;

/** With these the gateway says that it has no answer of the server, who may have done what it was asked for. */
const gatewayErrors = [502, 503, 504];

/** The one client of all requests. It knows no server: the host tells where each request goes. */
export const DiscipleHttp = {
  /**
   * Sends a request and gives the body of its answer. A lost one, or an error status, throws a `RequestError`. Once it is
   * ready `isWanted` may keep it back.
   */
  async send(
    method: HttpMethod,
    path: string,
    params: JsonMap | FormData,
    isWanted: () => boolean = () => true,
  ): Promise<unknown> {
    const isForm = params instanceof FormData;
    const request: HttpRequest = {
      method,
      path,
      baseUrl: "",
      query: method === "GET" && !isForm ? { ...params } : {},
      headers: { Accept: "application/json" },
      body: method === "GET" ? null : isForm ? params : { ...params },
    };
    const interceptor = await BridgeInterceptor.onRequest(request);
    if (!isWanted()) throw new Dropped();
    const answer = await fetchAnswer(request);
    if (answer.status >= 200 && answer.status < 300) {
      interceptor.onResponse(answer);
      return answer.body;
    }
    const isBadlySigned = interceptor.onError(answer);
    const { code, msg } = jsonToMapWithStringKeyNullable(answer.body) ?? {};
    if (gatewayErrors.includes(answer.status)) throw RequestError.lost();
    if (typeof code !== "number" || typeof msg !== "string") throw RequestError.lost();
    throw new RequestError(code, isBadlySigned ? null : msg, true, true); // the gateway's words are for nobody
  },
};

async function fetchAnswer(request: HttpRequest): Promise<HttpAnswer> {
  const { method, headers, body } = request;
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const response = await fetch(addressOf(request), {
      method,
      headers,
      body: body && !(body instanceof FormData) ? encodeForm(body) : body,
      signal: abort.signal,
    });
    const text = await response.text();
    const { status, statusText } = response;
    return { status, statusText, headers: response.headers, body: text ? (parseJson(text) ?? text) : null };
  } catch {
    throw RequestError.lost();
  } finally {
    clearTimeout(timer);
  }
}

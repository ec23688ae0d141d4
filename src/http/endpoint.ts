import { watchUser } from "#bridge/login_events";
import type { JsonMap } from "#json/json_safety";
import { urgent } from "#platform/lazy_code";
import { BaseResponse, dataOf } from "./base_response";
import { DiscipleHttp } from "./disciple_http";
import type { HttpMethod } from "./http_request";
import { type Readable, readerOf } from "./readers";
import { askServer, sendChange } from "./server_state";

interface Endpoint<T> {
  /**
   * Sends the request and gives its data, null when a successful answer has none. It throws a `RequestError` with the
   * server's `code` and `msg` when the server refuses, or when the request is lost.
   */
  (params?: JsonMap | FormData): Promise<T | null>;
  /** For the few callers that look into the envelope itself; it throws only when the request is lost. */
  envelope(params?: JsonMap | FormData): Promise<BaseResponse<T>>;
}

/**
 * Declares an endpoint by its path and what it answers: `post("/path/of/it", ResumeEntity)`. Without a reader nobody
 * cares for the data, only whether the request succeeds.
 */
export function post<T = unknown>(path: string, readable: Readable<T> = (data) => data as T): Endpoint<T> {
  return endpoint("POST", path, readable);
}

interface ChangeOptions {
  /** Names what a request changes, where an endpoint changes several things: they don't wait for each other. */
  thing?: (params: JsonMap | FormData) => unknown;
  /** Whether a second request with the same content is meant as such: a second video is a second claim. */
  isRepeatable?: boolean;
  /** Whether no page shows anything that depends on it, but for the one that has it made. */
  isAside?: boolean;
}

/**
 * The same for an endpoint that changes something, be it that a coin is paid. While a change is unanswered the same one
 * isn't sent again, and what is asked meanwhile doesn't bring the old state back.
 */
export function change<T = unknown>(
  path: string,
  readable: Readable<T> = (data) => data as T,
  { thing, isRepeatable, isAside = false }: ChangeOptions = {},
): Endpoint<T> {
  return endpoint("POST", path, readable, (params, send) => {
    const content = isRepeatable ? null : JSON.stringify(params instanceof FormData ? [...params] : params);
    return sendChange(thing ? `${path} ${thing(params)}` : path, { content, isAside }, send);
  });
}

/** The same for the few endpoints that are asked by address. */
export function get<T = unknown>(path: string, readable: Readable<T>): Endpoint<T> {
  return endpoint("GET", path, readable);
}

/** Sees to it that a request goes out when it should, and as often. */
type Dispatch = (params: JsonMap | FormData, send: () => Promise<unknown>) => Promise<unknown>;

const ask: Dispatch = (_, send) => askServer(send);

function endpoint<T>(method: HttpMethod, path: string, readable: Readable<T>, dispatch = ask): Endpoint<T> {
  const read = readerOf(readable);
  const envelope = async (params: JsonMap | FormData = {}) => {
    const isSameUser = watchUser(); // a request may wait, and the host signs it for whoever is logged in by then
    const send = () => DiscipleHttp.send(method, path, params, isSameUser);
    const answer = BaseResponse.fromJson(await urgent(dispatch(params, send)), read);
    if (answer.success === null) console.warn(`The API answered ${path} without "success", which counts as a refusal`);
    return answer;
  };
  return Object.assign(async (params?: JsonMap | FormData) => dataOf(await envelope(params)), { envelope });
}

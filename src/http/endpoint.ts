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

/**
 * The same for an endpoint that changes something, be it that a coin is paid. While a change is unanswered the same one
 * isn't sent again, and what is asked meanwhile doesn't bring the old state back.
 */
export function change<T = unknown>(path: string, readable: Readable<T> = (data) => data as T): Endpoint<T> {
  return endpoint("POST", path, readable, true);
}

/** The same for the few endpoints that are asked by address. */
export function get<T = unknown>(path: string, readable: Readable<T>): Endpoint<T> {
  return endpoint("GET", path, readable);
}

function endpoint<T>(method: HttpMethod, path: string, readable: Readable<T>, isChange = false): Endpoint<T> {
  const read = readerOf(readable);
  const envelope = async (params: JsonMap | FormData = {}) => {
    const send = () => DiscipleHttp.send(method, path, params);
    const answer = BaseResponse.fromJson(
      await urgent(isChange ? sendChange(path, params, send) : askServer(send)),
      read,
    );
    if (answer.success === null) console.warn(`The API answered ${path} without "success", which counts as a refusal`);
    return answer;
  };
  return Object.assign(async (params?: JsonMap | FormData) => dataOf(await envelope(params)), { envelope });
}

import type { JsonMap } from "#json/json_safety";
import { BaseResponse, dataOf } from "./base_response";
import type { HttpMethod } from "./disciple_http";
import { type Readable, readerOf } from "./readers";

export interface Endpoint<T> {
  /**
   * Sends the request and gives its data, null when a successful answer has none. It throws a `RequestError` with the
   * server's `code` and `msg` when the server refuses, or when the request is lost.
   */
  (params?: JsonMap | FormData): Promise<T | null>;
  /** For the few callers that look into the envelope itself; it throws only when the request is lost. */
  envelope(params?: JsonMap | FormData): Promise<BaseResponse<T>>;
}

/** The client is loaded with the first request: a page that the host brought data for stands without it. */
export const loadHttpClient = async () => (await import("./disciple_http")).DiscipleHttp;

/**
 * Declares an endpoint by its path and what it answers: `post("/path/of/it", ResumeEntity)`. Without a reader nobody
 * cares for the data, only whether the request succeeds.
 */
export function post<T = unknown>(path: string, readable: Readable<T> = (data) => data as T): Endpoint<T> {
  return endpoint("POST", path, readable);
}

/** The same for the few endpoints that are asked by address. */
export function get<T = unknown>(path: string, readable: Readable<T>): Endpoint<T> {
  return endpoint("GET", path, readable);
}

function endpoint<T>(method: HttpMethod, path: string, readable: Readable<T>): Endpoint<T> {
  const read = readerOf(readable);
  const envelope = async (params: JsonMap | FormData = {}) => {
    const client = await loadHttpClient();
    return BaseResponse.fromJson(await client.send(method, path, params), read);
  };
  return Object.assign(async (params?: JsonMap | FormData) => dataOf(await envelope(params)), { envelope });
}

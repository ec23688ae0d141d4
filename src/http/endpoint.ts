import type { JsonMap } from "#json/json_safety";
import { BaseResponse } from "./base_response";

type Reader<T> = ((data: unknown) => T) | { new (): T; fromJson(json: unknown): unknown };
type Endpoint<T> = (params?: JsonMap | FormData) => Promise<BaseResponse<T>>;

/** The client is loaded with the first request: a page that the host brought data for stands without it. */
export const loadHttpClient = async () => (await import("./disciple_http")).DiscipleHttp.client;

/**
 * Declares an endpoint by its path and what it answers: a record, or a function that reads the data.
 * `queryResume = post("/path/of/it", ResumeEntity)`
 */
export function post<T>(path: string, reader: Reader<T>): Endpoint<T> {
  const read = readerOf(reader);
  return async (params = {}) => {
    const client = await loadHttpClient();
    const { data } = await client.post(path, params instanceof FormData ? params : { ...params });
    return BaseResponse.fromJson(data, read);
  };
}

function readerOf<T>(reader: Reader<T>): (data: unknown) => T {
  return "fromJson" in reader ? (data) => reader.fromJson(data) as T : reader;
}

import type { JsonMap } from "#json/json_safety";

export type HttpMethod = "GET" | "POST";

export interface HttpRequest {
  readonly method: HttpMethod;
  readonly path: string;
  /** The host's address; the interceptor fills it in. */
  baseUrl: string;
  query: JsonMap;
  headers: Record<string, string>;
  /** Fields of a form; files travel as `FormData`. */
  body: JsonMap | FormData | null;
}

export interface HttpAnswer {
  status: number;
  statusText: string;
  headers: Headers;
  /** What the answer's JSON says; a text that is none as it came; null when it is empty. */
  body: unknown;
}

/** No path leads away from the host's server. */
export function addressOf({ baseUrl, path, query }: Pick<HttpRequest, "baseUrl" | "path" | "query">): string {
  const search = encodeForm(query).toString();
  return `${baseUrl.replace(/\/+$/, "")}/${path.replace(/^\/+/, "")}${search && `?${search}`}`;
}

/** Lists repeat their name, maps give `place[city]`. Null travels as an empty text: the host has signed the field. */
export function encodeForm(fields: JsonMap): URLSearchParams {
  const form = new URLSearchParams();
  const add = (name: string, value: unknown) => {
    if (value === undefined) return;
    if (typeof value !== "object" || value === null) form.append(name, String(value ?? ""));
    else if (Array.isArray(value)) for (const member of value) add(name, member);
    else for (const [key, member] of Object.entries(value)) add(`${name}[${key}]`, member);
  };
  for (const [name, value] of Object.entries(fields)) add(name, value);
  return form;
}

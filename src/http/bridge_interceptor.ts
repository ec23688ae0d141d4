import axios, { type AxiosError, type AxiosInstance, type AxiosResponse, type InternalAxiosRequestConfig } from "axios";
import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { type JsonMap, jsonToMapWithStringKeyNullable, jsonToStringNullable } from "#json/json_safety";
import { isIOS } from "#platform/device";
import { reportError } from "#platform/errors";

/** Under this key the host's map of base URLs holds that of the API. */
const hostKey = "api";
const successCode = 4000;

/** A request carries what its answer will be judged with: several may be under way at once. */
interface HostRequest extends InternalAxiosRequestConfig {
  facts?: { body: unknown; middle: string; ignoreRisk: boolean };
}

const hostMap = new Map<string, string>();
let lastMiddle = "";

/**
 * The host decides where a request goes and how it is signed: it is asked before each request, and told of each
 * answer. Header and parameter values are never logged.
 */
export function addBridgeInterceptor(client: AxiosInstance): void {
  client.interceptors.request.use(prepareRequest);
  client.interceptors.response.use(reportResponse, reportGatewayError);
}

async function prepareRequest(request: HostRequest): Promise<HostRequest> {
  const ignoreRisk = takeRiskFlag(request);
  await initHost(request);
  mergeBaseParams(request, await askHost("requestParams"));
  if (isIOS()) cleanBody(request);
  const headers = await askHost("requestHeader", {
    method: methodOf(request),
    queryParameters: request.params ?? {},
    path: request.url,
    ...(request.data && { params: plainBody(request.data) }),
  });
  for (const [name, value] of Object.entries(headers ?? {})) {
    if (value !== null) request.headers.set(name, String(value));
  }
  const middle = request.headers.get("middle");
  if (middle) lastMiddle = String(middle);
  request.headers.delete("middle");
  request.facts = { body: plainBody(request.data), middle: lastMiddle, ignoreRisk };
  fillEmptyFields(request);
  return request;
}

function takeRiskFlag({ data }: InternalAxiosRequestConfig): boolean {
  const body = mapBody(data);
  if (body?.__ignoreRiskInterceptor !== true) return false;
  delete body.__ignoreRiskInterceptor;
  return true;
}

async function initHost(request: InternalAxiosRequestConfig): Promise<void> {
  if (!hostMap.has(hostKey)) {
    for (const [key, url] of Object.entries((await askHost("host")) ?? {})) {
      if (!hostMap.has(key) && typeof url === "string") hostMap.set(key, url);
    }
  }
  const baseUrl = hostMap.get(hostKey);
  if (!baseUrl) throw new Error("can't find url");
  request.baseURL = baseUrl;
}

/** One member of the host's request information; null when the host has none, or does not answer well. */
async function askHost(
  member: "host" | "requestParams" | "requestHeader",
  argument?: JsonMap,
): Promise<JsonMap | null> {
  try {
    const { isSuccess, data } = await HostBridgePlugin.invokeMethod("requestHttpInfo", argument);
    return isSuccess ? jsonToMapWithStringKeyNullable(jsonToMapWithStringKeyNullable(data)?.[member]) : null;
  } catch {
    return null;
  }
}

function mergeBaseParams(request: InternalAxiosRequestConfig, params: JsonMap | null): void {
  if (!params) return;
  const method = methodOf(request);
  if (method === "GET") request.params = { ...request.params, ...params };
  if (method !== "POST" || !request.data) return;
  if (request.data instanceof FormData) {
    for (const [key, value] of Object.entries(params)) request.data.append(key, String(value));
  } else {
    Object.assign(request.data, params);
  }
}

/** iOS signs texts: what is signed must be what is sent. */
function cleanBody({ data }: InternalAxiosRequestConfig): void {
  const body = mapBody(data);
  if (!body) return;
  for (const [key, value] of Object.entries(body)) {
    if (value === null || value === undefined) delete body[key];
    else body[key] = jsonToStringNullable(value) ?? JSON.stringify(value);
  }
}

/** The client leaves out fields that are null, but the host has signed them. */
function fillEmptyFields({ data }: HostRequest): void {
  const body = mapBody(data) ?? {};
  for (const key in body) {
    if (body[key] === null) body[key] = "";
  }
}

function reportResponse(response: AxiosResponse): AxiosResponse {
  const { data = null, headers, status, statusText } = response;
  const config: HostRequest = response.config;
  const { facts } = config;
  const url = axios.getUri(config);
  const hasBody = data !== null && data !== "";
  if (hasBody) {
    tellHost("http_report", {
      req: { headers: { ...config.headers }, data: facts?.body ?? null, url, method: methodOf(config) },
      res: { headers: headerLists(headers as JsonMap), httpCode: status, errorMsg: statusText },
    });
  }
  const isGood = jsonToMapWithStringKeyNullable(data)?.code === successCode;
  if (!facts?.ignoreRisk && !isGood) tellHost("response_error", { url, response: hasBody ? data : null });
  return response;
}

function reportGatewayError(error: AxiosError): Promise<never> {
  const request: HostRequest | undefined = error.config;
  const body = jsonToMapWithStringKeyNullable(error.response?.data);
  if (request && body?.code === 400 && body.msg === "Invalid Signature") {
    tellHost("gateWay_error", { path: request.url, middle: request.facts?.middle ?? "" });
  }
  return Promise.reject(error);
}

/** Reports never hold up or harm the request that they are about. */
function tellHost(method: string, argument: JsonMap): void {
  HostBridgePlugin.invokeMethod(method, argument).catch(reportError);
}

function methodOf({ method }: InternalAxiosRequestConfig): string {
  return (method ?? "get").toUpperCase();
}

function mapBody(data: unknown): JsonMap | null {
  return data instanceof FormData ? null : jsonToMapWithStringKeyNullable(data);
}

/** A multipart form as the host can read it: its texts by name, the last one wins, without the files. */
function plainBody(data: unknown): unknown {
  if (!(data instanceof FormData)) return mapBody(data) ? { ...(data as JsonMap) } : (data ?? null);
  return Object.fromEntries([...data.entries()].filter(([, value]) => typeof value === "string"));
}

function headerLists(headers: JsonMap): Record<string, string[]> {
  return Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, [value].flat().map(String)]));
}

import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { onceHostFollows } from "#bridge/user_plugins";
import { type JsonMap, jsonToMapWithStringKeyNullable, jsonToStringNullable } from "#json/json_safety";
import { isIOS } from "#platform/device";
import { ChannelError } from "#platform/method_channel";
import { addressOf, type HttpAnswer, type HttpRequest } from "./http_request";

/** Under this key the host's map of base URLs holds that of the API. */
const hostKey = "api";
const successCode = 4000;

const hostMap = new Map<string, string>();
let lastMiddle = "";

/**
 * The host decides where a request goes and how it is signed: it is asked before each request, and told of each
 * answer. Header and parameter values are never logged.
 */
export class BridgeInterceptor {
  private constructor(
    private readonly request: HttpRequest,
    /** What the answer will be judged with: several requests may be under way at once. */
    private readonly ignoreRisk: boolean,
    private readonly middle: string,
  ) {}

  /** Completes a request with what the host says. */
  static async onRequest(request: HttpRequest): Promise<BridgeInterceptor> {
    const ignoreRisk = takeRiskFlag(request);
    const info = await askHost();
    request.baseUrl = findBaseUrl(jsonToMapWithStringKeyNullable(info?.host));
    mergeBaseParams(request, jsonToMapWithStringKeyNullable(info?.requestParams));
    if (isIOS()) cleanBody(request);
    const { method, path, query: queryParameters, body } = request;
    const params = plainBody(body);
    const signature = await askHost({ method, queryParameters, path, ...(params && { params }) });
    const headers = jsonToMapWithStringKeyNullable(signature?.requestHeader) ?? {};
    for (const [name, value] of Object.entries(headers)) {
      if (name === "middle") lastMiddle = String(value ?? "");
      else if (value !== null) request.headers[name] = String(value);
    }
    return new BridgeInterceptor(request, ignoreRisk, lastMiddle);
  }

  onResponse({ status, statusText, headers, body }: HttpAnswer): void {
    const { method, headers: sentHeaders, body: sentBody } = this.request;
    const url = addressOf(this.request);
    if (body !== null) {
      HostBridgePlugin.tell("http_report", {
        req: { headers: sentHeaders, data: plainBody(sentBody), url, method },
        res: { headers: headerLists(headers), httpCode: status, errorMsg: statusText },
      });
    }
    const isGood = jsonToMapWithStringKeyNullable(body)?.code === successCode;
    if (!this.ignoreRisk && !isGood) HostBridgePlugin.tell("response_error", { url, response: body });
  }

  /** Answers whether the gateway has refused the signature, which the host learns. */
  onError({ body }: HttpAnswer): boolean {
    const { code, msg } = jsonToMapWithStringKeyNullable(body) ?? {};
    const isBadlySigned = code === 400 && msg === "Invalid Signature";
    if (isBadlySigned) HostBridgePlugin.tell("gateWay_error", { path: this.request.path, middle: this.middle });
    return isBadlySigned;
  }
}

function takeRiskFlag({ body }: HttpRequest): boolean {
  const fields = fieldsOf(body);
  if (fields?.__ignoreRiskInterceptor !== true) return false;
  delete fields.__ignoreRiskInterceptor;
  return true;
}

/** The first address that the host tells is kept. */
function findBaseUrl(hosts: JsonMap | null): string {
  for (const [key, url] of Object.entries(hosts ?? {})) {
    if (!hostMap.has(key) && typeof url === "string") hostMap.set(key, url);
  }
  const baseUrl = hostMap.get(hostKey);
  if (!baseUrl) {
    console.warn('The host must answer requestHttpInfo with {"code": 0, "data": {"host": {"api": address}}}');
    throw new ChannelError("misshapen", "can't find url");
  }
  return baseUrl;
}

/**
 * Without an argument the host tells addresses and common parameters, with a request its signed headers; null when it
 * does not answer well.
 */
async function askHost(argument?: JsonMap): Promise<JsonMap | null> {
  try {
    const ask = () => HostBridgePlugin.invokeMethod("requestHttpInfo", argument);
    const { isSuccess, data } = await onceHostFollows(ask);
    return isSuccess ? jsonToMapWithStringKeyNullable(data) : null;
  } catch {
    return null;
  }
}

function mergeBaseParams(request: HttpRequest, params: JsonMap | null): void {
  const { method, body, query } = request;
  if (method === "GET") Object.assign(query, params);
  else if (!(body instanceof FormData)) Object.assign(body ?? {}, params);
  else for (const [key, value] of Object.entries(params ?? {})) body.append(key, String(value));
}

/** iOS signs texts: what is signed must be what is sent. */
function cleanBody({ body }: HttpRequest): void {
  const fields = fieldsOf(body) ?? {};
  for (const [key, value] of Object.entries(fields)) {
    if (value === null || value === undefined) delete fields[key];
    else fields[key] = jsonToStringNullable(value) ?? JSON.stringify(value);
  }
}

function fieldsOf(body: HttpRequest["body"]): JsonMap | null {
  return body instanceof FormData ? null : body;
}

/** A form with files as the host can read it: its texts by name, the last one wins, without the files. */
function plainBody(body: HttpRequest["body"]): JsonMap | null {
  if (!(body instanceof FormData)) return body && { ...body };
  return Object.fromEntries([...body.entries()].filter(([, value]) => typeof value === "string"));
}

function headerLists(headers: Headers): Record<string, string[]> {
  return Object.fromEntries([...headers].map(([name, value]) => [name, [value]]));
}

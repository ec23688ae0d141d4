import { AxiosError, type InternalAxiosRequestConfig } from "axios";
import { beforeEach, expect, test, vi } from "vitest";
import type { JsonMap } from "#json/json_safety";
import type { fakeHost } from "#platform/fake_host";

type Reply = { status?: number; data?: unknown };

let host: ReturnType<typeof fakeHost>;
let info: { host: unknown; requestParams: unknown; requestHeader: JsonMap };
let infoCode: number;
let client: typeof import("./disciple_http")["DiscipleHttp"]["client"];
/** What reached the network, and how each path is answered. */
let sent: InternalAxiosRequestConfig[];
let replies: Record<string, () => Reply | Promise<Reply>>;

async function start(userAgent = "Android") {
  vi.resetModules(); // the base URL is kept for the module's life
  vi.stubGlobal("navigator", { userAgent });
  host = (await import("#platform/fake_host")).fakeHost(({ method, argument }) => {
    if (method !== "requestHttpInfo") return { code: 0, msg: "", data: null };
    const { params } = (argument ?? {}) as { params?: JsonMap };
    const requestHeader = { ...info.requestHeader, ...(params?.middle !== undefined && { middle: params.middle }) };
    return { code: infoCode, msg: "", data: argument ? { requestHeader } : { ...info, requestHeader: {} } };
  });
  client = (await import("./disciple_http")).DiscipleHttp.client;
  client.defaults.adapter = async (config) => {
    sent.push(config);
    const { status = 200, data = { code: 4000 } } = (await replies[config.url ?? ""]?.()) ?? {};
    const response = { config, status, statusText: "", data: JSON.stringify(data), headers: { server: "x" } };
    if (status === 200) return response;
    throw new AxiosError("refused", undefined, config, null, response);
  };
}

beforeEach(() => {
  sent = [];
  replies = {};
  infoCode = 0;
  info = {
    host: { api: "https://api.test/", other: "x" },
    requestParams: { townId: "33", a: 2 },
    requestHeader: { sign: "s1" },
  };
});

const formOf = (request: InternalAxiosRequestConfig | undefined) =>
  Object.fromEntries(new URLSearchParams(String(request?.data)));

test("a request takes address, common parameters and signed headers from the host", async () => {
  await start();
  await client.post("//list", { a: 1, text: "杭州 & co", none: null });
  expect(client.getUri(sent[0])).toBe("https://api.test/list");
  expect(formOf(sent[0])).toEqual({ a: "2", townId: "33", text: "杭州 & co", none: "" });
  expect(sent[0]?.headers.get("sign")).toBe("s1");
  const signed = { a: 2, townId: "33", text: "杭州 & co", none: null };
  expect(host.argumentsOf("requestHttpInfo")).toEqual([
    null,
    null,
    { method: "POST", path: "//list", queryParameters: {}, params: signed },
  ]);

  await client.get("/city", { params: { id: 7 } });
  expect(client.getUri(sent[1])).toBe("https://api.test/city?id=7&townId=33&a=2");
  expect(host.argumentsOf("requestHttpInfo")).toHaveLength(5); // the address is asked for once
});

test("iOS signs and sends texts only", async () => {
  await start("iPhone");
  await client.post("/list", { none: null, count: 3, isOn: false, nested: { b: 1 } });
  const texts = { count: "3", isOn: "false", nested: '{"b":1}', townId: "33", a: "2" };
  expect(formOf(sent[0])).toEqual(texts);
  expect(host.argumentsOf("requestHttpInfo").at(-1)).toMatchObject({ params: texts });
});

test("a multipart form gets the common parameters, and the host sees its texts", async () => {
  await start();
  const form = new FormData();
  form.append("name", "first");
  form.append("name", "last");
  form.append("file", new Blob(["x"]));
  await client.post("/upload", form);
  expect(sent[0]?.data.get("townId")).toBe("33");
  expect(host.argumentsOf("requestHttpInfo").at(-1)).toMatchObject({
    params: { name: "last", townId: "33", a: "2" },
  });
});

test.each([
  ["a good answer", {}, { data: { code: 4000 } }, 1, []],
  ["another code", {}, { data: { code: 200 } }, 1, [{ response: { code: 200 } }]],
  ["a request that skips the risk check", { __ignoreRiskInterceptor: true }, { data: { code: 200 } }, 1, []],
  ["an empty answer", {}, { data: "" }, 0, [{ response: null }]],
])("%s is reported to the host", async (_, body, reply, reports, risks) => {
  await start();
  replies["/list"] = () => reply;
  await client.post("/list", body);
  expect(formOf(sent[0])).toEqual({ a: "2", townId: "33" });
  expect(host.argumentsOf("http_report")).toHaveLength(reports);
  expect(host.argumentsOf("response_error")).toMatchObject(risks);
});

test("each answer is judged with the facts of its own request", async () => {
  await start();
  const refusal = { status: 400, data: { code: 400, msg: "Invalid Signature" } };
  let release = (_: Reply) => {};
  replies["/slow"] = () =>
    new Promise((resolve) => {
      release = resolve;
    });
  replies["/quick"] = () => ({ data: { code: 200 } });
  const slow = client.post("/slow", { middle: "m1" });
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  await client.post("/quick", { middle: "m2", __ignoreRiskInterceptor: true });
  release(refusal);

  await expect(slow).rejects.toMatchObject({ response: { status: 400 } });
  expect(host.argumentsOf("gateWay_error")).toEqual([{ path: "/slow", middle: "m1" }]);
  expect(host.argumentsOf("response_error")).toEqual([]);
  expect(sent[0]?.headers.has("middle")).toBe(false);

  replies["/later"] = () => refusal;
  await client.post("/later").catch(() => {});
  expect(host.argumentsOf("gateWay_error").at(-1)).toEqual({ path: "/later", middle: "m2" });
});

test("without an address nothing is sent, and the next request asks again", async () => {
  await start();
  infoCode = 1;
  await expect(client.post("/list", {})).rejects.toThrow("can't find url");
  expect(sent).toHaveLength(0);
  infoCode = 0;
  await client.post("/list", {});
  expect(sent).toHaveLength(1);
});

/*
 * Checks how the request client and its interceptor deal with the host, using a fake host and a
 * fake server. `start` sets up both and loads the client afresh, so each test calls it before its
 * first request. The fakes read `info`, `infoCode` and `replies` at the moment of a call, so a
 * test may still change them after `start`; `beforeEach` resets them.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { JsonMap } from "#json/json_safety";
import type { fakeHost } from "#platform/fake_host";
import { fakeServer, type SentRequest } from "./fake_server";

let host: ReturnType<typeof fakeHost>;
let info: { host: unknown; requestParams: unknown; requestHeader: JsonMap };
let infoCode: number;
let client: typeof import("./disciple_http")["DiscipleHttp"];
/** What reached the network, and how each path is answered. */
let sent: SentRequest[];
let replies: Record<string, () => unknown>;

async function start(userAgent = "Android") {
  vi.resetModules(); // the base URL is kept for the module's life
  vi.stubGlobal("navigator", { userAgent });
  // Replies are found by path without the query; a path with no entry gets code 4000, which counts
  // as a good answer.
  sent = fakeServer(({ path }) => replies[path.split("?")[0] ?? ""]?.() ?? { code: 4000 }, null).requests;
  // Imported only after the reset, so that the fake host and the client work with the same fresh
  // modules.
  host = (await import("#platform/fake_host")).fakeHost(({ method, argument }) => {
    if (method !== "requestHttpInfo") return { code: 0, msg: "", data: null };
    const { params } = (argument ?? {}) as { params?: JsonMap };
    // A `middle` among the parameters comes back as a signed header, which lets a test choose the
    // value for each request.
    const requestHeader = { ...info.requestHeader, ...(params?.middle !== undefined && { middle: params.middle }) };
    return { code: infoCode, msg: "", data: argument ? { requestHeader } : { ...info, requestHeader: {} } };
  });
  client = (await import("./disciple_http")).DiscipleHttp;
}

beforeEach(() => {
  replies = {};
  infoCode = 0;
  info = {
    host: { api: "https://api.test/", other: "x" },
    requestParams: { townId: "33", a: 2 },
    requestHeader: { sign: "s1" },
  };
});

test("a request takes address, common parameters and signed headers from the host", async () => {
  await start();
  const fields = { text: "杭州 & co", none: null, ids: [7, 8], place: { city: 3 } };
  await client.send("POST", "//list", { a: 1, ...fields });
  expect(sent[0]).toMatchObject({ url: "https://api.test/list", headers: { sign: "s1" } });
  // The form view shows only the last of the repeated `ids`, hence "8"; the raw body checked below
  // holds both. The host's `a` of 2 has replaced the caller's 1.
  const texts = { text: "杭州 & co", none: "", ids: "8", "place[city]": "3" };
  expect(sent[0]?.form).toEqual({ a: "2", townId: "33", ...texts });
  expect(String(sent[0]?.body)).toContain("ids=7&ids=8");
  const signed = { a: 2, townId: "33", ...fields };
  expect(host.argumentsOf("requestHttpInfo")).toEqual([
    null,
    { method: "POST", path: "//list", queryParameters: {}, params: signed },
  ]);

  await client.send("GET", "/city", { id: 7 });
  expect(sent[1]?.url).toBe("https://api.test/city?id=7&townId=33&a=2");
  // Two questions for each request, one for address and common parameters and one for the
  // signature, make four after two requests.
  expect(host.argumentsOf("requestHttpInfo")).toHaveLength(4);
});

test("iOS signs and sends texts only", async () => {
  await start("iPhone");
  await client.send("POST", "/list", { none: null, count: 3, isOn: false, nested: { b: 1 } });
  // The null field is dropped, and the nested map becomes JSON text instead of a bracketed key as
  // in the test above.
  const texts = { count: "3", isOn: "false", nested: '{"b":1}', townId: "33", a: "2" };
  expect(sent[0]?.form).toEqual(texts);
  expect(host.argumentsOf("requestHttpInfo").at(-1)).toMatchObject({ params: texts });
});

test("a multipart form gets the common parameters, and the host sees its texts", async () => {
  await start();
  const form = new FormData();
  form.append("name", "first");
  form.append("name", "last");
  form.append("file", new Blob(["x"]));
  await client.send("POST", "/upload", form);
  expect(Object.fromEntries(sent[0]?.body as FormData)).toMatchObject({ townId: "33" });
  expect(host.argumentsOf("requestHttpInfo").at(-1)).toMatchObject({
    params: { name: "last", townId: "33", a: "2" },
  });
});

test.each([
  ["a good answer", {}, { code: 4000 }, 1, []],
  ["another code", {}, { code: 200 }, 1, [{ response: { code: 200 } }]],
  ["a request that skips the risk check", { __ignoreRiskInterceptor: true }, { code: 200 }, 1, []],
  ["an empty answer", {}, "", 0, [{ response: null }]],
])("%s is reported to the host", async (_, body, reply, reports, risks) => {
  await start();
  replies["/list"] = () => reply;
  await client.send("POST", "/list", body);
  expect(sent[0]?.form).toEqual({ a: "2", townId: "33" });
  expect(host.argumentsOf("http_report")).toHaveLength(reports);
  expect(host.argumentsOf("response_error")).toMatchObject(risks);
});

test("each answer is judged with the facts of its own request", async () => {
  await start();
  const refusal = { httpStatus: 400, code: 400, msg: "Invalid Signature" };
  let release = (_: unknown) => {};
  replies["/slow"] = () =>
    new Promise((resolve) => {
      release = resolve;
    });
  replies["/quick"] = () => ({ code: 200 });
  const slow = client.send("POST", "/slow", { middle: "m1" });
  // The slow request must have passed the interceptor with "m1" before the quick one replaces the
  // shared last value with "m2".
  await expect.poll(() => sent).toHaveLength(1);
  await client.send("POST", "/quick", { middle: "m2", __ignoreRiskInterceptor: true });
  release(refusal);

  await expect(slow).rejects.toMatchObject({ code: 400, message: "", isRefusal: true });
  expect(host.argumentsOf("gateWay_error")).toEqual([{ path: "/slow", middle: "m1" }]);
  // The slow answer has an error status and so goes to `onError`, which doesn't tell of risks; the
  // quick one skips the check by its flag.
  expect(host.argumentsOf("response_error")).toEqual([]);
  expect(sent[0]?.headers).not.toHaveProperty("middle");

  replies["/later"] = () => refusal;
  await client.send("POST", "/later", {}).catch(() => {});
  // The host gave no `middle` for this request, so the last one it gave, "m2", still holds.
  expect(host.argumentsOf("gateWay_error").at(-1)).toEqual({ path: "/later", middle: "m2" });
});

test("without an address nothing is sent, the console says so, and the next request asks again", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  await start();
  infoCode = 1;
  await expect(client.send("POST", "/list", {})).rejects.toThrow("can't find url");
  expect(sent).toHaveLength(0);
  // The failed question left no address behind, so this request takes it from the host's new
  // answer.
  infoCode = 0;
  await client.send("POST", "/list", {});
  expect(warn).toHaveBeenCalledOnce();
  expect(sent).toHaveLength(1);
});

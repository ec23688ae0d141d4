import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setErrorReporter } from "./errors";
import { connectHostPort, type HostPort, MethodChannel, noteReturn } from "./method_channel";

const sent: { id?: number; [member: string]: unknown }[] = [];
const port: HostPort = { postMessage: (text) => sent.push(JSON.parse(text)), onmessage: null };
const receive = (message: unknown) =>
  port.onmessage?.({ data: typeof message === "string" ? message : JSON.stringify(message) });
const channel = new MethodChannel("test");

beforeEach(() => {
  vi.useFakeTimers();
  sent.length = 0;
  connectHostPort(port);
  setErrorReporter(() => {});
});
afterEach(() => vi.useRealTimers());

test("calls are matched with their answers, whatever their order", async () => {
  const [first, second] = [channel.invoke("a", 1), channel.invoke("b")];
  expect(sent).toMatchObject([{ channel: "test", method: "a", argument: 1 }, { method: "b" }]);
  receive({ id: sent[1]?.id, error: { code: "notImplemented", message: "b" } });
  receive({ id: sent[0]?.id, result: { code: 0 } });
  await expect(first).resolves.toEqual({ code: 0 });
  await expect(second).rejects.toMatchObject({ code: "notImplemented" });
});

test("a silent host fails a call with a time limit, and its late answer changes nothing", async () => {
  const call = expect(channel.invoke("a", null, { timeout: 100 })).rejects.toMatchObject({ code: "timeout" });
  vi.advanceTimersByTime(100);
  await call;
  receive({ id: sent[0]?.id, result: 1 });
});

test("a call that waits for the user ends some time after the return, unless the user leaves again", async () => {
  const login = channel.invoke("login", null, { untilReturn: true });
  const payment = channel.invoke("pay");
  const ended = vi.fn();
  login.catch(ended);
  payment.catch(ended);
  for (const isBack of [false, true, false]) {
    noteReturn(isBack);
    await vi.advanceTimersByTimeAsync(isBack ? 1000 : 60_000);
  }
  expect(ended).not.toHaveBeenCalled();
  noteReturn(true);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(ended).toHaveBeenCalledOnce();
  receive({ id: sent[1]?.id, result: "paid" });
  await expect(payment).resolves.toBe("paid");
});

test("the host's calls are answered, and nonsense is ignored", async () => {
  channel.handle((method, argument) => {
    if (method === "fail") throw new Error("broken");
    return argument;
  });
  for (const nonsense of ["{", "[]", "7", { id: "x" }, { id: 99, result: 1 }, { channel: "test" }]) receive(nonsense);
  receive({ id: 1, channel: "test", method: "echo", argument: [1] });
  receive({ id: 2, channel: "test", method: "fail" });
  receive({ id: 3, channel: "unknown", method: "echo" });
  receive({ channel: "test", method: "fail" });
  await vi.runAllTimersAsync();
  expect(sent).toHaveLength(3);
  expect(sent).toEqual(
    expect.arrayContaining([
      { id: 1, result: [1] },
      { id: 2, error: { code: "error", message: "broken" } },
      { id: 3, error: { code: "notImplemented", message: "unknown.echo" } },
    ]),
  );
});

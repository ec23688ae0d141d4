import { type JsonMap, jsonToMapWithStringKeyNullable } from "#json/json_safety";
import type { Remover } from "#platform/change_notifier";
import { Dropped, reportError } from "#platform/errors";
import { type CallOptions, ChannelError, MethodChannel } from "#platform/method_channel";
import type { Opener } from "#platform/page_context";

/** The host's answer; callers read its data only when the code is 0. */
export class NativeBridgeResponse<T = unknown> {
  constructor(
    readonly code: number | null,
    readonly msg: string | null,
    readonly data: T | null,
  ) {}

  get isSuccess(): boolean {
    return this.code === 0;
  }

  toJson(): JsonMap {
    return { code: this.code ?? -1, msg: this.msg ?? "", data: this.data };
  }
}

type CallHandler = (method: string, params: JsonMap) => void;

interface HostCallOptions extends CallOptions {
  /** The page for which the host shows something. */
  opener?: Opener;
}

/** For calls that show something of the host, and whose answer takes until the user is back. */
export const waitsForUser = (opener: Opener): HostCallOptions => ({ opener, untilReturn: true });
/** The same for those whose answer alone says whether something was paid or earned: it counts however late it comes. */
export const waitsForOutcome = (opener: Opener): HostCallOptions => ({ opener });
const answersAtOnce: HostCallOptions = { timeout: 10_000 };

const channel = new MethodChannel("module_bridge_plugin");
const callHandlers = new Map<string, Set<CallHandler>>();

/** Every conversation with the native host. */
export const HostBridgePlugin = {
  /** Calls a plain method of the host. What it would show for a user who has gone on isn't even asked for. */
  async invokeMethod(
    method: string,
    argument?: unknown,
    { opener, ...options }: HostCallOptions = answersAtOnce,
  ): Promise<NativeBridgeResponse> {
    if (opener && !opener.isInView && !(await opener.comesBack())) throw new Dropped();
    const call = () => channel.invoke(method, argument, options);
    const what = `${method} ${JSON.stringify(argument)}`;
    const answered = await (opener ? opener.askOnce(what, call, { isForPage: true }) : call());
    const answer = jsonToMapWithStringKeyNullable(answered);
    if (answer?.code === undefined) console.warn(`The host must answer ${method} with {"code": 0, "data": ...}`);
    if (!answer) throw new ChannelError("misshapen", `the answer to ${method} is no map`);
    const { code = null, msg = null, data = null } = answer;
    const isReadable = (code === null || Number.isInteger(code)) && (msg === null || typeof msg === "string");
    if (!isReadable) throw new ChannelError("misshapen", `the answer to ${method} has no readable code or message`);
    return new NativeBridgeResponse(code as number | null, msg as string | null, data);
  },

  /** Calls a method of one of the host's modules. */
  invokeMultipleMethod(
    module: string,
    method: string,
    params?: unknown,
    options?: HostCallOptions,
  ): Promise<NativeBridgeResponse> {
    const hasParams = params !== undefined && params !== null;
    return this.invokeMethod(module, hasParams ? { method, params } : { method }, options);
  },

  /** Tells the host something. It needn't answer. */
  tell(method: string, argument?: unknown): void {
    this.invokeMethod(method, argument).catch(() => {});
  },

  /** Runs the handler at each call of the host with this method name, until the returned function is called. */
  addCallHandler(handler: CallHandler, method: string): Remover {
    const handlers = callHandlers.get(method) ?? new Set();
    callHandlers.set(method, handlers.add(handler));
    return () => handlers.delete(handler);
  },
};

channel.handle((method, argument) => {
  const handlers = callHandlers.get(method);
  if (!handlers?.size) {
    return new NativeBridgeResponse(1, `method:'${method}',没有注册对应的回调方法`, null).toJson();
  }
  const params = jsonToMapWithStringKeyNullable(argument);
  if (!params && argument !== null) throw new ChannelError("misshapen", `the argument of ${method} is no map`);
  // Over a copy, and each on its own: a listener that leaves or fails must not cost the others the event.
  for (const handler of [...handlers]) {
    if (!handlers.has(handler)) continue;
    try {
      handler(method, params ?? {});
    } catch (error) {
      reportError(error);
    }
  }
  return new NativeBridgeResponse(0, "", null).toJson();
});

/** Reads what the host answered; null for data of another kind. */
type DataReader<T> = (data: unknown) => T | null;

/** Reads one member of the answer's map. */
export const member =
  <T>(key: string, read: (value: unknown) => T | null) =>
  (data: unknown) =>
    read(jsonToMapWithStringKeyNullable(data)?.[key]);

/** The calls of one host module, as the facades send them. */
export function hostModule(name: string) {
  const call = (method: string, params?: unknown, options?: HostCallOptions) =>
    HostBridgePlugin.invokeMultipleMethod(name, method, params, options);
  return {
    /** Asks for something. Null when the host refuses, or has something else than was asked for. */
    async ask<T>(method: string, read: DataReader<T>, params?: unknown, options?: HostCallOptions): Promise<T | null> {
      const { isSuccess, data } = await call(method, params, options);
      return isSuccess ? read(data) : null;
    },
    /** Has the host do something, and tells whether it did. */
    async run(method: string, params?: unknown, options?: HostCallOptions): Promise<boolean> {
      return (await call(method, params, options)).isSuccess;
    },
    /** Tells the host something, whose answer nobody reads. */
    tell(method: string, params?: unknown): void {
      call(method, params).catch(() => {});
    },
    call,
  };
}

import { Log, type LogKind } from "./log";
import { answerHostCall, type HostAnswer, readCall } from "./modules";
import { tellServer } from "./modules/server";
import { completeArguments } from "./page_arguments";
import { PageStack, type Parameters } from "./page_stack";
import { Port, PortError } from "./port";
import { sampleUser } from "./sample_user";
import { type Network, type Platform, Settings, userAgents } from "./settings";

type ModuleWindow = Window & typeof globalThis;

/** Calls that the log shows under a kind of their own, some also under a name from their argument. */
const loggedCalls: Record<string, { kind: LogKind; nameKey?: string }> = {
  tracker: { kind: "tracking", nameKey: "positionId" },
  module_native_bus: { kind: "event", nameKey: "event_name" },
  requestHttpInfo: { kind: "signing" },
  http_report: { kind: "signing" },
  response_error: { kind: "signing" },
};

/** The native app around the module: its web view, its page containers and its answers. */
export class StandInHost {
  readonly settings = new Settings();
  readonly log = new Log();
  readonly pages = new PageStack({
    callModule: (method, argument) => this.#call("page_container", method, argument),
    post: (event, params) => (event.startsWith("/") ? tellServer(this, event, params) : this.post(event, params)),
    completeArguments: (name, given) => completeArguments(this, name, given),
    statusBarHeight: () => this.settings.size.statusBarHeight,
  });
  /**
   * Names this load of the page at the API, which keeps the user's changes under it. `?session=name` gives the same user a
   * second phone.
   */
  readonly session = new URLSearchParams(location.search).get("session") ?? Math.random().toString(36).slice(2, 10);
  readonly storage = new Map<string, string>();
  /** Told when the module sets the icons of the status bar. */
  onStatusBar: (icons: "light" | "dark") => void = () => {};
  /** Answers that a test gives in place of the usual ones, by method name. */
  readonly overruled = new Map<string, (params: unknown) => Promise<HostAnswer>>();

  #isToldLoggedIn = this.settings.isLoggedIn;
  #module: ModuleWindow | null = null;
  #port: Port | null = null;
  #onReady = () => {};
  #ready = this.#waitForReady();
  #networkTold: Promise<unknown> = Promise.resolve();

  get apiAddress(): string {
    return `${location.origin}/api/${this.session}`;
  }

  /** Prepares the window of the module, before any of its scripts runs. */
  carry(module: ModuleWindow): void {
    this.#port?.close();
    const { port1, port2 } = new MessageChannel();
    this.#port = new Port(port1, (channel, method, argument) => this.#answer(channel, method, argument));
    this.#module = module;
    Object.defineProperty(module, "hostPort", { value: port2 });
    Object.defineProperty(module.navigator, "userAgent", { get: () => userAgents[this.settings.platform] });
    Object.defineProperty(module.navigator, "onLine", { get: () => this.settings.network !== "absent" });
  }

  /** Loads the module anew, as the host does when the system has ended its web view. */
  reload(): void {
    this.#port?.close(); // what the old module still says must not count as the new one's word
    this.#ready = this.#waitForReady();
    this.#module?.location.reload();
  }

  async open(name: string, pageArguments: unknown = null): Promise<string | null> {
    await this.#ready;
    return this.pages.open(name, pageArguments);
  }

  /** Posts an event of the host to the module. */
  post(event: string, params: Parameters = {}): Promise<unknown> {
    return this.#call("module_bridge_plugin", event, params);
  }

  /** Asks the API itself, for what the host brings along to a page. */
  async request(path: string, form: Record<string, string>): Promise<unknown> {
    const headers: HeadersInit = this.settings.isLoggedIn ? { token: sampleUser.token } : {};
    const response = await fetch(this.apiAddress + path, { method: "POST", body: new URLSearchParams(form), headers });
    return (await response.json()).data;
  }

  /** The whole app leaves the screen or comes back. */
  setForeground(isInForeground: boolean): Promise<unknown> {
    return this.#call("page_container", isInForeground ? "foreground" : "background");
  }

  /** The module is told at once, the host's own state may follow late, or never. */
  async setLoggedIn(isLoggedIn: boolean): Promise<void> {
    if (isLoggedIn === this.#isToldLoggedIn) return;
    this.#isToldLoggedIn = isLoggedIn;
    const follow = () => this.settings.set("login", isLoggedIn ? null : "no");
    const { loginDelay } = this.settings;
    if (loginDelay === 0) follow();
    else if (Number.isFinite(loginDelay)) setTimeout(follow, loginDelay);
    if (this.settings.platform === "android") await this.post("MRVLoginNotfication", { isLogin: isLoggedIn });
    else await this.post(isLoggedIn ? "MRVLoginNotfication" : "MRVLoginOutNotfication");
  }

  setPlatform(platform: Platform): void {
    this.settings.set("platform", platform);
    this.reload();
  }

  async setNetwork(network: Network): Promise<void> {
    const wasOnline = this.settings.network !== "absent";
    this.settings.set("network", network === "normal" ? null : network);
    await this.#tellNetwork();
    const isOnline = network !== "absent";
    if (this.#module && isOnline !== wasOnline) {
      this.#module.dispatchEvent(new this.#module.Event(isOnline ? "online" : "offline"));
    }
  }

  /** One message after the other: of two on their way, the older could arrive last and stay in force. */
  #tellNetwork(): Promise<unknown> {
    const tell = () => fetch(`${this.apiAddress}/host/network?mode=${this.settings.network}`);
    this.#networkTold = this.#networkTold.then(tell, tell);
    return this.#networkTold;
  }

  #waitForReady(): Promise<void> {
    return new Promise((resolve) => {
      this.#onReady = resolve;
    });
  }

  async #call(channel: string, method: string, argument: unknown = null): Promise<unknown> {
    if (!this.#port) throw new PortError("closed", "the module is not loaded");
    const entry = this.log.add(channel === "page_container" ? "page" : "event", method, argument);
    try {
      const answer = await this.#port.call(channel, method, argument);
      this.log.finish(entry, answer, answer === false); // the module has no such page
      return answer;
    } catch (error) {
      this.log.finish(entry, String(error), true);
      throw error;
    }
  }

  #answer(channel: string, method: string, argument: unknown): unknown {
    const answer = this.#channels[channel];
    if (!answer) throw new PortError("notImplemented", `${channel}.${method}`);
    return answer(method, argument);
  }

  #channels: Record<string, (method: string, argument: unknown) => unknown> = {
    module_bridge_plugin: (method, argument) => this.#answerBridge(method, argument),
    page_container: (method, argument) => this.#answerPageContainer(method, (argument ?? {}) as Parameters),
    native_function: (_method, text) => {
      const event = JSON.parse(String(text));
      this.log.add("tracking", String(event.positionId), event);
    },
    package_info: (method) => {
      const answer = { version: "5.28.0" };
      this.log.add("call", `package_info.${method}`, null, { answer });
      return answer;
    },
    network: () => ({ type: this.settings.isOnWifi ? "wifi" : "cellular" }),
    status_bar: (_method, argument) => this.onStatusBar((argument as { icons: "light" | "dark" }).icons),
    crash_report: (method, argument) => void this.log.add("crash", method, argument, { hasFailed: true }),
    module_ovix: (method, argument) => void this.log.add("call", `module_ovix.${method}`, argument),
    web_proxy: (method, argument) => void this.log.add("call", `web_proxy.${method}`, argument),
  };

  async #answerBridge(method: string, argument: unknown): Promise<HostAnswer> {
    const call = readCall(method, argument);
    const { kind, nameKey } = loggedCalls[method] ?? { kind: "call" };
    const name = nameKey ? String((argument as Parameters)[nameKey]) : call.name;
    const entry = this.log.add(kind, name, call.params);
    try {
      const answer = await answerHostCall(call, this);
      this.log.finish(entry, answer, answer.code !== 0);
      return answer;
    } catch (error) {
      this.log.finish(entry, String(error), true);
      throw error;
    }
  }

  async #answerPageContainer(method: string, argument: Parameters): Promise<unknown> {
    const entry = this.log.add("page", method, argument);
    switch (method) {
      case "ready":
        await this.pages.restore();
        this.#onReady();
        return null;
      case "push": {
        const result = await this.pages.push(String(argument.name ?? ""), (argument.arguments ?? {}) as Parameters);
        this.log.finish(entry, result);
        return result;
      }
      case "pop": {
        const { animated, ...result } = (argument.arguments ?? {}) as Parameters;
        const pageResult = Object.keys(result).length > 0 ? result : null;
        return this.pages.close(String(argument.uniqueId), pageResult, animated !== false);
      }
      default:
        throw new PortError("notImplemented", `page_container.${method}`);
    }
  }
}

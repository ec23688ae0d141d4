export type Platform = "android" | "ios";
export type Network = "normal" | "slow" | "failing" | "absent";

export interface PhoneSize {
  width: number;
  height: number;
  statusBarHeight: number;
}

export const phoneSizes: PhoneSize[] = [
  { width: 375, height: 812, statusBarHeight: 44 },
  { width: 320, height: 568, statusBarHeight: 20 },
  { width: 360, height: 780, statusBarHeight: 24 },
  { width: 414, height: 896, statusBarHeight: 44 },
];

export const networks: Network[] = ["normal", "slow", "failing", "absent"];

/** How long after the host has told of a login or logout it does the same itself, in ms. */
export const loginDelays = [0, 50, 500, Number.POSITIVE_INFINITY];

export const userAgents: Record<Platform, string> = {
  android:
    "Mozilla/5.0 (Linux; Android 12; M2102K1AC) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/108.0 Mobile Safari/537.36",
  ios: "Mozilla/5.0 (iPhone; CPU iPhone OS 16_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148",
};

/** What the person (or a test) has set beside the phone. It lives in the page's address, so a reload keeps it. */
export class Settings {
  onChange: () => void = () => {};
  #address = new URL(location.href);

  get platform(): Platform {
    return this.#read("platform") === "ios" ? "ios" : "android";
  }

  get size(): PhoneSize {
    const width = Number(this.#read("width"));
    return phoneSizes.find((size) => size.width === width) ?? phoneSizes[0]!;
  }

  get isLoggedIn(): boolean {
    return this.#read("login") !== "no";
  }

  get loginDelay(): number {
    return Number(this.#read("loginDelay") ?? 0);
  }

  get network(): Network {
    return networks.find((network) => network === this.#read("network")) ?? "normal";
  }

  get isOnWifi(): boolean {
    return this.#read("wifi") === "yes";
  }

  /** The log is drawn on the module's thread, which the bench measures. */
  get showsLog(): boolean {
    return this.#read("log") !== "no";
  }

  /** The page to open at the start, with its arguments when the address has them as JSON. */
  get page(): { name: string; arguments: unknown } | null {
    const name = this.#read("page");
    return name ? { name, arguments: JSON.parse(this.#read("arguments") ?? "null") } : null;
  }

  set(
    name: "platform" | "width" | "login" | "loginDelay" | "network" | "wifi" | "page" | "arguments",
    value: string | null,
  ): void {
    if (value === null) this.#address.searchParams.delete(name);
    else this.#address.searchParams.set(name, value);
    history.replaceState(null, "", this.#address);
    this.onChange();
  }

  #read(name: string): string | null {
    return this.#address.searchParams.get(name);
  }
}

import { jsonToDoubleNullable, jsonToMapWithStringKeyNullable } from "#json/json_safety";

const designWidth = 375;
/** On wider screens plain lengths grow as well; scripts/design_units.ts sees to those of the style sheets. */
const widestPhone = 480;
/** The host's lengths are believed up to here; what no phone has would push every page off the screen. */
const longestScreen = 5000;
const highestStatusBar = 200;

/** Lengths of the 375-wide design for inline styles: `du(8, 8, 0)` is "8px 8px 0px" on a screen of that width. */
export function du(...lengths: number[]): string {
  return lengths.map((length) => `${+((length / designWidth) * 100).toFixed(4)}vw`).join(" ");
}

/** Plain lengths for inline styles: `px(12)` is 12 pixels on every phone, and more on a wide screen. */
export function px(...lengths: number[]): string {
  return lengths
    .map((length) => `${length < 0 ? "min" : "max"}(${length}px, ${+((length / widestPhone) * 100).toFixed(2)}vw)`)
    .join(" ");
}

function lengthUpTo(longest: number, value: unknown): number | null {
  const length = jsonToDoubleNullable(value);
  return length !== null && length >= 0 && length <= longest ? length : null;
}

/** For pages that the host tells the height of the status bar; null for one that no phone has. */
export const statusBarHeight = (value: unknown): number | null => lengthUpTo(highestStatusBar, value);

const provideToStyles = (property: string, value: string) =>
  document.documentElement.style.setProperty(property, value);

/**
 * Lengths of the 375-wide design in pixels of this screen, for code; style sheets say `12du` and `14sp`.
 * The host's metrics hold until the web view has a size of its own.
 */
export const UKScreenUtil = {
  _screenWidth: 375,
  _statusBarHeight: 0,
  /** Preferred wherever the height of the status bar is needed. */
  _statusBarHeightFromNative: null as number | null,

  /** Takes the host's answer about its screen; whatever it lacks stays as it is. */
  applyHostMetrics(data: unknown): void {
    const metrics = jsonToMapWithStringKeyNullable(data);
    if (!metrics) return;
    this._screenWidth = lengthUpTo(longestScreen, metrics.screenWidthDp) || this._screenWidth;
    this._statusBarHeightFromNative = statusBarHeight(metrics.statusBarHeight);
    provideToStyles("--status-bar-height", `${this.statusBarHeight}px`);
  },

  /** Measures the web view, now and whenever it changes. */
  init(): void {
    this.measure();
    window.addEventListener("resize", () => this.measure());
  },

  measure(): void {
    if (window.innerWidth === 0) return;
    const probe = document.createElement("div");
    probe.style.cssText = "position:fixed;visibility:hidden;font-size:100px;padding-top:env(safe-area-inset-top)";
    document.body.append(probe);
    const { paddingTop, fontSize } = getComputedStyle(probe);
    this._screenWidth = window.innerWidth;
    this._statusBarHeight = Number.parseFloat(paddingTop) || 0;
    provideToStyles("--text-scale", String(Number.parseFloat(fontSize) / 100 || 1));
    provideToStyles("--status-bar-height", `${this.statusBarHeight}px`);
    probe.remove();
  },

  get statusBarHeight(): number {
    return this._statusBarHeightFromNative ?? this._statusBarHeight;
  },

  get navigationBarHeight(): number {
    return this.plainLength(44) + this.statusBarHeight;
  },

  /** What `px()` comes to. */
  plainLength(length: number): number {
    return length * Math.max(1, this._screenWidth / widestPhone);
  },

  relativeWidth(length: number): number {
    return (length * this._screenWidth) / designWidth;
  },
};

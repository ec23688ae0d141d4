import type { ComponentChildren } from "preact";
import { useEffect } from "preact/hooks";
import { MethodChannel } from "#platform/method_channel";
import { usePageContext } from "#platform/page_context";

const channel = new MethodChannel("module_ovix");
const limit = { timeout: 10_000 };
const frameLength = 16;
const mostAveragedFrames = 112_500;
const framesBeforeCounting = 2;

/** Tells the host when pages came up and how smoothly they draw. */
const HostOvix = {
  updateModuleFrame(pageName: string): Promise<unknown> {
    return channel.invoke("updateModuleFrame", { costTime: String(Date.now()), pageName }, limit);
  },

  updateModuleFPS(dumpCount: number, fpsAvg: number, pageName: string): Promise<unknown> {
    return channel.invoke("updateModuleFPS", { dumpCount, fpsAvg, pageName }, limit);
  },
};

/** Counts the frames that a page dropped. */
export class FrameCounter {
  worst = 0;
  average = 0;
  count = 0;
  #skipped = 0;

  /** Adds a frame by the milliseconds that its work took. The first frames of a page are its opening. */
  add(milliseconds: number): void {
    if (this.#skipped < framesBeforeCounting) {
      this.#skipped++;
      return;
    }
    const dropped = Math.trunc(milliseconds / frameLength);
    this.worst = Math.max(this.worst, dropped);
    if (this.count >= mostAveragedFrames) return;
    const average = (this.average * this.count + 60 - dropped) / (this.count + 1);
    this.average = Math.round(average * 100) / 100;
    this.count++;
  }

  reset(): void {
    this.worst = 0;
    this.average = 0;
    this.count = 0;
  }
}

/** Measures the page that it wraps. */
export function BaseOVIXWidget({ pageName, children }: { pageName: string; children: ComponentChildren }) {
  const page = usePageContext();
  useEffect(() => {
    const fullName = `module://${pageName}`;
    const counter = new FrameCounter();
    let stop: (() => void) | null = null;
    const start = () => {
      stop ??= watchFrames((milliseconds) => counter.add(milliseconds));
    };
    const report = () => {
      stop?.();
      stop = null;
      if (counter.count > 0) void HostOvix.updateModuleFPS(counter.worst, counter.average, fullName);
      counter.reset();
    };
    HostOvix.updateModuleFrame(fullName).catch(() => {});
    start();
    const removeObserver = page.observe({ onPageShow: start, onPageHide: report });
    return () => {
      report();
      removeObserver();
    };
  }, []);
  return children;
}

/** Calls back with the main thread's work of each frame, from its start until it was handed to the screen. */
function watchFrames(onFrame: (milliseconds: number) => void): () => void {
  const afterPaint = new MessageChannel();
  let start = 0;
  let request = requestAnimationFrame(function frame() {
    start = performance.now();
    afterPaint.port2.postMessage(null);
    request = requestAnimationFrame(frame);
  });
  afterPaint.port1.onmessage = () => onFrame(performance.now() - start);
  return () => {
    cancelAnimationFrame(request);
    afterPaint.port1.close();
  };
}

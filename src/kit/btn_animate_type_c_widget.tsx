import type { ComponentChildren } from "preact";
import { useLayoutEffect, useRef } from "preact/hooks";
import { useVisibleChange } from "./visible_change";

const duration = 1217;
const small = 0.93;
/** The share of the time in which it shrinks; then it springs back. */
const shrinking = 0.32;
const springFrames = 40;

/** An easing curve that overshoots and swings to 1; a smaller factor swings faster. */
export function customSpringInterpolator(factor: number, progress: number): number {
  if (progress === 0 || progress === 1) return progress;
  return 2 ** (-10 * progress) * Math.sin(((progress - factor / 4) * 2 * Math.PI) / factor) + 1;
}

const keyframes = [
  { offset: 0, scale: small },
  { offset: shrinking, scale: small * small },
  ...Array.from({ length: springFrames }, (_, index) => {
    const progress = (index + 1) / springFrames;
    const grown = small + (1 - small) * customSpringInterpolator(0.52, progress);
    return { offset: shrinking + (1 - shrinking) * progress, scale: small * grown };
  }),
].map(({ offset, scale }) => ({ offset, transform: `scale(${scale})` }));

/** Lets a button breathe while it can be seen, so that it draws the eye. */
export function BtnAnimateTypeCWidget({ children, class: extra }: { children: ComponentChildren; class?: string }) {
  const element = useRef<HTMLDivElement>(null);
  const breath = useRef<Animation | undefined>(undefined);
  useLayoutEffect(() => {
    breath.current = element.current?.animate(keyframes, { duration, iterations: Number.POSITIVE_INFINITY });
    return () => breath.current?.cancel(); // an endless animation would keep the closed page in memory
  }, []);
  useVisibleChange(element, (isVisible) => (isVisible ? breath.current?.play() : breath.current?.pause()));
  return (
    <div ref={element} class={extra}>
      {children}
    </div>
  );
}

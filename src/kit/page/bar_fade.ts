import { ChangeNotifier, useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";

/** How far a bar that lies over its page's content has faded in, from 0 to 1. */
export class BarFade extends ChangeNotifier {
  opacity = 0;

  set(opacity: number): void {
    if (opacity === this.opacity) return;
    this.opacity = opacity;
    this.notifyListeners();
  }
}

/**
 * Draws the calling view again when a value of its frame's bar changes, as with
 * `useBarFade((opacity) => opacity === 1)`. What fades along needs no drawing: its style says `var(--bar-opacity)`.
 */
export function useBarFade<T>(select: (opacity: number) => T): T {
  return useNotifier(useProvided(BarFade), ({ opacity }) => select(opacity));
}

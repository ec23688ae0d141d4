const interval = 3000;
let _debounceRecordTime = Number.NEGATIVE_INFINITY;

export const DebounceUtils = {
  /** Runs the action, unless an action anywhere in the module ran here in the last 3 seconds. */
  clickDebounce(action: () => void): void {
    if (performance.now() - _debounceRecordTime <= interval) return;
    action();
    _debounceRecordTime = performance.now();
  },
};

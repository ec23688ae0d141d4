import { useRef, useState } from "preact/hooks";
import { reportError } from "#platform/errors";
import { usePageObserver } from "#platform/page_context";
import { atMost, wait } from "#platform/time";
import { UKLoadingHUD } from "./loading_hud";

/**
 * One tap, one action: while the action runs, further calls start nothing. They only bring back the loading box that the
 * user may have left. It runs until its promise has settled; an error that reaches this place is reported.
 */
export function useSingleAction<Arguments extends unknown[]>(action: (...args: Arguments) => unknown) {
  const [isRunning, setIsRunning] = useState(false);
  const isBusy = useRef(false);
  const run = async (...args: Arguments): Promise<void> => {
    if (isBusy.current) return UKLoadingHUD.bringBack();
    isBusy.current = true;
    setIsRunning(true);
    try {
      await action(...args);
    } catch (error) {
      reportError(error);
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  };
  return { run, isRunning };
}

/** After how long a host that has neither answered nor covered the page never will, in ms. */
const patience = 10_000;

/**
 * One tap, one action, for what waits for the user in the host. Such a call ends when the user is back; should the host
 * do nothing at all, the button comes free after a while.
 */
export function useHostAction<Arguments extends unknown[]>(action: (...args: Arguments) => unknown) {
  return useSingleAction((...args: Arguments) => atMost(patience, Promise.resolve(action(...args))));
}

/** How long a screen may need to cover the page, in ms; a tap in this time is the second half of a double tap. */
const openingTime = 1000;

/**
 * One tap, one screen: for actions that open another page or a screen of the host. The next tap counts as soon as the
 * user is back.
 */
export function useOpening<Arguments extends unknown[]>(open: (...args: Arguments) => unknown) {
  const latestTap = useRef(0);
  usePageObserver({
    onPageShow: () => {
      latestTap.current = 0;
    },
  });
  return async (...args: Arguments): Promise<void> => {
    if (latestTap.current) return;
    const tap = Date.now();
    latestTap.current = tap;
    try {
      await Promise.all([atMost(patience, Promise.resolve(open(...args))), wait(openingTime)]);
    } catch (error) {
      reportError(error);
    } finally {
      if (latestTap.current === tap) latestTap.current = 0;
    }
  };
}

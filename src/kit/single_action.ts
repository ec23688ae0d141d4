import { useRef, useState } from "preact/hooks";
import { reportError } from "#platform/errors";

/**
 * One tap, one action: while the action runs, further calls do nothing. It runs until its promise has settled; an
 * error that reaches this place is reported.
 */
export function useSingleAction<Arguments extends unknown[]>(action: (...args: Arguments) => unknown) {
  const [isRunning, setIsRunning] = useState(false);
  const isBusy = useRef(false);
  const run = async (...args: Arguments): Promise<void> => {
    if (isBusy.current) return;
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

/** After so long a host that has neither answered nor covered the page never will. */
const patience = 10_000;

/**
 * One tap, one action, for what waits for the user in the host. Such a call ends when the user is back; should the host
 * do nothing at all, the button comes free after a while.
 */
export function useHostAction<Arguments extends unknown[]>(action: (...args: Arguments) => unknown) {
  return useSingleAction(async (...args: Arguments) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tooLong = new Promise<void>((resolve) => {
      timer = setTimeout(resolve, patience);
    });
    try {
      await Promise.race([action(...args), tooLong]);
    } finally {
      clearTimeout(timer);
    }
  });
}

/** So long a screen of the host may need to cover the page; a tap in this time is the second half of a double tap. */
const openingTime = 1000;

/** One tap, one screen: for actions that open a screen of the host. */
export function useOpening<Arguments extends unknown[]>(open: (...args: Arguments) => unknown) {
  const { run } = useHostAction(async (...args: Arguments) => {
    await open(...args);
    await new Promise((resolve) => setTimeout(resolve, openingTime));
  });
  return run;
}

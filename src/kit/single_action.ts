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

/** So long a screen of the host may need to cover the page; a tap in this time is the second half of a double tap. */
const openingTime = 1000;

/** One tap, one screen: for actions that open a screen of the host. */
export function useOpening<Arguments extends unknown[]>(open: (...args: Arguments) => unknown) {
  const { run } = useSingleAction(async (...args: Arguments) => {
    await open(...args);
    await new Promise((resolve) => setTimeout(resolve, openingTime));
  });
  return run;
}

type Reporter = (error: unknown) => void;

let reporter: Reporter = (error) => console.error(error);

/** Where errors go that nobody handles: the crash guard in the app, the console until then. */
export function setErrorReporter(report: Reporter): void {
  reporter = report;
}

/** Reports an error that was handled, or that must not stop the work at hand. */
export function reportError(error: unknown): void {
  if (!(error instanceof Dropped)) reporter(error);
}

/**
 * Ends work whose outcome nobody waits for any more: the user has gone on, or is another one by now. It is no failure:
 * nobody is told, and nothing is reported.
 */
export class Dropped extends Error {
  override name = "Dropped";
}

import { ToastErrorException } from "#http/request_error";
import { textForm } from "#json/text_form";
import { Dropped, setErrorReporter } from "#platform/errors";
import { ChannelError, MethodChannel } from "#platform/method_channel";
import { topPage } from "#platform/open_pages";
import { harmlessArguments } from "./harmless_arguments";
import { currentParams } from "./page_factory";

const crashReport = new MethodChannel("crash_report");

/** Texts of errors that only mean a lost connection, or nothing at all. */
const harmless = /Connection closed|dynamically imported module|Importing a module script failed|ResizeObserver loop/i;

/** Sends every error that nobody handled to the host's crash reporter, with the page it came from. */
export function guardAgainstCrashes(): void {
  setErrorReporter(report);
  window.addEventListener("error", ({ error, message }) => report(error ?? message));
  window.addEventListener("unhandledrejection", ({ reason }) => report(reason));
}

function report(error: unknown): void {
  if (!isWorthReporting(error)) return;
  const stack = error instanceof Error ? (error.stack ?? "") : "";
  crashReport.send("report", { error: String(error), stack, parameters: reportParameters() });
  console.error(error);
}

/** Lost connections, refusals of server or host, messages for the user and dropped work are no faults of the module. */
export function isWorthReporting(error: unknown): boolean {
  if ([ToastErrorException, ChannelError, Dropped].some((kind) => error instanceof kind)) return false;
  return !harmless.test(String(error));
}

export function reportParameters(): Record<string, string> {
  const page = topPage();
  return {
    moduleUrl: page?.name ?? "unknown",
    arguments: textForm(harmlessArguments(page?.pageArguments)),
    currentParams: textForm(currentParams),
  };
}

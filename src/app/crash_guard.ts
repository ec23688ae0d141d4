import { ToastErrorException } from "../http/base_response";
import { isRequestError } from "../http/request_error";
import { type JsonMap, jsonToMapWithStringKey } from "../json/json_safety";
import { textForm } from "../json/text_form";
import { setErrorReporter } from "../platform/errors";
import { MethodChannel } from "../platform/method_channel";
import { topPage } from "../platform/page_containers";
import { currentParams } from "./page_factory";

const crashReport = new MethodChannel("crash_report");

/** Members whose values are secrets or belong to a person; `paramJson` holds whole records of them. */
const privateKeys = /token|phone|mobile|name|birthday|sex|card|password|log_off|paramjson/i;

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

/** Lost connections and messages for the user are no faults of the module. */
export function isWorthReporting(error: unknown): boolean {
  if (isRequestError(error) || error instanceof ToastErrorException) return false;
  return !String(error).includes("Connection closed");
}

export function reportParameters(): Record<string, string> {
  const page = topPage();
  const pageArguments = jsonToMapWithStringKey(page?.pageArguments);
  const isJobDetail = page?.name === "job/work_detail";
  const hasArguments = Object.keys(pageArguments).length > 0;
  return {
    moduleUrl: page?.name ?? "unknown",
    arguments: textForm(
      isJobDetail && hasArguments
        ? { partJobId: pageArguments.partJobId ?? null }
        : withoutPrivateValues(pageArguments),
    ),
    currentParams: textForm(withoutPrivateValues(currentParams)),
  };
}

function withoutPrivateValues(map: JsonMap): JsonMap {
  return Object.fromEntries(
    Object.entries(map).map(([key, value]) => {
      if (privateKeys.test(key)) return [key, "***"];
      const isMap = typeof value === "object" && value !== null && !Array.isArray(value);
      return [key, isMap ? withoutPrivateValues(value as JsonMap) : value];
    }),
  );
}

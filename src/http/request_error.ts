import { type JsonMap, jsonToMapWithStringKeyNullable } from "#json/json_safety";
import { serverErrorText } from "./base_response";

interface RequestError extends Error {
  response?: { data?: unknown };
}

/** A request that was lost, timed out, or answered with an error status. */
export function isRequestError(error: unknown): error is RequestError {
  return error instanceof Error && "isAxiosError" in error;
}

/** The server's own code and message when it gave them, else a general message. */
export function failureOf(error: unknown): { code?: number; msg: string } {
  const body: JsonMap | null = isRequestError(error) ? jsonToMapWithStringKeyNullable(error.response?.data) : null;
  const { code, msg } = body ?? {};
  return Number.isInteger(code) && typeof msg === "string" ? { code: code as number, msg } : { msg: serverErrorText };
}

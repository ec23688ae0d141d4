import { Dropped } from "#platform/errors";

/** What to tell the user when the server gave no words of its own. */
export const serverErrorText = "服务器错误，请稍后重试";

/** An error whose message is meant for the user. */
export class ToastErrorException extends Error {
  override name = "ToastErrorException";

  constructor(message?: string | null) {
    super(message ?? "");
  }
}

/**
 * A request that failed: the server has refused it, with `code` and `msg` as it gave them, or it was lost on the way,
 * which leaves both empty.
 */
export class RequestError extends ToastErrorException {
  override name = "RequestError";

  constructor(
    readonly code: number | null,
    readonly msg: string | null,
    /** Whether the server has answered, so that trying again will hardly help. */
    readonly isRefusal = true,
    /** Whether `msg` stood beside an error status. Like "Too Many Requests" it isn't written for users. */
    readonly isStatus = false,
  ) {
    super(isStatus ? null : msg);
  }

  static lost(): RequestError {
    return new RequestError(null, null, false);
  }
}

/** For the few requests whose users are told all the same what stood beside an error status. */
export function withStatusWords(error: unknown): never {
  throw error instanceof RequestError ? new RequestError(error.code, error.msg, error.isRefusal) : error;
}

/** What the server, or the page itself, has to say about a failure; "" when nobody said anything. */
export function ownWordsOf(error: unknown): string {
  return error instanceof ToastErrorException ? error.message : "";
}

/**
 * What to tell the user about something that failed: the text that is given, unless somebody said why. It is empty only
 * for what nobody waits for any more.
 */
export function userMessageOf(error: unknown, text = serverErrorText): string {
  return error instanceof Dropped ? "" : ownWordsOf(error) || text;
}

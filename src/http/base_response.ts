import {
  jsonToBoolNullable,
  jsonToMapWithStringKeyNullable,
  jsonToNumNullable,
  jsonToStringNullable,
} from "#json/json_safety";

export const serverErrorText = "服务器错误，请稍后重试";

/** The envelope of every answer of the server. It is a successful one only when `success` is true. */
export class BaseResponse<T = unknown> {
  constructor(
    readonly code: number | null = null,
    readonly data: T | null = null,
    readonly msg: string | null = null,
    readonly success: boolean | null = null,
  ) {}

  static fromJson<T>(json: unknown, readData: (data: unknown) => T): BaseResponse<T> {
    const envelope = jsonToMapWithStringKeyNullable(json);
    if (!envelope) throw new TypeError("The answer is no JSON object");
    const { code, data = null, msg, success } = envelope;
    return new BaseResponse(
      jsonToNumNullable(code),
      data === null ? null : readData(data),
      jsonToStringNullable(msg),
      jsonToBoolNullable(success),
    );
  }
}

/** An error whose message is meant for the user. */
export class ToastErrorException extends Error {
  override name = "ToastErrorException";

  constructor(message?: string | null) {
    super(message ?? "");
  }
}

/** The data of a successful answer; any other answer throws its message for the user. */
export function dataOf<T>({ success, data, msg }: BaseResponse<T>): T | null {
  if (success !== true) throw new ToastErrorException(msg);
  return data;
}

/** What to tell the user about a failed request. */
export function userMessageOf(error: unknown): string {
  return error instanceof ToastErrorException ? error.message : serverErrorText;
}

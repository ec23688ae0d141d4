import {
  jsonToBoolNullable,
  jsonToMapWithStringKeyNullable,
  jsonToNumNullable,
  jsonToStringNullable,
} from "#json/json_safety";
import { RequestError } from "./request_error";

/** The envelope of every answer of the server. It is a successful one only when `success` is true. */
export class BaseResponse<T = unknown> {
  constructor(
    readonly code: number | null = null,
    readonly data: T | null = null,
    readonly msg: string | null = null,
    readonly success: boolean | null = null,
  ) {}

  /** A refusal may carry data of any kind: what can't be read there is none. */
  static fromJson<T>(json: unknown, readData: (data: unknown) => T): BaseResponse<T> {
    const envelope = jsonToMapWithStringKeyNullable(json);
    if (!envelope) throw RequestError.lost(); // the page of a proxy or a hotspot, not the server's answer
    const { code, data = null, msg } = envelope;
    const success = jsonToBoolNullable(envelope.success);
    const read = () => {
      try {
        return data === null ? null : readData(data);
      } catch (error) {
        if (success === true) throw error;
        return null;
      }
    };
    return new BaseResponse(jsonToNumNullable(code), read(), jsonToStringNullable(msg), success);
  }
}

/** The data of a successful answer, null when it has none; any other answer throws what the server said. */
export function dataOf<T>({ success, code, msg, data }: BaseResponse<T>): T | null {
  if (success !== true) throw new RequestError(code, msg);
  return data;
}

import { payloadField } from "#bridge/module_payload";
import { type JsonMap, jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { reportError } from "#platform/errors";
import { BaseResponse } from "./base_response";
import { post } from "./endpoint";
import { failureOf } from "./request_error";

/** One group of module data to ask for, and how to read it. */
export class ModuleParam<T = unknown> {
  constructor(
    readonly groupId: number,
    readonly read: (data: unknown) => T,
    readonly bizParam: JsonMap | null = null,
  ) {}
}

const unreadable = new BaseResponse<never>(-1, null, "dataJson为空或解析失败", false);

export class ModuleResponse extends BaseResponse<unknown[]> {
  constructor(
    envelope: Partial<Pick<BaseResponse<unknown[]>, "code" | "data" | "msg" | "success">>,
    readonly response: ReadonlyMap<number, BaseResponse> | null = null,
  ) {
    super(envelope.code, envelope.data, envelope.msg, envelope.success);
  }

  getResponseByGroupId<T>(groupId: number): BaseResponse<T> {
    if (!this.response) return unreadable;
    return (this.response.get(groupId) as BaseResponse<T> | undefined) ?? new BaseResponse<T>();
  }

  getDataByGroupId<T>(groupId: number): T | null {
    return this.getResponseByGroupId<T>(groupId).data;
  }
}

const getModuleData = post("/plate/general/module/list", (data) => data);

/** Content that the operator configures in numbered groups: banners, user blocks, switches, lists. */
export const ModuleApi = {
  /** Fetches several groups at once. It never fails: the result tells how it went. */
  async request(params: readonly ModuleParam[]): Promise<ModuleResponse> {
    try {
      const { success, code, data, msg } = await getModuleData({ param: paramsToJson(params), ...payloadField() });
      const items = Array.isArray(data) ? data : null;
      if (success !== true) return new ModuleResponse({ data: items, msg, success: false });
      if (!items) return new ModuleResponse({ code: code && Math.trunc(code), success: false });
      return new ModuleResponse(
        { code: code && Math.trunc(code), data: items, success: true },
        readGroups(items, params),
      );
    } catch (error) {
      reportError(error);
      return new ModuleResponse({ ...failureOf(error), success: false });
    }
  },
};

export function paramsToJson(params: readonly ModuleParam[]): string {
  return JSON.stringify(params.map(({ groupId, bizParam }) => ({ groupId, ...(bizParam && { bizParam }) })));
}

function readGroups(items: unknown[], params: readonly ModuleParam[]): Map<number, BaseResponse> {
  const texts = new Map<unknown, unknown>();
  for (const item of items) {
    const { groupId, dataJson } = jsonToMapWithStringKeyNullable(item) ?? {};
    if (Number.isInteger(groupId) && typeof dataJson === "string") texts.set(groupId, dataJson);
  }
  const groups = new Map<number, BaseResponse>();
  for (const { groupId, read } of params) {
    const text = texts.get(groupId);
    if (text) groups.set(groupId, readGroup(text, read));
  }
  return groups;
}

/** A group that can't be read fails alone; the others are shown. */
function readGroup(text: unknown, read: (data: unknown) => unknown): BaseResponse {
  try {
    return BaseResponse.fromJson(parseJson(text), read);
  } catch (error) {
    reportError(error);
    return unreadable;
  }
}

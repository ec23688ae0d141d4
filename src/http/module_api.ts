import { payloadField } from "#bridge/module_payload";
import { type JsonMap, jsonToBoolNullable, jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { reportError } from "#platform/errors";
import { post } from "./endpoint";
import { listData, type Readable, type Reader, readerOf } from "./readers";
import { RequestError } from "./request_error";

/** One group of the content that the operator configures: banners, user blocks, switches, lists. */
export class ModuleParam<T = unknown> {
  readonly read: Reader<T>;

  constructor(
    readonly groupId: number,
    readable: Readable<T>,
    readonly bizParam: JsonMap | null = null,
  ) {
    this.read = readerOf(readable);
  }
}

/** The groups of one request, each looked up by its parameter. */
export class ModuleAnswers {
  /** Takes the JSON text of each group by its id. */
  constructor(private readonly texts: ReadonlyMap<unknown, string>) {}

  /**
   * The group's data, null when the server has none. Throws when it was refused, or can't be read. One that has data counts,
   * whatever it says of its success.
   */
  get<T>({ groupId, read }: ModuleParam<T>): T | null {
    const text = this.texts.get(groupId);
    if (!text) return null;
    const group = jsonToMapWithStringKeyNullable(parseJson(text));
    if (!group) throw new TypeError(`Module group ${groupId} is no JSON object`);
    const { success, code, msg, data = null } = group;
    if (data !== null) return read(data);
    if (jsonToBoolNullable(success) === false) {
      throw new RequestError(typeof code === "number" ? code : null, typeof msg === "string" ? msg : null);
    }
    return null;
  }

  /** For groups that a page can do without: null, too, when the group was refused or can't be read. */
  getOrNull<T>(param: ModuleParam<T>): T | null {
    try {
      return this.get(param);
    } catch (error) {
      reportError(error);
      return null;
    }
  }
}

const getModuleData = post("/plate/general/module/list", listData(jsonToMapWithStringKeyNullable));

/** Fetches several groups at once. It throws when the request as a whole has failed. */
export async function fetchModules(params: readonly ModuleParam[]): Promise<ModuleAnswers> {
  const items = await getModuleData({ param: paramsToJson(params), ...payloadField() });
  if (!items) throw new RequestError(null, null);
  const texts = new Map<unknown, string>();
  for (const item of items) if (typeof item?.dataJson === "string") texts.set(item.groupId, item.dataJson);
  return new ModuleAnswers(texts);
}

/** Fetches one group: its data, null when the server has none. It throws when the group can't be had. */
export async function fetchModule<T>(param: ModuleParam<T>): Promise<T | null> {
  return (await fetchModules([param])).get(param);
}

function paramsToJson(params: readonly ModuleParam[]): string {
  return JSON.stringify(params.map(({ groupId, bizParam }) => ({ groupId, ...(bizParam && { bizParam }) })));
}

import { payloadField } from "#bridge/module_payload";
import { BaseResponse, serverErrorText } from "#http/base_response";
import { post } from "#http/endpoint";
import { type JsonMap, jsonToMapWithStringKeyNullable } from "#json/json_safety";
import { boolOrNull, intOrNull, list, record, textOrNull } from "#json/record";
import { reportError } from "#platform/errors";
import { BoutiqueJobList, JobSquareBannerEntity } from "./component_records";
import { SecondaryJobsData } from "./job_records";

/** How the data of an item is read, by the name of the component that shows it. */
const readers: Record<string, (json: unknown) => unknown> = {
  jobItem: (json) => SecondaryJobsData.fromJson(json),
  jobGallery: (json) => SecondaryJobsData.fromJson(json),
  jobSquareBanner: list(JobSquareBannerEntity),
  jobSquareContent: (json) => BoutiqueJobList.fromJson(json),
};

/** One item of a module's content; `data` is the component's own record. */
export class BaseModuleData extends record({
  componentName: textOrNull,
  componentType: intOrNull,
  groupId: intOrNull,
  location: intOrNull,
  main: boolOrNull,
  dataJson: textOrNull,
}) {
  data: unknown = null;
}

export interface ModuleCollectionParam {
  moduleId: string;
  bizParam: JsonMap | null;
}

export class ModuleCollectionResponse extends BaseResponse {
  constructor(
    envelope: Partial<Pick<BaseResponse, "code" | "data" | "msg" | "success">>,
    readonly response: ReadonlyMap<string, BaseModuleData[]> | null = null,
  ) {
    super(envelope.code, envelope.data, envelope.msg, envelope.success);
  }

  /** The module's items, main ones first; null when the answer doesn't have the module. */
  getModuleDataByModuleId(moduleId: string): BaseModuleData[] | null {
    return this.response ? (this.response.get(moduleId) ?? null) : [];
  }
}

const getModuleData = post("/plate/general/module/collection", (data) => data);

/** Content that the operator puts together from components: jobs, banners, courses. */
export const ModuleCollectionApi = {
  /** Fetches several modules at once. It never fails: the result tells how it went. */
  async request(params: readonly ModuleCollectionParam[]): Promise<ModuleCollectionResponse> {
    const param = JSON.stringify(params.map(({ moduleId, bizParam }) => ({ moduleId, bizParam })));
    try {
      const envelope = await getModuleData({ param, ...payloadField() });
      const code = envelope.code && Math.trunc(envelope.code);
      const modules = envelope.success ? jsonToMapWithStringKeyNullable(envelope.data) : null;
      if (!modules) return new ModuleCollectionResponse({ ...envelope, code, success: false });
      return new ModuleCollectionResponse({ code, data: modules, success: true }, readModules(modules, params));
    } catch (error) {
      reportError(error);
      return new ModuleCollectionResponse({ success: false, msg: serverErrorText });
    }
  },
};

function readModules(modules: JsonMap, params: readonly ModuleCollectionParam[]): Map<string, BaseModuleData[]> {
  const found = new Map<string, BaseModuleData[]>();
  for (const { moduleId } of params) {
    const items = modules[moduleId];
    if (Array.isArray(items)) found.set(moduleId, readItems(items));
  }
  return found;
}

/** Items of unknown components are left out. Of several main items the last comes first. */
function readItems(items: unknown[]): BaseModuleData[] {
  const shown: BaseModuleData[] = [];
  for (const json of items) {
    const item = BaseModuleData.fromJson(json);
    item.data = dataOfItem(item);
    if (item.data === null) continue;
    if (item.main) shown.unshift(item);
    else shown.push(item);
  }
  return shown;
}

/** An item whose data can't be read is lost alone; the others are shown. */
function dataOfItem({ componentName, dataJson }: BaseModuleData): unknown {
  const read = readers[componentName ?? ""];
  if (!read || !dataJson) return null;
  try {
    return read(JSON.parse(dataJson));
  } catch (error) {
    reportError(error);
    return null;
  }
}

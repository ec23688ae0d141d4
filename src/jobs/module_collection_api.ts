import { payloadField } from "#bridge/module_payload";
import { post } from "#http/endpoint";
import { RequestError } from "#http/request_error";
import { type JsonMap, jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { boolOrNull, idOrNull, intOrNull, list, record, textOrNull } from "#json/record";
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
  groupId: idOrNull,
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

const getModuleData = post("/plate/general/module/collection", jsonToMapWithStringKeyNullable);

/**
 * Fetches modules that the operator puts together from components: jobs, banners, courses. Gives each module's items
 * by its id, main ones first; a module that the server doesn't have is missing.
 */
export async function fetchCollections(
  params: readonly ModuleCollectionParam[],
): Promise<ReadonlyMap<string, BaseModuleData[]>> {
  const param = JSON.stringify(params.map(({ moduleId, bizParam }) => ({ moduleId, bizParam })));
  const modules = await getModuleData({ param, ...payloadField() });
  if (!modules) throw RequestError.lost();
  return readModules(modules, params);
}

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
    const data = parseJson(dataJson);
    if (data === undefined) throw new TypeError(`The data of ${componentName} is no JSON`);
    return read(data);
  } catch (error) {
    reportError(error);
    return null;
  }
}

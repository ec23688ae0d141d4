import { HostLocationPlugin } from "../../../../bridge/host_location_plugin";
import { dataOf } from "../../../../http/base_response";
import { post } from "../../../../http/endpoint";
import { type JobEntity, SecondaryJobsData } from "../../../../jobs/job_records";
import {
  type JsonMap,
  jsonToList,
  jsonToMapWithStringKey,
  jsonToString,
  parseJson,
} from "../../../../json/json_safety";
import { reportError } from "../../../../platform/errors";

/** This module has a kind of recommendation of its own. */
const similarJobsModuleId = "12";

/** The module behind a tab of the recommendation header, given the header's data; null without tabs. */
export function moduleIdOf(widgetInfo: JsonMap | null | undefined, tabIndex: number): string | null {
  const tabs = jsonToList(widgetInfo?.tabs);
  const tab = tabs[tabIndex] ?? tabs[0];
  return tab === undefined ? null : jsonToString(jsonToMapWithStringKey(tab).moduleId);
}

const getModuleData = post("/plate/general/module/collection", jsonToMapWithStringKey);

/** The jobs that a module recommends to somebody who reads this one. */
export async function loadRecommendedJobs(moduleId: string, partJobId: string): Promise<JobEntity[]> {
  const townIds = await HostLocationPlugin.getTownIdParams().catch((error) => {
    reportError(error);
    return null;
  });
  const recommendType = moduleId === similarJobsModuleId ? "2" : "3";
  const bizParam = HostLocationPlugin.assembleParams(
    { pageNum: "1", pageSize: "20", recommendType, partJobId },
    townIds,
  );
  const modules = dataOf(await getModuleData({ param: JSON.stringify([{ moduleId, bizParam }]) }));
  const [item] = jsonToList(modules?.[moduleId]).map(jsonToMapWithStringKey);
  return SecondaryJobsData.fromJson(parseJson(item?.dataJson)).results ?? [];
}

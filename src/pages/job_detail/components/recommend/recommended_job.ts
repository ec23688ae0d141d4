import type { JobEntity } from "../../../../jobs/job_records";
import { type JsonMap, jsonToList, jsonToMapWithStringKey, jsonToString } from "../../../../json/json_safety";

/** What a row of the recommendations shows: a job, or that there is none, or that they could not be loaded. */
export interface RecommendedJob {
  job: JobEntity | null;
  /** The job's place among the recommendations, from 0. */
  index: number;
  /** Set after a failed load: loads them again. */
  retry: (() => void) | null;
}

/** The module behind a tab of the recommendation header, given the header's data; null without tabs. */
export function moduleIdOf(widgetInfo: JsonMap | null | undefined, tabIndex: number): string | null {
  const tabs = jsonToList(widgetInfo?.tabs);
  const tab = tabs[tabIndex] ?? tabs[0];
  return tab === undefined ? null : jsonToString(jsonToMapWithStringKey(tab).moduleId);
}

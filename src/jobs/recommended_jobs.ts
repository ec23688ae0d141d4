import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { payloadField } from "#bridge/module_payload";
import { post } from "#http/endpoint";
import { RequestError } from "#http/request_error";
import { jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { boolOrNull, list, record, text } from "#json/record";
import { RecommendJobEmptyViewModel } from "#kit/list/empty_rows";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { du } from "#kit/screen_util";
import { DefaultJobItemViewModel } from "./default_job_item_view_model";
import { JobItemRow } from "./job_item_row";
import { type JobEntity, SecondaryJobsData } from "./job_records";

/** A part of a module that the operator puts together from components. */
class BaseModuleData extends record({
  componentName: text,
  main: boolOrNull,
  /** The component's own data; null when it can't be read. */
  dataJson: (json: unknown) => jsonToMapWithStringKeyNullable(parseJson(json)),
}) {}

const jobComponents = ["jobItem", "jobGallery"];

const getModuleData = post("/plate/general/module/collection", jsonToMapWithStringKeyNullable);

/**
 * The jobs that one of the server's modules recommends to somebody who reads this job, or has applied for it; null when
 * the answer holds anything but a list of them.
 */
export async function fetchRecommendedJobs(
  moduleId: string,
  recommendType: string,
  partJobId: string,
): Promise<JobEntity[] | null> {
  const bizParam = await HostLocationPlugin.assembleParams({ pageNum: "1", pageSize: "20", recommendType, partJobId });
  const modules = await getModuleData({ param: JSON.stringify([{ moduleId, bizParam }]), ...payloadField() });
  if (!modules) throw RequestError.lost();
  const items = (list(BaseModuleData)(modules[moduleId]) ?? []).filter(
    ({ componentName, dataJson }) => dataJson && jobComponents.includes(componentName),
  );
  const shown = items.filter(({ main }) => main).at(-1) ?? items[0];
  return shown ? SecondaryJobsData.fromJson(shown.dataJson).results : [];
}

/** Recommended jobs among a page's rows; a single row says when there are none. */
export function recommendedRows(jobs: JobEntity[], positionId: string, emptyText = "暂无数据~"): UKBaseItemAdapter[] {
  if (jobs.length === 0) return [new RecommendJobEmptyViewModel(emptyText)];
  return jobs.map((job, index) => {
    const card = new DefaultJobItemViewModel(job, { positionId, distinctFields: { index } });
    card.margin = du(0, 8, 8);
    return new JobItemRow(card);
  });
}

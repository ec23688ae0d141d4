import { HostLocationPlugin, type UserLocation } from "#bridge/host_location_plugin";
import { fetchModule, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { type JobEntity, SecondaryJobsData } from "#jobs/job_records";
import type { JsonMap } from "#json/json_safety";
import { type RefreshListItemDataEntity, RefreshListViewDataPresenter } from "#kit/list/auto_refresh_list_view";
import { reportError } from "#platform/errors";
import { ClassifyData, type SecondaryJobsFilterParamsData } from "./records";

const classGroup = 1104;
const jobsGroup = 1042;
/** The first page waits so long for the place of the user, and then comes without distances. */
const locatingTime = 1000;

/** The sub-categories of a category. One without an id has no jobs to ask for. */
export async function fetchSecondClassData(parentClassId: string): Promise<ClassifyData[]> {
  const classes = await fetchModule(new ModuleParam(classGroup, listData(ClassifyData), { parentClassId }));
  return classes?.filter(({ classificationId }) => classificationId !== null) ?? [];
}

/** The jobs of one sub-category, as the user wants them sorted and filtered. */
export class SecondaryJobsModel extends RefreshListViewDataPresenter<JobEntity> {
  sortRules: string | null = null;
  areaIds: string | null = null;
  clearingForms: string | null = null;
  sexRequire: string | null = null;
  workTime: string | null = null;
  location: UserLocation | null = null;
  readonly #located: Promise<unknown>;

  constructor(private readonly classify: ClassifyData) {
    super();
    const tooLong = new Promise((resolve) => setTimeout(resolve, locatingTime));
    this.#located = Promise.race([this.#locate().catch(reportError), tooLong]);
  }

  takeFilter(state: SecondaryJobsFilterParamsData): void {
    this.areaIds = state.getSelectedAreas();
    this.clearingForms = state.getSelectedClearForm();
    this.sexRequire = state.getSelectedSexRequire();
    this.workTime = state.isWeek ? "1" : "";
  }

  override async fetchDataEntity(): Promise<RefreshListItemDataEntity<JobEntity>> {
    const { pageNum } = this;
    await this.#located;
    const data = await fetchModule(new ModuleParam(jobsGroup, SecondaryJobsData, this.paramsOf(pageNum)));
    for (const job of data?.results ?? []) job.businessId = job.partJobId; // under which its row is tracked
    return { success: data !== null, list: data?.results ?? null };
  }

  /** A first-level tab has all jobs of the category, and asks by that alone. */
  paramsOf(pageNum: number): JsonMap {
    const { classificationId, classLevel, parentId } = this.classify;
    const { sortRules, areaIds, clearingForms, sexRequire, workTime, pageSize, location } = this;
    const choices = { sortRules, areaIds, clearingForms, sexRequire, workTime };
    return {
      ...(classificationId && classLevel !== 1 && { classIds: String(classificationId) }),
      ...Object.fromEntries(Object.entries(choices).filter(([, choice]) => choice)),
      ...(classLevel && { classLevel: String(classLevel) }),
      ...(parentId !== null && { parentClassIds: String(parentId) }),
      pageNum,
      pageSize,
      ...location?.toJson(),
    };
  }

  async #locate(): Promise<void> {
    const location = await HostLocationPlugin.getUserLocation();
    if (location?.longitude || location?.latitude) this.location = location;
  }
}

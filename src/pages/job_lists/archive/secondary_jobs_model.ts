import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { fetchModule, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { RequestError } from "#http/request_error";
import { SecondaryJobsData } from "#jobs/job_records";
import type { JsonMap } from "#json/json_safety";
import type { KeyValue } from "#json/key_value";
import { Known } from "#kit/known";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import type { PageContext } from "#platform/page_context";
import { aMoment, atMost } from "#platform/time";
import { ClassifyData, SecondaryJobsFilterParamsData } from "./records";
import { SecondaryJobItemView } from "./secondary_job_item_view";

const classGroup = 1104;
const jobsGroup = 1042;
const filterGroup = 1105;

/** Where the user is, null when the host can't tell. */
const userPlace = new Known(
  async () => {
    const place = await HostLocationPlugin.getUserLocation();
    return place?.longitude || place?.latitude ? place : null;
  },
  { isOfUser: false },
);
/** Without it jobs come without distances. Only the first ones wait for it: the host may take long to find the place. */
let firstPlace: Promise<unknown>;

async function loadFilterParams(): Promise<SecondaryJobsFilterParamsData> {
  const params = await fetchModule(new ModuleParam(filterGroup, SecondaryJobsFilterParamsData, {}));
  if (!params) throw RequestError.lost();
  params.addSexRequire();
  params.resetData();
  return params;
}

/** The sub-categories of a category. */
export class SecondaryJobsPageModel extends UKPageViewProvider<ClassifyData[]> {
  /** What there is to sort and filter by on all tabs. The user changes copies of it. */
  readonly filterParams = new Known(loadFilterParams, { isOfUser: false, isLasting: true });

  constructor(
    page: PageContext,
    private readonly parentClassId: string,
  ) {
    super(page);
  }

  override init(): void {
    userPlace.forget(); // the user may be elsewhere by now
    firstPlace = atMost(aMoment, userPlace.refresh());
    for (const fact of [userPlace, this.filterParams]) this.addRemover(fact.follow(this.page));
    this.addRemover(() => this.filterParams.dispose());
    super.init();
  }

  /** A sub-category without an id has no jobs to ask for. */
  protected override async onRequest(): Promise<ClassifyData[] | null> {
    const { parentClassId } = this;
    const classes = await fetchModule(new ModuleParam(classGroup, listData(ClassifyData), { parentClassId }));
    const shown = classes?.filter(({ classificationId }) => classificationId !== null);
    return shown?.length ? shown : null;
  }
}

/** How the user wants to see the jobs: without a rule or a filter as the server has them. */
interface JobsChoice {
  sortRule?: KeyValue;
  filter?: SecondaryJobsFilterParamsData;
}

/** The jobs of one sub-category, which is one tab. */
export class SecondaryJobsModel extends UKListViewProvider<UKBaseItemAdapter, JobsChoice> {
  override choice: JobsChoice = {};
  /** With which the first page was asked for: all others are, too, wherever the user has gone meanwhile. */
  #place: typeof userPlace.value;

  constructor(
    page: PageContext,
    private readonly classify: ClassifyData,
    private readonly tabIndex: number,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<ListPage<UKBaseItemAdapter>> {
    await firstPlace;
    const place = this.pageNum === 1 ? userPlace.value : this.#place;
    const params = { ...this.params, ...place?.toJson() };
    const answer = await fetchModule(new ModuleParam(jobsGroup, SecondaryJobsData, params));
    if (!answer) throw RequestError.lost();
    this.#place = place;
    const jobs = answer.results ?? [];
    for (const job of jobs) job.businessId = job.partJobId; // under which its row is tracked
    return { items: jobs.map((job) => new ViewRow(SecondaryJobItemView, { job, tabIndex: this.tabIndex })) };
  }

  /** A first-level tab has all jobs of the category, and asks by that alone. */
  get params(): JsonMap {
    const { classificationId, classLevel, parentId } = this.classify;
    const { sortRule, filter } = this.choice;
    const choices = {
      sortRules: sortRule?.key,
      areaIds: filter?.getSelectedAreas(),
      clearingForms: filter?.getSelectedClearForm(),
      sexRequire: filter?.getSelectedSexRequire(),
      workTime: filter?.isWeek && "1",
    };
    return {
      ...(classificationId && classLevel !== 1 && { classIds: String(classificationId) }),
      ...Object.fromEntries(Object.entries(choices).filter(([, choice]) => choice)),
      ...(classLevel && { classLevel: String(classLevel) }),
      ...(parentId !== null && { parentClassIds: String(parentId) }),
      pageNum: this.pageNum,
      pageSize: this.pageSize,
    };
  }
}

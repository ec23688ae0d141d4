import { fetchModule, ModuleParam } from "#http/module_api";
import { RequestError } from "#http/request_error";
import { Known } from "#kit/known";
import { SecondaryJobsFilterParamsData } from "./records";

const definitions = new ModuleParam(1105, SecondaryJobsFilterParamsData, {});

async function loadParams(): Promise<SecondaryJobsFilterParamsData> {
  const params = await fetchModule(definitions);
  if (!params) throw RequestError.lost();
  params.addSexRequire();
  params.resetData();
  return params;
}

/** What there is to sort and filter by on all tabs of one page. The user changes copies of it. */
export class PageFilterParams extends Known<SecondaryJobsFilterParamsData> {
  constructor() {
    super(loadParams, { isOfUser: false });
  }

  init(): void {
    void this.refresh(); // a tap on the filter tries again
  }
}

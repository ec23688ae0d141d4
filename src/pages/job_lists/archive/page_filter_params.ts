import { fetchModule, ModuleParam } from "#http/module_api";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import { SecondaryJobsFilterParamsData } from "./records";

const filterGroup = 1105;

/** What there is to sort and filter by on all tabs of one page. */
export class PageFilterParams extends UKSafeChangeNotifier {
  /** As last loaded. The user changes copies of it. */
  staticModel: SecondaryJobsFilterParamsData | null = null;
  #loading: Promise<void> | null = null;

  init(): void {
    this.fetchFilterParamsInitData().catch(reportError); // a tap on the filter tries again
  }

  /** Whoever asks while a load is under way waits for that one. */
  fetchFilterParamsInitData(): Promise<void> {
    this.#loading ??= this.#load().finally(() => {
      this.#loading = null;
    });
    return this.#loading;
  }

  async #load(): Promise<void> {
    const definitions = await fetchModule(new ModuleParam(filterGroup, SecondaryJobsFilterParamsData, {}));
    definitions?.addSexRequire();
    definitions?.resetData();
    this.staticModel = definitions;
  }
}

import { fetchModule, ModuleParam } from "#http/module_api";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { SecondaryJobsFilterParamsData } from "./records";

const filterGroup = 1105;

/** The filter of one page: what there is to choose, and what the user chose on each tab. */
export class PageFilterParams extends UKSafeChangeNotifier {
  /** As last loaded; each tab begins with a copy. */
  staticModel: SecondaryJobsFilterParamsData | null = null;
  readonly #pageFilterParamsMap = new Map<number, SecondaryJobsFilterParamsData>();
  #loading: Promise<void> | null = null;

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

  /** The choices of a tab, by its sub-category; null until the definitions are there. */
  getParamsModel(classId: number): SecondaryJobsFilterParamsData | null {
    const stored = this.#pageFilterParamsMap.get(classId);
    if (stored || !this.staticModel) return stored ?? null;
    const copy = this.staticModel.copy();
    this.updateParamsModel(copy, classId);
    return copy;
  }

  updateParamsModel(state: SecondaryJobsFilterParamsData, classId: number): void {
    this.#pageFilterParamsMap.set(classId, state);
  }
}

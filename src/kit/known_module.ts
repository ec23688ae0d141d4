import { fetchModule, type ModuleAnswers, type ModuleParam } from "#http/module_api";
import { Known } from "./known";

/** A module group that is known once for all that show it, whichever request has brought it. One without data changes nothing. */
export class KnownModule<T> extends Known<T | null> {
  constructor(readonly param: ModuleParam<T>) {
    super(async () => (await fetchModule(param)) ?? this.value ?? null);
  }

  /** To be called before a request for the group is sent. */
  expectAnswer(): (answers: ModuleAnswers) => void {
    const take = this.expect();
    return (answers) => {
      const value = answers.getOrNull(this.param);
      if (value !== null) return take(value);
      this.value ??= null; // the server has been asked, and has nothing to say of it
      this.safetyNotifyListeners();
    };
  }
}

import type { JsonMap } from "#json/json_safety";
import type { MyResumeDetailEntity } from "#profile/records";
import { getSexIndex, getSexKeyValue } from "./sex_table";

interface Values {
  name: string;
  /** 0 male, 1 female, -1 not chosen. */
  sexIndex: number;
  /** "2004-3-8" */
  birthday: string;
  professionName: string;
  /** 1 when the user applies anonymously. */
  isAnonym: number;
}

const nothing: Values = { name: "", sexIndex: -1, birthday: "", professionName: "", isAnonym: 0 };

/** What the user is filling in, beside what the server had of it. */
export class BaseInformationForm {
  readonly values: Values = { ...nothing };
  readonly initial: Values = { ...nothing };

  get isComplete(): boolean {
    const { name, sexIndex, birthday, professionName } = this.values;
    return name !== "" && sexIndex >= 0 && birthday !== "" && professionName !== "";
  }

  /** Whether the server has this value already: it can't be edited in the form then. */
  isSettled(field: "name" | "sexIndex" | "birthday"): boolean {
    return this.initial[field] !== nothing[field];
  }

  /**
   * Takes the values of the server's resume, except for fields that the user has changed. With `hasNewIdentity` the
   * user has just had the server's data changed elsewhere: what is new there replaces changes as well.
   */
  fill(resume: MyResumeDetailEntity, hasNewIdentity = false): void {
    const { name, sex, birthday, professionName, isAnonym } = resume;
    const incoming: Values = {
      name: name ?? "",
      sexIndex: getSexIndex(sex?.key),
      birthday: birthday ?? "",
      professionName: professionName ?? "",
      isAnonym: isAnonym ?? 0,
    };
    for (const field of Object.keys(incoming) as (keyof Values)[]) {
      const isChangedByUser = this.values[field] !== this.initial[field];
      const isNew = incoming[field] !== this.initial[field];
      if (isChangedByUser && !(hasNewIdentity && isNew)) continue;
      const value = { [field]: incoming[field] };
      Object.assign(this.values, value);
      Object.assign(this.initial, value);
    }
  }

  toJson(): JsonMap {
    const { name, sexIndex, birthday, professionName } = this.values;
    return { sex: getSexKeyValue(sexIndex).key, name, birthday, professionName };
  }
}

import type { MyResumeDetailEntity } from "#profile/records";
import { getSexIndex } from "./sex_table";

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

/** What the user is filling in: what he hasn't touched is as the resume has it. */
export class BaseInformationForm {
  #changes: Partial<Values> = {};

  constructor(private readonly readResume: () => MyResumeDetailEntity) {}

  get known(): Values {
    const { name, sex, birthday, professionName, isAnonym } = this.readResume();
    return {
      name: name ?? "",
      sexIndex: getSexIndex(sex?.key),
      birthday: birthday ?? "",
      professionName: professionName ?? "",
      isAnonym: isAnonym ?? 0,
    };
  }

  get values(): Values {
    return { ...this.known, ...this.#changes };
  }

  get isComplete(): boolean {
    const { name, sexIndex, birthday, professionName } = this.values;
    return name !== "" && sexIndex >= 0 && birthday !== "" && professionName !== "";
  }

  /** Whether the server had this value already: it can't be edited in the form then. */
  isSettled(field: "name" | "sexIndex" | "birthday"): boolean {
    return !(field in this.#changes) && this.known[field] !== nothing[field];
  }

  change(changes: Partial<Values>): void {
    Object.assign(this.#changes, changes);
  }

  /** The user has had the server's data changed elsewhere: what is new there since then replaces what he has typed. */
  takeNews(before: Values): void {
    const { known } = this;
    const isOld = ([field]: [string, unknown]) => known[field as keyof Values] === before[field as keyof Values];
    this.#changes = Object.fromEntries(Object.entries(this.#changes).filter(isOld));
  }
}

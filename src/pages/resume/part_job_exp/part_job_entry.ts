import { monthText, type TimeSlot, timeSlotText } from "#kit/picker/time_slot";
import { ChangeNotifier } from "#platform/change_notifier";
import { UserSchoolPracticesBean } from "#profile/records";
import { userResume } from "#profile/user_resume";
import { practiceText } from "../my_resume/resume_texts";
import { practiceTimeText } from "./practice_time_text";

/** The jobs that the resume has by now. */
export const savedPractices = (): readonly UserSchoolPracticesBean[] => userResume.value?.partJobPractices ?? [];

/** A job as the user is filling it in: what he hasn't touched is as the resume has it. */
export class PartJobEntry extends ChangeNotifier {
  readonly #changes: Partial<UserSchoolPracticesBean> = {};
  #chosenTime: string | null = null;

  constructor(
    readonly key: number,
    /** As the resume had it at first, or as it was sent; null for a new one. */
    public known: UserSchoolPracticesBean | null = null,
  ) {
    super();
  }

  /** As the resume has it now, if it still is there. An entry that got no id yet is known by what it says. */
  get saved(): UserSchoolPracticesBean | undefined {
    const { known } = this;
    if (!known) return undefined;
    const { userSchoolPracticeId: id } = known;
    return savedPractices().find((saved) =>
      id === null ? practiceText(saved) === practiceText(known) : saved.userSchoolPracticeId === id,
    );
  }

  get practice(): UserSchoolPracticesBean {
    return new UserSchoolPracticesBean({ ...(this.saved ?? this.known), ...this.#changes });
  }

  /** "2019.09-至今"; "" while no time is chosen. */
  get timeText(): string {
    return this.#chosenTime ?? practiceTimeText(this.practice);
  }

  get isFilled(): boolean {
    return Object.values(this.practice.toJson()).some((value) => value !== null && value !== "");
  }

  change(changes: Partial<UserSchoolPracticesBean>): void {
    Object.assign(this.#changes, changes);
    this.notifyListeners();
  }

  setPartJobTime(time: TimeSlot): void {
    const [startYear, startMonth, endYear, endMonth] = time;
    this.#chosenTime = timeSlotText(time);
    this.change({ startTime: monthText(startYear, startMonth), endTime: monthText(endYear, endMonth) });
  }
}

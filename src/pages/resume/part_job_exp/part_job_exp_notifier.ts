import { saveAndTell } from "#kit/form/save_and_tell";
import { monthText, type TimeSlot, timeSlotText } from "#kit/picker/time_slot";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import { UserSchoolPracticesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { hasAnswered, saveChecked } from "#profile/word_check";
import { practiceTimeText } from "./practice_time_text";

/** How many entries a resume may have. */
const mostEntries = 5;

export interface Practices {
  /** The entry to edit; without it the user adds some. */
  practice?: UserSchoolPracticesBean;
  /** How many entries the resume has. */
  length: number;
}

export interface PartJobEntry {
  readonly key: number;
  readonly practice: UserSchoolPracticesBean;
  /** "2019.09-至今"; "" while no time is chosen. */
  timeText: string;
}

/** The new entries of the resume, or a copy of the one entry that the user is editing. */
export class PartJobExpNotifier extends UKSafeChangeNotifier {
  entries: readonly PartJobEntry[] = [];
  readonly isEditing: boolean;
  readonly #length: number;
  #lastKey = 0;

  constructor(
    { practice, length }: Practices,
    private readonly page: PageContext,
  ) {
    super();
    this.isEditing = practice !== undefined;
    this.#length = length;
    if (practice || this.canAdd) this.addExp(new UserSchoolPracticesBean(practice));
  }

  get canAdd(): boolean {
    return !this.isEditing && this.entries.length + this.#length < mostEntries;
  }

  addExp(practice = new UserSchoolPracticesBean()): void {
    this.entries = [...this.entries, { key: ++this.#lastKey, practice, timeText: practiceTimeText(practice) }];
    this.safetyNotifyListeners();
  }

  deleteExp(entry: PartJobEntry): void {
    this.entries = this.entries.filter((other) => other !== entry);
    this.safetyNotifyListeners();
  }

  setCompany({ practice }: PartJobEntry, text: string): void {
    practice.enterpriseName = text;
    this.safetyNotifyListeners();
  }

  setDesc({ practice }: PartJobEntry, text: string): void {
    practice.practiceDesc = text;
    this.safetyNotifyListeners();
  }

  setPartJobTime(entry: PartJobEntry, time: TimeSlot): void {
    const [startYear, startMonth, endYear, endMonth] = time;
    entry.practice.startTime = monthText(startYear, startMonth);
    entry.practice.endTime = monthText(endYear, endMonth);
    entry.timeText = timeSlotText(time);
    this.safetyNotifyListeners();
  }

  /** Whether the server has answered, be it with a refusal; otherwise the user can try again. */
  async save(): Promise<boolean> {
    const texts = this.entries.flatMap(({ practice }) => [practice.enterpriseName, practice.practiceDesc]);
    const textToCheck = this.entries.length > 0 ? JSON.stringify(texts.filter(Boolean)) : "";
    const save = () => (this.isEditing ? this.#update() : this.#add());
    return hasAnswered(await saveChecked(textToCheck, save, this.page));
  }

  async #add(): Promise<unknown> {
    const filled = this.entries.map(({ practice }) => practice).filter(isFilled);
    return filled.length > 0 && ResumeService.savePartJobPractice({ userSchoolPractices: JSON.stringify(filled) });
  }

  #update(): Promise<unknown> {
    const { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName } = this.#edited;
    const form = { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName };
    return ResumeService.updatePartJobPractice(form);
  }

  /** Whether the entry that is being edited is gone now; otherwise the user is told why not. */
  async deleteExpService(): Promise<boolean> {
    const { userSchoolPracticeId } = this.#edited;
    const remove = () => ResumeService.deletePartJobPractice({ userSchoolPracticeId });
    return (await saveAndTell(remove, this.page, { done: "删除成功", refused: "删除失败" })) === "saved";
  }

  /** Whether the server has taken what the switch says; otherwise the user is told why not. */
  async setLiveExp(isOn: boolean): Promise<boolean> {
    const save = () => ResumeService.saveBaseUserInfo({ hasAnchorExperience: isOn ? 1 : 0 });
    return (await saveAndTell(save, this.page, { done: "" })) === "saved";
  }

  get #edited(): UserSchoolPracticesBean {
    return (this.entries[0] as PartJobEntry).practice;
  }
}

function isFilled(practice: UserSchoolPracticesBean): boolean {
  return Object.values(practice.toJson()).some((value) => value !== null && value !== "");
}

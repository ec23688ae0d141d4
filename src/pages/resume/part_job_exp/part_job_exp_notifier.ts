import { changeForSure } from "#http/server_state";
import { saveAndTell } from "#kit/form/save_and_tell";
import { monthText, type TimeSlot, timeSlotText } from "#kit/picker/time_slot";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import { type OnSaved, UserSchoolPracticesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { hasAnswered, saveChecked } from "#profile/word_check";
import { practiceText } from "../my_resume/resume_texts";
import { practiceTimeText } from "./practice_time_text";

/** How many entries a resume may have. */
const mostEntries = 5;

export interface Practices {
  /** The entry to edit; without it the user adds some. */
  practice?: UserSchoolPracticesBean;
  /** All entries of the resume. */
  practices: readonly UserSchoolPracticesBean[];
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
  #lastKey = 0;
  /** How each new entry read when it was sent. */
  #sent = new Map<UserSchoolPracticesBean, string>();

  constructor(
    private readonly resume: Practices,
    private readonly page: PageContext,
    private readonly onSaved: OnSaved,
  ) {
    super();
    const { practice } = resume;
    this.isEditing = practice !== undefined;
    if (practice || this.canAdd) this.addExp(new UserSchoolPracticesBean(practice));
  }

  get canAdd(): boolean {
    return !this.isEditing && this.entries.length + this.resume.practices.length < mostEntries;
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
    const practices = this.entries.map(({ practice }) => practice);
    const texts = practices.flatMap(({ enterpriseName, practiceDesc }) => [enterpriseName, practiceDesc]);
    const textToCheck = practices.length > 0 ? JSON.stringify(texts.filter(Boolean)) : "";
    const filled = practices.filter(isFilled);
    const outcome = await saveChecked(textToCheck, () => this.#send(filled), this.page);
    if (outcome === "saved") this.#tell(filled);
    else if (outcome === "lost") this.onSaved();
    return hasAnswered(outcome);
  }

  /** Puts entries in the place of the one that was edited, or after all others. */
  #tell(entries: UserSchoolPracticesBean[]): void {
    const { practice, practices } = this.resume;
    const partJobPractices = practices.flatMap((other) => (other === practice ? entries : other));
    this.onSaved({ partJobPractices: practice ? partJobPractices : [...partJobPractices, ...entries] });
  }

  async #send(practices: UserSchoolPracticesBean[]): Promise<void> {
    if (this.#sent.size > 0) await this.#findSent();
    for (const practice of practices.filter(hasId)) await update(practice);
    const added = practices.filter((practice) => !hasId(practice));
    if (added.length === 0) return;
    this.#sent = new Map(added.map((practice) => [practice, practiceText(practice)]));
    const add = () => ResumeService.savePartJobPractice({ userSchoolPractices: JSON.stringify(added) });
    await changeForSure(add, () => this.#findSent());
  }

  /** Whether the server has the new entries, although its answer was lost. Those that it has aren't added once more. */
  async #findSent(): Promise<boolean> {
    const practices = await fetchPractices();
    for (const [practice, text] of this.#sent) {
      const saved = practices.find((other) => practiceText(other) === text);
      practice.userSchoolPracticeId = saved?.userSchoolPracticeId ?? null;
    }
    return [...this.#sent.keys()].every(hasId);
  }

  /** Whether the entry that is being edited is gone now; otherwise the user is told why not. */
  async deleteExpService(): Promise<boolean> {
    const { userSchoolPracticeId } = this.#edited;
    const isGone = async () =>
      !(await fetchPractices()).some((other) => other.userSchoolPracticeId === userSchoolPracticeId);
    const remove = () => changeForSure(() => ResumeService.deletePartJobPractice({ userSchoolPracticeId }), isGone);
    const outcome = await saveAndTell(remove, this.page, { done: "删除成功", refused: "删除失败" });
    if (outcome === "saved") this.#tell([]);
    else if (outcome === "lost") this.onSaved();
    return outcome === "saved";
  }

  /** Whether the server has taken what the switch says; otherwise the user is told why not. */
  async setLiveExp(isOn: boolean): Promise<boolean> {
    const change = { hasAnchorExperience: isOn ? 1 : 0 };
    const outcome = await saveAndTell(() => ResumeService.saveBaseUserInfo(change), this.page, { done: "" });
    if (outcome === "saved") this.onSaved(change);
    return outcome === "saved";
  }

  get #edited(): UserSchoolPracticesBean {
    return (this.entries[0] as PartJobEntry).practice;
  }
}

const hasId = ({ userSchoolPracticeId }: UserSchoolPracticesBean) => userSchoolPracticeId !== null;

async function fetchPractices(): Promise<readonly UserSchoolPracticesBean[]> {
  return (await ResumeService.getResumeDetail()).partJobPractices ?? [];
}

function update(practice: UserSchoolPracticesBean): Promise<unknown> {
  const { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName } = practice;
  const form = { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName };
  return ResumeService.updatePartJobPractice(form);
}

function isFilled(practice: UserSchoolPracticesBean): boolean {
  return Object.values(practice.toJson()).some((value) => value !== null && value !== "");
}

import { changeForSure } from "#http/server_state";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import type { MyResumeDetailEntity, UserSchoolPracticesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { changeResume, userResume } from "#profile/user_resume";
import { hasAnswered, saveChecked } from "#profile/word_check";
import { findSaved, PartJobEntry, savedPractices } from "./part_job_entry";

/** How many entries a resume may have. */
const mostEntries = 5;

type PracticeChange = Pick<MyResumeDetailEntity, "partJobPractices">;

/** New entries of the resume, or the one that the user has tapped. */
export class PartJobExpNotifier extends UKSafeChangeNotifier {
  entries: readonly PartJobEntry[] = [];
  /** The entry that the user has tapped; null when he adds some. */
  readonly edited: PartJobEntry | null;
  #lastKey = 0;
  /** The new entries that the server may have, since its answer was lost, as they were sent. */
  #inDoubt = new Map<PartJobEntry, UserSchoolPracticesBean>();

  constructor(
    private readonly page: PageContext,
    tapped?: UserSchoolPracticesBean,
  ) {
    super();
    this.edited = tapped ? new PartJobEntry(0, tapped) : null;
    if (this.edited) this.entries = [this.edited];
    else if (this.canAdd) this.addExp();
  }

  get canAdd(): boolean {
    return !this.edited && this.entries.length + savedPractices().length < mostEntries;
  }

  addExp(): void {
    this.entries = [...this.entries, new PartJobEntry(++this.#lastKey)];
    this.safetyNotifyListeners();
  }

  deleteExp(entry: PartJobEntry): void {
    this.entries = this.entries.filter((other) => other !== entry);
    this.safetyNotifyListeners();
  }

  /** Whether the server has answered, be it with a refusal; otherwise the user can try again. */
  async save(): Promise<boolean> {
    const texts = this.entries.flatMap(({ practice }) => [practice.enterpriseName, practice.practiceDesc]);
    const textToCheck = this.entries.length > 0 ? JSON.stringify(texts.filter(Boolean)) : "";
    const wish = this.entries.map(({ practice }) => practice);
    return hasAnswered(await saveChecked(textToCheck, () => changeResume(wish, () => this.#send()), this.page));
  }

  async #send(): Promise<PracticeChange> {
    if (this.#inDoubt.size > 0) await this.#findSent();
    await this.#learnId();
    for (const { known, practice } of this.entries) if (known) await update(practice);
    if (this.#added.length > 0) await this.#add();
    const changed = savedPractices().map(
      (saved) => this.entries.find((entry) => entry.saved === saved)?.practice ?? saved,
    );
    return { partJobPractices: [...changed, ...this.#added.map(({ practice }) => practice)] };
  }

  get #added(): PartJobEntry[] {
    return this.entries.filter(({ known, isFilled }) => !known && isFilled);
  }

  async #add(): Promise<void> {
    this.#inDoubt = new Map(this.#added.map((entry) => [entry, entry.practice]));
    const userSchoolPractices = JSON.stringify([...this.#inDoubt.values()]);
    await changeForSure(
      () => ResumeService.savePartJobPractice({ userSchoolPractices }),
      () => this.#findSent(),
    );
  }

  /** Whether the server has the new entries, although its answer was lost. Those that it has aren't added once more. */
  async #findSent(): Promise<boolean> {
    await userResume.load();
    for (const [entry, sent] of this.#inDoubt) entry.known = findSaved(sent) ?? null;
    return [...this.#inDoubt.keys()].every(({ known }) => known);
  }

  /** An entry that was added a moment ago may have its id by now. */
  async #learnId(): Promise<void> {
    if (this.entries.some(({ saved }) => saved?.userSchoolPracticeId === null)) await userResume.load();
  }

  /** Whether the entry is gone from the resume now; otherwise the user is told why not. */
  async deleteExpService(entry: PartJobEntry): Promise<boolean> {
    const send = async (): Promise<PracticeChange> => {
      await this.#learnId();
      const { userSchoolPracticeId } = entry.practice;
      const isGone = async () => {
        await userResume.load();
        return !entry.saved;
      };
      await changeForSure(() => ResumeService.deletePartJobPractice({ userSchoolPracticeId }), isGone);
      return { partJobPractices: savedPractices().filter((saved) => saved !== entry.saved) };
    };
    const texts = { done: "删除成功", refused: "删除失败" };
    return (await saveAndTell(() => changeResume({ deleted: entry.practice }, send), this.page, texts)) === "saved";
  }

  /** Whether the server has taken what the switch says; otherwise the user is told why not. */
  async setLiveExp(isOn: boolean): Promise<boolean> {
    const change = { hasAnchorExperience: isOn ? 1 : 0 };
    const send = async () => {
      await ResumeService.saveBaseUserInfo(change);
      return change;
    };
    return (await saveAndTell(() => changeResume(change, send), this.page, { done: "" })) === "saved";
  }
}

function update(practice: UserSchoolPracticesBean): Promise<unknown> {
  const { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName } = practice;
  const form = { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName };
  return ResumeService.updatePartJobPractice(form);
}

import { changeForSure } from "#http/server_state";
import { saveAndTell } from "#kit/form/save_and_tell";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import type { MyResumeDetailEntity, UserSchoolPracticesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { changeResume, userResume } from "#profile/user_resume";
import { hasAnswered, saveChecked } from "#profile/word_check";
import { PartJobEntry, savedPractices } from "./part_job_entry";

/** How many entries a resume may have. */
const mostEntries = 5;

type PracticeChange = Pick<MyResumeDetailEntity, "partJobPractices">;

/** New entries of the resume, or the one that the user has tapped. */
export class PartJobExpNotifier extends UKSafeChangeNotifier {
  entries: readonly PartJobEntry[] = [];
  /** The entry that the user has tapped; null when he adds some. */
  readonly edited: PartJobEntry | null;
  #lastKey = 0;
  #hasAnchorExperience: number | null = null;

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
    await this.#learnIds();
    const isSaved = (entry: PartJobEntry) => entry === this.edited || entry.saved !== undefined;
    const added = this.entries.filter((entry) => !isSaved(entry) && entry.isFilled);
    for (const entry of this.entries.filter(isSaved)) await update(entry.practice);
    if (added.length > 0) await add(added);
    const changed = savedPractices().map(
      (saved) => this.entries.find((entry) => entry.saved === saved)?.practice ?? saved,
    );
    const unseen = added.filter(({ saved }) => !saved);
    return { partJobPractices: [...changed, ...unseen.map(({ practice }) => practice)] };
  }

  /** An entry that was added a moment ago may have its id by now, even if the answer to that was lost. */
  async #learnIds(): Promise<void> {
    const hasNoId = ({ saved, known }: PartJobEntry) => (saved ?? known)?.userSchoolPracticeId === null;
    if (this.entries.some(hasNoId)) await userResume.load();
  }

  /** Whether the entry is gone from the resume now; otherwise the user is told why not. */
  async deleteExpService(entry: PartJobEntry): Promise<boolean> {
    const send = async (): Promise<PracticeChange> => {
      await this.#learnIds();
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

  /** As the user has set it here, or else as the resume has it. */
  get hasLiveExperience(): boolean {
    return (this.#hasAnchorExperience ?? userResume.value?.hasAnchorExperience) === 1;
  }

  /** Whether the server has taken what the switch says; otherwise the user is told why not. */
  async setLiveExp(isOn: boolean): Promise<boolean> {
    const change = { hasAnchorExperience: isOn ? 1 : 0 };
    const send = async () => {
      await ResumeService.saveBaseUserInfo(change);
      this.#hasAnchorExperience = change.hasAnchorExperience;
      return change;
    };
    return (await saveAndTell(() => changeResume(change, send), this.page, { done: "" })) === "saved";
  }
}

/** Those that the server has, although its answer was lost, aren't added once more. */
async function add(entries: PartJobEntry[]): Promise<void> {
  for (const entry of entries) entry.known = entry.practice;
  const userSchoolPractices = JSON.stringify(entries.map(({ known }) => known));
  const isAdded = async () => {
    await userResume.load();
    return entries.every(({ saved }) => saved);
  };
  await changeForSure(() => ResumeService.savePartJobPractice({ userSchoolPractices }), isAdded);
}

function update(practice: UserSchoolPracticesBean): Promise<unknown> {
  const { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName } = practice;
  const form = { userSchoolPracticeId, practiceDesc, enterpriseName, startTime, endTime, positionName };
  return ResumeService.updatePartJobPractice(form);
}

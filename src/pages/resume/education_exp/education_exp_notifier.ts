import { AccountInfo } from "#bridge/account_info";
import { NotificationCenter } from "#bridge/notification_center";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import { changeForSure } from "#http/server_state";
import { type JsonMap, jsonToIntNullable, jsonToString } from "#json/json_safety";
import { type TimeSlot, timeSlotText, upToNow } from "#kit/picker/time_slot";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import { type OnSaved, UserEducationBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { hasAnswered, saveChecked } from "#profile/word_check";

/** The levels in the order of their chips. Of the schools of some the host has a list. */
export const educationLevels = [
  { label: "博士", code: "DOCTOR", hasSchoolList: true },
  { label: "硕士", code: "MASTER_DEGREE", hasSchoolList: true },
  { label: "本科", code: "UNDERGRADUATE", hasSchoolList: true },
  { label: "专科", code: "COLLEGE", hasSchoolList: true },
  { label: "高中/职高/技校", code: "HIGH_SCHOOL", hasSchoolList: false },
  { label: "其他", code: "OTHER", hasSchoolList: false },
];

const levelOf = (education: UserEducationBean | null) =>
  educationLevels.find(({ label }) => label === education?.educationType?.value);

/** The education entry as the user is editing it. */
export class EducationExpNotifier extends UKSafeChangeNotifier {
  selectedIndex: number;
  schoolName: string | null;
  /** Start year and month, end year and month. */
  schoolTime: readonly (string | null)[];
  isSavable: boolean;
  /** The school as the host's list has it, as long as its name is the one that is shown. */
  #listedSchool: { id: string; type: string } | null = null;

  /** Whether the server may have an entry that was sent as a new one, since its answer was lost. */
  #isInDoubt = false;

  constructor(
    private record: UserEducationBean | null,
    private readonly page: PageContext,
    private readonly onSaved: OnSaved,
  ) {
    super();
    const { educationType, schoolName = null, startYear, startMonth, endYear, endMonth } = record ?? {};
    this.selectedIndex = educationLevels.findIndex(({ label }) => label === educationType?.value);
    this.schoolName = schoolName;
    this.schoolTime = [startYear, startMonth, endYear === "-1" ? upToNow : endYear, endMonth].map(
      (part) => part ?? null,
    );
    this.isSavable = Boolean(educationType?.key);
  }

  init(): void {
    const takeSchool = (_: string, { schoolName, schoolId, schoolType }: JsonMap) => {
      const [name, id, type] = [schoolName, schoolId, schoolType].map(jsonToString);
      if (name && id) this.setSchool(name, { id, type: type ?? "" });
    };
    this.addRemover(NotificationCenter.addEventListener("select_school_callback", takeSchool));
  }

  get level() {
    return educationLevels[this.selectedIndex];
  }

  get timeText(): string {
    return timeSlotText(this.schoolTime);
  }

  setEducation(index: number): void {
    this.selectedIndex = index;
    this.#change();
  }

  /** Takes a school that the user has typed, or one from the host's list. */
  setSchool(name: string, listedSchool: { id: string; type: string } | null = null): void {
    this.schoolName = name;
    this.#listedSchool = listedSchool;
    this.#change();
  }

  setSchoolTime(time: TimeSlot): void {
    this.schoolTime = time;
    this.#change();
  }

  #change(): void {
    this.isSavable = this.level !== undefined;
    this.safetyNotifyListeners();
  }

  /** Whether the server has answered, be it with a refusal; otherwise the user can try again. */
  async save(): Promise<boolean> {
    const outcome = await saveChecked(String(this.schoolName), () => this.#send(), this.page);
    if (outcome === "saved") this.#tellOthers();
    else if (outcome === "lost") this.onSaved();
    return hasAnswered(outcome);
  }

  /** A resume has one entry: when the server has it by now, it is changed, and no second one added. */
  async #send(): Promise<void> {
    if (this.#isInDoubt) await this.#findSent();
    const form = this.formToSend();
    if (this.record) {
      await ResumeService.updateEducationInfo(form);
    } else {
      this.#isInDoubt = true;
      await changeForSure(
        () => ResumeService.saveEducationInfo(form),
        () => this.#findSent(),
      );
    }
  }

  async #findSent(): Promise<boolean> {
    this.record = (await ResumeService.getResumeDetail()).userEducation;
    return this.record !== null;
  }

  formToSend(): JsonMap {
    const { record, level, schoolName } = this;
    const [startYear, startMonth, endYear, endMonth] = this.schoolTime;
    const school = this.#school;
    return {
      startYear: jsonToIntNullable(startYear),
      startMonth: jsonToIntNullable(startMonth),
      endYear: endYear === upToNow || endYear === "" ? -1 : jsonToIntNullable(endYear),
      endMonth: endMonth === "" ? -1 : jsonToIntNullable(endMonth),
      schoolName,
      ...(record && { userEducationId: record.userEducationId }),
      schoolId: school.id,
      ...(level && { educationType: level.code }),
      ...(school.type && { schoolType: school.type }),
    };
  }

  /** A typed school has the id "0". One of the host's list stays that only under a level that has such a list. */
  get #school(): { id: string | number | null; type?: string } {
    const { record, level, schoolName } = this;
    const isTyped = !level?.hasSchoolList;
    const isUnchanged = schoolName === (record?.schoolName ?? null) && isTyped === !levelOf(record)?.hasSchoolList;
    if (!schoolName) return { id: null };
    if (!isTyped && this.#listedSchool) return this.#listedSchool;
    if (isUnchanged) return { id: record?.schoolId || "0" };
    return { id: "0", type: isTyped ? level?.code : undefined };
  }

  #tellOthers(): void {
    const { record, level } = this;
    const form = this.formToSend();
    const userEducation = UserEducationBean.fromJson({
      ...record,
      ...form,
      educationType: level ? { key: level.code, value: level.label } : record?.educationType,
      schoolType: form.schoolType ? { key: form.schoolType } : record?.schoolType,
    });
    this.onSaved({ userEducation });
    NotificationCenter.sendEvent("userResumeInfoDidChange");
    if (level) HostUserInfoPlugin.saveUserInfo(new AccountInfo({ schoolType: level.code }));
  }
}

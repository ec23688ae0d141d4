import { AccountInfo } from "#bridge/account_info";
import { NotificationCenter } from "#bridge/notification_center";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import { changeForSure } from "#http/server_state";
import { type Id, type JsonMap, jsonToIntNullable, jsonToString } from "#json/json_safety";
import { type TimeSlot, timeSlotText, upToNow } from "#kit/picker/time_slot";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { PageContext } from "#platform/page_context";
import { UserEducationBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { changeResume, userResume } from "#profile/user_resume";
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

interface Changes {
  level?: (typeof educationLevels)[number];
  schoolName?: string;
  schoolTime?: TimeSlot;
}

interface ListedSchool {
  id: string;
  type: string;
}

/** The education entry as the user is editing it: what he hasn't touched is as the resume has it. */
export class EducationExpNotifier extends UKSafeChangeNotifier {
  readonly #changes: Changes = {};
  /** The school as the host's list has it, as long as its name is the one that is shown. */
  #listedSchool: ListedSchool | null = null;
  /** Whether the server may have an entry that was sent as a new one, since its answer was lost. */
  #isInDoubt = false;

  constructor(private readonly page: PageContext) {
    super();
  }

  init(): void {
    const takeSchool = (_: string, { schoolName, schoolId, schoolType }: JsonMap) => {
      const [name, id, type] = [schoolName, schoolId, schoolType].map(jsonToString);
      if (name && id) this.setSchool(name, { id, type: type ?? "" });
    };
    this.addRemover(NotificationCenter.addEventListener("select_school_callback", takeSchool));
  }

  /** Null when the resume has none yet. */
  get #record(): UserEducationBean | null {
    return userResume.value?.userEducation ?? null;
  }

  get level() {
    return this.#changes.level ?? levelOf(this.#record);
  }

  get schoolName(): string | null {
    return this.#changes.schoolName ?? this.#record?.schoolName ?? null;
  }

  /** Start year and month, end year and month. */
  get schoolTime(): readonly (string | null)[] {
    const { startYear = null, startMonth = null, endYear = null, endMonth = null } = this.#record ?? {};
    return this.#changes.schoolTime ?? [startYear, startMonth, endYear === "-1" ? upToNow : endYear, endMonth];
  }

  get timeText(): string {
    return timeSlotText(this.schoolTime);
  }

  get isSavable(): boolean {
    const isTouched = Object.keys(this.#changes).length > 0;
    return isTouched ? this.level !== undefined : Boolean(this.#record?.educationType?.key);
  }

  setEducation(index: number): void {
    this.#change({ level: educationLevels[index] });
  }

  /** Takes a school that the user has typed, or one from the host's list. */
  setSchool(schoolName: string, listedSchool: ListedSchool | null = null): void {
    this.#listedSchool = listedSchool;
    this.#change({ schoolName });
  }

  setSchoolTime(schoolTime: TimeSlot): void {
    this.#change({ schoolTime });
  }

  #change(changes: Changes): void {
    Object.assign(this.#changes, changes);
    this.safetyNotifyListeners();
  }

  /** Whether the server has answered, be it with a refusal; otherwise the user can try again. */
  async save(): Promise<boolean> {
    const save = () => changeResume(this.formToSend(), () => this.#send());
    return hasAnswered(await saveChecked(String(this.schoolName), save, this.page));
  }

  /** A resume has one entry: when the server has it by now, it is changed, and no second one added. */
  async #send(): Promise<{ userEducation: UserEducationBean }> {
    if (this.#isInDoubt || this.#record?.userEducationId === null) await userResume.load();
    const form = this.formToSend();
    if (this.#record) {
      await ResumeService.updateEducationInfo(form);
    } else {
      this.#isInDoubt = true;
      await changeForSure(
        () => ResumeService.saveEducationInfo(form),
        async () => (await userResume.load()).userEducation !== null,
      );
    }
    const { level } = this;
    NotificationCenter.sendEvent("userResumeInfoDidChange");
    if (level) HostUserInfoPlugin.saveUserInfo(new AccountInfo({ schoolType: level.code }));
    return { userEducation: this.#entryOf(form) };
  }

  formToSend(): JsonMap {
    const { level, schoolName } = this;
    const record = this.#record;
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

  /** A school keeps its id with its name. Another has one from the host's list, as long as the level has such a list. */
  get #school(): { id: Id | null; type?: string } {
    const { level, schoolName } = this;
    const record = this.#record;
    if (!schoolName) return { id: null };
    if (level?.hasSchoolList && this.#listedSchool) return this.#listedSchool;
    if (schoolName === record?.schoolName) return { id: record.schoolId ?? "0" };
    return { id: "0", type: level?.hasSchoolList ? undefined : level?.code };
  }

  #entryOf(form: JsonMap): UserEducationBean {
    const { level } = this;
    const record = this.#record;
    return UserEducationBean.fromJson({
      ...record,
      ...form,
      educationType: level ? { key: level.code, value: level.label } : record?.educationType,
      schoolType: form.schoolType ? { key: form.schoolType } : record?.schoolType,
    });
  }
}

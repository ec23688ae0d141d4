import { RequestError } from "#http/request_error";
import { changeForSure } from "#http/server_state";
import { saveAndTell } from "#kit/form/save_and_tell";
import { SavingNotifier } from "#kit/form/saving_notifier";
import { UKToast } from "#kit/toast";
import type { PageContext } from "#platform/page_context";
import { UserCertificatesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { showInResume, userResume } from "#profile/user_resume";
import { type CertificateKind, certificateKinds } from "./certificate_kinds";

type Entries = readonly UserCertificatesBean[];

const savedEntries = (): Entries => userResume.value?.userCertificates ?? [];

const addFailureText = "添加失败，请稍后再试~";

/** The skills and certificates of the resume while the user adds and removes some. */
export class SkillCertificateNotifier extends SavingNotifier {
  /** What the user has made of them here; null while they are as the resume has them. */
  #changed: Entries | null = null;
  /** Whether the server may have more than these, since an answer was lost. */
  #isInDoubt = false;

  constructor(private readonly page: PageContext) {
    super();
  }

  init(): void {
    this.addRemover(userResume.addListener(() => this.safetyNotifyListeners()));
  }

  get entries(): Entries {
    return this.#changed ?? savedEntries();
  }

  /** The resume has it at once, also for a sheet that was opened since. */
  #change(edit: (entries: Entries) => Entries): void {
    this.#changed = edit(this.entries);
    showInResume({ userCertificates: [...edit(savedEntries())] });
  }

  entriesOf({ type }: CertificateKind): UserCertificatesBean[] {
    return this.entries.filter((entry) => entry.type === type);
  }

  /** Adds what the user found in the search, unless it was added before. */
  async addSkillCertificate({ userCertificateId, name, type }: UserCertificatesBean): Promise<void> {
    const kind = certificateKinds.find((other) => other.type === type);
    if (!kind) return;
    const isAdded = () => this.entriesOf(kind).some((entry) => entry.name === name);
    if (isAdded()) {
      UKToast.show("您已添加该项，无需重复添加！", this.page);
      return;
    }
    const lookUp = async () => {
      await userResume.load();
      this.#changed = null;
      return isAdded();
    };
    await this.save(name, async () => {
      const add = async () => {
        if (this.#isInDoubt && (await lookUp())) return;
        const send = () => ResumeService.addSkillCertificate({ userCertificateId, name, type });
        const added = await changeForSure(send, lookUp);
        if (added) this.#change((entries) => [new UserCertificatesBean({ ...added, type }), ...entries]);
        else if (!isAdded()) throw RequestError.lost();
      };
      const outcome = await saveAndTell(add, this.page, { done: "", refused: addFailureText, lost: addFailureText });
      this.#isInDoubt = outcome === "lost";
    });
  }

  async deleteSkillCertificate({ userCertificateId }: UserCertificatesBean): Promise<void> {
    const isOther = (other: UserCertificatesBean) => other.userCertificateId !== userCertificateId;
    const isGone = async () => {
      const { userCertificates } = await userResume.load();
      return userCertificates?.every(isOther) ?? true;
    };
    await this.save(userCertificateId, async () => {
      const remove = () => changeForSure(() => ResumeService.deleteSkillCertificate({ userCertificateId }), isGone);
      const outcome = await saveAndTell(remove, this.page, { done: "", refused: "删除失败" });
      if (outcome === "saved") this.#change((entries) => entries.filter(isOther));
    });
  }
}

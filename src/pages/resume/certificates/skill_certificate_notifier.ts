import { RequestError } from "#http/request_error";
import { changeForSure } from "#http/server_state";
import { saveAndTell } from "#kit/form/save_and_tell";
import { SavingNotifier } from "#kit/form/saving_notifier";
import { UKToast } from "#kit/toast";
import type { PageContext } from "#platform/page_context";
import { UserCertificatesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { userResume } from "#profile/user_resume";
import { type CertificateKind, certificateKinds } from "./certificate_kinds";

const addFailureText = "添加失败，请稍后再试~";

/** The skills and certificates of the resume while the user adds and removes some. */
export class SkillCertificateNotifier extends SavingNotifier {
  entries: readonly UserCertificatesBean[];
  /** Whether the server may have more than these, since an answer was lost. */
  #isInDoubt = false;

  constructor(
    userCertificates: readonly UserCertificatesBean[] | null,
    private readonly page: PageContext,
  ) {
    super();
    this.entries = userCertificates ?? [];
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
      this.entries = (await userResume.load()).userCertificates ?? [];
      return isAdded();
    };
    await this.save(name, async () => {
      const add = async () => {
        if (this.#isInDoubt && (await lookUp())) return;
        const send = () => ResumeService.addSkillCertificate({ userCertificateId, name, type });
        const added = await changeForSure(send, lookUp);
        if (added) this.entries = [new UserCertificatesBean({ ...added, type }), ...this.entries];
        else if (!isAdded()) throw RequestError.lost();
      };
      const outcome = await saveAndTell(add, this.page, { done: "", refused: addFailureText, lost: addFailureText });
      this.#isInDoubt = outcome === "lost";
    });
  }

  async deleteSkillCertificate(entry: UserCertificatesBean): Promise<void> {
    const { userCertificateId } = entry;
    const isGone = async () => {
      const { userCertificates } = await userResume.load();
      return !userCertificates?.some((other) => other.userCertificateId === userCertificateId);
    };
    await this.save(entry, async () => {
      const remove = () => changeForSure(() => ResumeService.deleteSkillCertificate({ userCertificateId }), isGone);
      const outcome = await saveAndTell(remove, this.page, { done: "", refused: "删除失败" });
      if (outcome === "saved") this.entries = this.entries.filter((other) => other !== entry);
    });
  }
}

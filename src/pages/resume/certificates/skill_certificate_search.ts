import { Known } from "#kit/known";
import type { Remover } from "#platform/change_notifier";
import type { UserCertificatesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import type { CertificateKind } from "./certificate_kinds";

/** After this pause, in ms, what an input method still holds is searched too: many keyboards compose English words. */
const typingPause = 800;

/** Skills or certificates that the server knows under the text that the user is typing. */
export class SkillCertificateSearch extends Known<readonly UserCertificatesBean[]> {
  #name = "";
  #stopPause: Remover = () => {};

  constructor({ type }: CertificateKind) {
    const search = async () => {
      try {
        return (await ResumeService.searchSkillCertificate({ name: this.#name, type })) ?? [];
      } catch (error) {
        if (this.value?.length === 0) this.value = undefined; // that there is nothing was said of another text
        throw error;
      }
    };
    super(search, { isOfUser: false });
  }

  searchTyped(name: string, isComposing: boolean): void {
    this.#stopPause();
    const search = () => {
      this.#name = name;
      void this.refresh();
    };
    if (isComposing) this.#stopPause = this.addTimeout(search, typingPause);
    else search();
  }
}

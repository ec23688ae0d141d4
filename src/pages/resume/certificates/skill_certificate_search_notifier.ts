import { userMessageOf } from "#http/request_error";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { UserCertificatesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import type { CertificateKind } from "./certificate_kinds";

/** After this pause, in ms, what an input method still holds is searched too: many keyboards compose English words. */
const typingPause = 800;

/** Skills or certificates that the server knows under the text that the user is typing. */
export class SkillCertificateSearchNotifier extends UKSafeChangeNotifier {
  /** Those of the last search that was answered. */
  searchResults: readonly UserCertificatesBean[] = [];
  state: "loading" | "loaded" | "failed" = "loading";
  #name = "";
  #stopWaiting: Remover = () => {};

  constructor(
    private readonly kind: CertificateKind,
    private readonly page: PageContext,
  ) {
    super();
  }

  init(): void {
    void this.searchSkillCertificate("");
  }

  searchTyped(name: string, isComposing: boolean): void {
    this.#stopWaiting();
    if (isComposing) this.#stopWaiting = this.addTimeout(() => this.searchSkillCertificate(name), typingPause);
    else void this.searchSkillCertificate(name);
  }

  async searchSkillCertificate(name: string): Promise<void> {
    this.#name = name;
    const isNewest = this.beginLoad();
    try {
      const results = (await ResumeService.searchSkillCertificate({ name, type: this.kind.type })) ?? [];
      if (!isNewest()) return;
      this.searchResults = results;
      this.state = "loaded";
    } catch (error) {
      reportError(error);
      if (!isNewest()) return;
      this.state = "failed";
      UKToast.show(userMessageOf(error), this.page);
    }
    this.safetyNotifyListeners();
  }

  retry(): void {
    this.state = "loading";
    this.safetyNotifyListeners();
    void this.searchSkillCertificate(this.#name);
  }
}

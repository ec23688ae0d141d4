/*
 * Checks that SkillCertificateSearchNotifier keeps the results of its newest search when the
 * answers arrive in the wrong order.
 */
import { expect, test, vi } from "vitest";
import { PageContext } from "#platform/page_context";
import { UserCertificatesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { certificateKinds } from "./certificate_kinds";
import { SkillCertificateSearchNotifier } from "./skill_certificate_search_notifier";

test("the answer of an older text doesn't replace that of a newer one", async () => {
  // Holds back the answer to each name until the test calls its entry.
  const answers = new Map<unknown, () => void>();
  vi.spyOn(ResumeService, "searchSkillCertificate").mockImplementation((form) => {
    const { name } = form as { name: string };
    return new Promise((resolve) => answers.set(name, () => resolve([new UserCertificatesBean({ name })])));
  });
  const search = new SkillCertificateSearchNotifier(certificateKinds[0], new PageContext("1", "", null));
  // Both searches have begun before either is answered, so "PS" is the newest.
  const searches = ["P", "PS"].map((name) => search.searchSkillCertificate(name));
  answers.get("PS")?.();
  answers.get("P")?.();
  // The search for "P" completes as well, but returns before it touches searchResults, because
  // isNewest is false for it by then.
  await Promise.all(searches);
  expect(search.searchResults.map(({ name }) => name)).toEqual(["PS"]);
});

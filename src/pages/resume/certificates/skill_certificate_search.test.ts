/*
 * Tests SkillCertificateSearch against a mocked ResumeService: which answer counts when searches
 * overlap, and what a failed search leaves of an earlier empty result.
 */
import { expect, test, vi } from "vitest";
import { UserCertificatesBean } from "#profile/records";
import { ResumeService } from "#profile/service";
import { certificateKinds } from "./certificate_kinds";
import { SkillCertificateSearch } from "./skill_certificate_search";

test("the answer of an older text doesn't replace that of a newer one", async () => {
  // Keyed by the searched name; calling an entry answers that request, so the test decides the
  // order of the answers.
  const answers = new Map<unknown, () => void>();
  vi.spyOn(ResumeService, "searchSkillCertificate").mockImplementation((form) => {
    const { name } = form as { name: string };
    return new Promise((resolve) => answers.set(name, () => resolve([new UserCertificatesBean({ name })])));
  });
  const search = new SkillCertificateSearch(certificateKinds[0]);
  for (const name of ["P", "PS"]) search.searchTyped(name, false);
  // The newer text is answered first, so the late answer to "P" would win if the order of arrival
  // counted.
  for (const name of ["PS", "P"]) answers.get(name)?.();
  // searchTyped hands back no promise to wait for; a timer fires only after the pending promise
  // callbacks have run.
  await new Promise((resolve) => setTimeout(resolve));
  expect(search.value?.map(({ name }) => name)).toEqual(["PS"]);
});

test("that nothing was found isn't said of a text whose answer is lost", async () => {
  // The first search finds nothing and the second fails, which is the case in which the search
  // clears its empty list before it throws the error on.
  vi.spyOn(ResumeService, "searchSkillCertificate").mockResolvedValueOnce([]).mockRejectedValueOnce(new Error("lost"));
  const search = new SkillCertificateSearch(certificateKinds[0]);
  await search.refresh();
  expect(search.value).toEqual([]);
  await search.refresh();
  expect(search).toMatchObject({ value: undefined, hasFailed: true });
  search.dispose();
});

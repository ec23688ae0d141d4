import type { AccountInfo } from "#bridge/account_info";

/** Undefined as long as it isn't known, null when the server has none. */
type Account = AccountInfo | null | undefined;

/** Whether nothing is missing that employers ask for first. The sex "OTHER" means that the user never gave it. */
export function isBaseInfoComplete(account: Account): boolean {
  if (!account?.sex || account.sex.key === "OTHER") return false;
  return account.name !== null && account.birthday !== null && account.professionName !== null;
}

/** A dash as long as it isn't known. */
export function nameOf(account: Account): string {
  return account === undefined ? "–" : account?.name || account?.displayName || "Nobbin";
}

/** "学生党 浙江大学 20岁", as far as it is known. */
export function descriptionOf(account: Account): string {
  if (!account) return account === null ? "" : "–";
  const { professionName, schoolName, age } = account;
  return [professionName, schoolName, age !== null && `${age}岁`].filter(Boolean).join(" ");
}

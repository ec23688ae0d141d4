import type { AccountInfo } from "#bridge/account_info";

/** Whether nothing is missing that employers ask for first. The sex "OTHER" means that the user never gave it. */
export function isBaseInfoComplete(account: AccountInfo | undefined): boolean {
  if (!account?.sex || account.sex.key === "OTHER") return false;
  return account.name !== null && account.birthday !== null && account.professionName !== null;
}

/** A dash as long as it isn't known. */
export function nameOf(account: AccountInfo | undefined): string {
  return account ? account.name || account.displayName || "Nobbin" : "–";
}

/** "学生党 浙江大学 20岁", as far as it is known. */
export function descriptionOf(account: AccountInfo | undefined): string {
  if (!account) return "–";
  const { professionName, schoolName, age } = account;
  return [professionName, schoolName, age !== null && `${age}岁`].filter(Boolean).join(" ");
}

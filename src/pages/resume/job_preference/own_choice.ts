import { StringColumnAlertPicker } from "#kit/picker/string_column_alert_picker";
import type { PageContext } from "#platform/page_context";
import { askForText } from "#profile/word_check";
import { groupIds } from "./preference_groups";

type AskForChoice = (page: PageContext) => Promise<string | undefined>;

const askForShortText =
  (title: string, subject: string): AskForChoice =>
  (page) =>
    askForText({ title, subject, maxLength: 6 }, page);

async function askForSalary(page: PageContext): Promise<string | undefined> {
  const chosen = await StringColumnAlertPicker.showBuildPicker(page);
  if (!chosen) return undefined;
  const [min, max] = chosen;
  return min === "面议" ? min : `${min}-${max}元/天`;
}

/** How the user names a choice of their own, by the id of the preference group. */
export const askForOwnChoice: Readonly<Record<string, AskForChoice>> = {
  [groupIds.industry]: askForShortText("添加行业职位", "行业职位"),
  [groupIds.salary]: askForSalary,
  [groupIds.hours]: askForShortText("添加兼职时间", "兼职时间"),
};

import type { PageContext } from "../../../platform/page_context";
import { showInputAlert } from "../input_alert/input_alert_view";
import { groupIds } from "./preference_groups";
import { StringColumnAlertPicker } from "./string_column_alert_picker";

type AskForChoice = (page: PageContext) => Promise<string | undefined>;

const askForText =
  (title: string, subject: string): AskForChoice =>
  (page) =>
    showInputAlert({ title, subject, maxLength: 6 }, page);

async function askForSalary(page: PageContext): Promise<string | undefined> {
  const chosen = await StringColumnAlertPicker.showBuildPicker(page);
  if (!chosen) return undefined;
  const [min, max] = chosen;
  return min === "面议" ? min : `${min}-${max}元/天`;
}

/** How the user names a choice of their own, by the id of the preference group. */
export const askForOwnChoice: Readonly<Record<string, AskForChoice>> = {
  [groupIds.industry]: askForText("添加行业职位", "行业职位"),
  [groupIds.salary]: askForSalary,
  [groupIds.hours]: askForText("添加兼职时间", "兼职时间"),
};

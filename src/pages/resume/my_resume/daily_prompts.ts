import { AccountInfo } from "#bridge/account_info";
import { fetchModule, ModuleParam } from "#http/module_api";
import { isNotedToday, noteToday } from "#kit/day_notes";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import { authorization } from "#profile/cloud_resume/authorization";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import { showSyncResumeConfirmDialog } from "#profile/cloud_resume/sync_resume_confirm_dialog";
import type { DiffResumeEntity, MyResumeDetailEntity } from "#profile/records";
import { ResumeService } from "#profile/service";
import { userResume } from "#profile/user_resume";
import { resumeSheets } from "./resume_sheets";

/** Where the host keeps the day on which a prompt was shown last. */
const baseInfoDay = "baseInfoDialogTime";
const differencesDay = "diffInfoConfirmDialogTime";

const delay = 500;
const accountGroup = 1196;

/**
 * What the resume page asks for by itself, each at most once a day: the basic information as long as it is
 * incomplete, and whether to take over what the cloud resume says differently. The second waits for its own visit.
 */
export async function showDailyPrompts(page: PageContext): Promise<void> {
  await authorization.current().catch(reportError); // so that who has authorised it isn't offered the cloud resume
  if (!isBaseInfoComplete(await userResume.current()) && !(await isNotedToday(baseInfoDay))) {
    const showAlert = await resumeSheets.baseInformation.load();
    await prompt(baseInfoDay, page, () => showAlert(page, { cloudResumeScene: cloudResumeScenes.promptOfTheDay }));
    return;
  }
  const seSameDiffList = await findDifferences();
  if (!seSameDiffList?.length || (await isNotedToday(differencesDay))) return;
  const options = {
    seSameDiffList,
    onClose: () => userResume.refresh(),
    closePositionId: "822318601679",
    confirmPositionId: "822318601677",
    confirmAllPositionId: "822318601678",
  };
  await prompt(differencesDay, page, () => showSyncResumeConfirmDialog(options, page));
}

/** A resume without any word on the sex is complete: only "OTHER" says that the user never gave it. */
function isBaseInfoComplete({ name, sex, age, professionName }: MyResumeDetailEntity): boolean {
  return Boolean(name) && sex?.key !== "OTHER" && age !== null && Boolean(professionName);
}

/** What the cloud resume says differently, for users who have authorised it and are the person that it names. */
async function findDifferences(): Promise<DiffResumeEntity[] | null> {
  const account = await fetchModule(new ModuleParam(accountGroup, AccountInfo));
  if (account?.userZmxyVO?.status !== 1) return null;
  const data = await ResumeService.getDiffResumeData();
  return data?.isSame === true ? data.seSameDiffList : null;
}

async function prompt(dayKey: string, page: PageContext, show: () => Promise<unknown>): Promise<void> {
  await wait(delay);
  noteToday(dayKey);
  const isFree = page.isInView && !page.overlay.takesBack; // not elsewhere, nor busy with a sheet
  if (isFree) await show();
}

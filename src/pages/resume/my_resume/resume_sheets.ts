import { spareTime } from "#platform/lazy_code";
import { LazySheet } from "./lazy_sheet";

/** What opens when the user taps a part of the resume. */
export const resumeSheets = {
  baseInformation: new LazySheet(
    async () => (await import("../base_info/resume_base_information_alert_view")).showBaseInformationAlert,
  ),
  pictures: new LazySheet(
    async () => (await import("#profile/pictures/picture_select_dialog")).showPictureSelectDialog,
  ),
  partJobExperience: new LazySheet(
    async () => (await import("../part_job_exp/part_job_exp_dialog")).showPartJobExpDialog,
  ),
  education: new LazySheet(async () => (await import("../education_exp/education_exp_dialog")).showEducationExpDialog),
  skillCertificates: new LazySheet(
    async () => (await import("../certificates/skill_certificate_dialog")).showSkillCertificateDialog,
  ),
  contacts: new LazySheet(async () => (await import("../contact_info/contact_info_dialog")).showContactInfoDialog),
};

/** Loads the code of all sheets one after the other, each when the phone has nothing better to do. */
export async function prefetchSheets(): Promise<void> {
  for (const sheet of Object.values(resumeSheets)) {
    await spareTime();
    await sheet.load().catch(() => {}); // it will be tried again when the sheet is opened
  }
}

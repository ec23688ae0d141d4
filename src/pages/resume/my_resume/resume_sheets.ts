import { idle } from "../../../platform/lazy_code";
import type { UserCertificatesBean, UserEducationBean, UserImagesBean, UserSchoolPracticesBean } from "../records";
import { LazySheet, type ShowSheet } from "./lazy_sheet";

export interface PictureSelectOptions {
  headImg: string | null;
  /** The resume's own list: the sheet works on it. */
  userImages: UserImagesBean[];
  /** Runs whenever the sheet closes. */
  onClose: () => void;
}

export interface PartJobExpOptions {
  /** The entry to edit; without it the user adds one. */
  practice?: UserSchoolPracticesBean;
  /** How many entries there are. */
  length: number;
  hasLiveExperience: boolean;
  onSaved: () => void;
}

export interface EducationExpOptions {
  education: UserEducationBean | null;
  onSaved: () => void;
}

export interface SkillCertificateOptions {
  userCertificates: UserCertificatesBean[] | null;
  /** Runs whenever the sheet closes. */
  onClose: () => void;
}

export interface ContactInfoOptions {
  email: string | null;
  wechat: string | null;
  qq: string | null;
  mobile: string | null;
  onSaved: () => void;
}

const sheet = <Options>(fetchShow: () => Promise<ShowSheet<Options>>) => new LazySheet(fetchShow);

/** What opens when the user taps a part of the resume. */
export const resumeSheets = {
  baseInformation: sheet(() =>
    import("../base_info/resume_base_information_alert_view").then((module) => module.showBaseInformationAlert),
  ),
  pictures: sheet<PictureSelectOptions>(() =>
    import("../pictures/picture_select_dialog").then((module) => module.showPictureSelectDialog),
  ),
  partJobExperience: sheet<PartJobExpOptions>(() =>
    import("../part_job_exp/part_job_exp_dialog").then((module) => module.showPartJobExpDialog),
  ),
  education: sheet<EducationExpOptions>(() =>
    import("../education_exp/education_exp_dialog").then((module) => module.showEducationExpDialog),
  ),
  skillCertificates: sheet<SkillCertificateOptions>(() =>
    import("../certificates/skill_certificate_dialog").then((module) => module.showSkillCertificateDialog),
  ),
  contacts: sheet<ContactInfoOptions>(() =>
    import("../contact_info/contact_info_dialog").then((module) => module.showContactInfoDialog),
  ),
};

/** Loads the code of all sheets one after the other, each when the phone has nothing better to do. */
export async function prefetchSheets(): Promise<void> {
  for (const sheet of Object.values(resumeSheets)) {
    await idle();
    await sheet.load().catch(() => {}); // it will be tried again when the sheet is opened
  }
}

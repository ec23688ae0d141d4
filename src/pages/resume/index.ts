/** What other pages use of the resume. */
export {
  getAuthorizeStatus,
  getCloudResume,
  showIdentityDialog,
  startCloudResumeAuthorization,
} from "./cloud_resume/cloud_resume";
export { showSyncResumeConfirmDialog } from "./cloud_resume/sync_resume_confirm_dialog";
export * from "./records";
export { ResumeService } from "./service";
export { CustomizeSwitchButton } from "./sheet/customize_switch_button";
export { FinishedButton } from "./sheet/finished_button";
export { type TagModel, TagView } from "./tags/tag_view";
export { passesWordCheck } from "./word_check";

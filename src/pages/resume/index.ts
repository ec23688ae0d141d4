/** What other pages use of the resume. */
export {
  getAuthorizeStatus,
  getCloudResume,
  startCloudResumeAuthorization,
} from "./cloud_resume/cloud_resume";
export { CloudResumeSync } from "./cloud_resume/cloud_resume_sync";
export { PicturePicker } from "./pictures/picture_picker";
export { showPicturePreviewDialog } from "./pictures/picture_preview_dialog";
export { PictureSelectNotifier } from "./pictures/picture_select_notifier";
export * from "./records";
export { ResumeService } from "./service";
export { CustomizeSwitchButton } from "./sheet/customize_switch_button";
export { FinishedButton } from "./sheet/finished_button";
export { MinePreferenceAlertTagContentView } from "./tags/mine_preference_alert_tag_content_view";
export { MinePreferenceAlertTagViewModel } from "./tags/mine_preference_alert_tag_view_model";
export { type TagModel, TagView } from "./tags/tag_view";
export { passesWordCheck } from "./word_check";

import { AccountInfo } from "#bridge/account_info";
import { NotificationCenter } from "#bridge/notification_center";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import type { SaveOutcome } from "#kit/form/save_and_tell";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { UKToast } from "#kit/toast";
import { UKDialog } from "#kit/uk_dialog";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import { openCertificationToModifyBaseInfo } from "#profile/cloud_resume/cloud_resume";
import { CloudResumeSync } from "#profile/cloud_resume/cloud_resume_sync";
import { PicturePicker } from "#profile/pictures/picture_picker";
import { saveAvatar } from "#profile/pictures/save_avatar";
import { MyResumeDetailEntity } from "#profile/records";
import { ResumeService } from "#profile/service";
import { trackChoice } from "#profile/tags/track_choice";
import { changeResume, userResume } from "#profile/user_resume";
import { askForText, saveChecked } from "#profile/word_check";
import { BaseInformationForm } from "./base_information_form";
import { packupProfessionTagModel, selectProfession } from "./profession_tags";
import { getSexKeyValue } from "./sex_table";

export interface BaseInformationAlertOptions {
  /** What the opener knows, for as long as the resume itself isn't known. */
  resume?: MyResumeDetailEntity;
  /** Whether the opener knows that the user has authorised the cloud resume. */
  isAuthorize?: boolean;
  /** Tells the host which screen an authorisation starts from. */
  cloudResumeScene: number;
}

/** The user reads that it is saved before the alert closes. */
const closingDelay = 1000;

export class ResumeBaseInformationAlertProvider extends UKSafeChangeNotifier {
  readonly form = new BaseInformationForm(() => this.resume);
  readonly professionTags = packupProfessionTagModel(() => this.popAddAlert());
  readonly avatarPicker: PicturePicker;
  readonly cloudResume: CloudResumeSync;

  constructor(
    readonly options: BaseInformationAlertOptions,
    private readonly page: PageContext,
  ) {
    super();
    this.avatarPicker = new PicturePicker(page, ([picture], isSelectHeader) => {
      if (isSelectHeader !== false && picture?.imageMax) void saveAvatar(picture.imageMax, page);
    });
    this.cloudResume = new CloudResumeSync(page, {
      inStepText: "信息同步成功",
      onChanged: () => this.#takeNews(),
    });
    this.#update();
  }

  init(): void {
    for (const part of [this.avatarPicker, this.cloudResume]) {
      part.init();
      this.addRemover(() => part.dispose());
    }
    this.addRemover(userResume.follow(this.page));
    this.addRemover(userResume.addListener(() => this.#update()));
    this.addRemover(NotificationCenter.addEventListener("realNameAuthSuccess", () => this.#takeNews()));
  }

  get resume(): MyResumeDetailEntity {
    return userResume.value ?? this.options.resume ?? new MyResumeDetailEntity();
  }

  async #takeNews(): Promise<void> {
    const { known } = this.form;
    await userResume.load().catch(reportError);
    this.form.takeNews(known);
    this.#update();
  }

  #update(): void {
    selectProfession(this.professionTags, this.form.values.professionName);
    this.safetyNotifyListeners();
  }

  change(changes: Parameters<BaseInformationForm["change"]>[0]): void {
    this.form.change(changes);
    this.#update();
  }

  updateName(name: string, isComposing = false): void {
    if (!name && !isComposing) UKToast.show("姓名不能为空", this.page);
    this.change({ name });
  }

  /** Chooses the identity at this index, or none when it was chosen already. */
  updateProfessionName(index: number): void {
    const tag = this.professionTags[index];
    if (!tag) return;
    if (tag.onTap) {
      tag.onTap();
      return;
    }
    this.change({ professionName: tag.selected ? "" : tag.title });
    trackChoice(tag, index);
  }

  async popAddAlert(): Promise<void> {
    const question = { title: "自定义职业", subject: "职业名称", maxLength: 6 };
    const title = await askForText(question, this.page);
    if (!title) return;
    const isKnown = this.professionTags.some((tag) => tag.title === title);
    if (isKnown) UKToast.show(`已经存在${title}`, this.page);
    else this.change({ professionName: title });
  }

  /**
   * Whether a name, sex or birthday may be edited here: only as long as the server has none. Otherwise the user is
   * told the way to change it.
   */
  checkEditable(field: "name" | "sexIndex" | "birthday"): boolean {
    if (!this.form.isSettled(field)) return true;
    const { authResidueTime, authResiduePrompt } = this.resume;
    const message = authResiduePrompt ?? this.options.resume?.authResiduePrompt;
    const alert = authResidueTime
      ? {
          title: "是否确认修改基础信息",
          message,
          confirmTitle: "确定",
          cancelTitle: "取消",
          onConfirm: () => openCertificationToModifyBaseInfo(this.page),
        }
      : { title: "更新信息提示", message, confirmTitle: "知道了" };
    UKDialog.show(alert, this.page);
    return false;
  }

  /** Checks and saves the form. Gives what came of it once the server has taken it, else false. */
  async checkBaseInfoChange(): Promise<SaveOutcome | false> {
    const { form, page } = this;
    if (!form.isComplete) {
      UKToast.show("请填写完整基本信息~", page);
      return false;
    }
    const texts = {
      isCovered: true,
      lost: "保存失败",
      showRefusal: (message: string) => UKDialog.show({ title: "更新信息提示", message, confirmTitle: "知道了" }, page),
    };
    const save = () => changeResume(form.values, () => this.#send());
    const outcome = await saveChecked(form.values.name, save, page, texts);
    if (outcome === "saved") await wait(closingDelay);
    return (outcome === "saved" || outcome === "left") && outcome;
  }

  async #send(): Promise<Partial<MyResumeDetailEntity>> {
    const { name, sexIndex, birthday, professionName, isAnonym } = this.form.values;
    const sex = getSexKeyValue(sexIndex);
    const anonymity = this.resume.anonymSwitch && { isAnonym };
    await ResumeService.saveBaseUserInfo({
      sex: sex.key,
      name,
      birthday,
      professionName,
      profession: this.professionTags.find(({ title }) => title === professionName)?.answerId ?? "",
      ...(userResume.value && { headImg: userResume.value.headImg ?? "" }), // an avatar that isn't known must not go
      ...anonymity,
    });
    NotificationCenter.sendEvent("userResumeInfoDidChange");
    HostUserInfoPlugin.saveUserInfo(new AccountInfo({ name, sex }));
    return { name, sex, birthday, professionName, ...anonymity };
  }
}

import { AccountInfo } from "#bridge/account_info";
import { NotificationCenter } from "#bridge/notification_center";
import { HostUserInfoPlugin } from "#bridge/user_plugins";
import type { JsonMap } from "#json/json_safety";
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
import type { MyResumeDetailEntity, OnSaved } from "#profile/records";
import { ResumeService } from "#profile/service";
import { trackChoice } from "#profile/tags/track_choice";
import { askForText, saveChecked } from "#profile/word_check";
import { BaseInformationForm } from "./base_information_form";
import { packupProfessionTagModel, selectProfession } from "./profession_tags";
import { getSexKeyValue } from "./sex_table";

export interface BaseInformationAlertOptions {
  /** What the opener knows of the resume; the alert fetches the newest at once. */
  resume: MyResumeDetailEntity;
  /** Whether the user has authorised the cloud resume. */
  isAuthorize: boolean;
  /** Tells the host which screen an authorisation starts from. */
  cloudResumeScene: number;
  onSaved?: OnSaved;
}

/** The user reads that it is saved before the alert closes. */
const closingDelay = 1000;

export class ResumeBaseInformationAlertProvider extends UKSafeChangeNotifier {
  readonly form = new BaseInformationForm();
  readonly professionTags = packupProfessionTagModel(() => this.popAddAlert());
  readonly avatarPicker: PicturePicker;
  readonly cloudResume: CloudResumeSync;
  authResume = false;
  /** How often name, sex and birthday may still be changed once they are given. */
  authResidueTime = 0;
  authResiduePrompt: string | null = null;
  anonymSwitch = false;
  /** Null until it is known: a save must not take away an avatar that was never fetched. */
  headImg: string | null = null;
  headImgIsEmpty = true;

  constructor(
    readonly options: BaseInformationAlertOptions,
    private readonly page: PageContext,
  ) {
    super();
    this.avatarPicker = new PicturePicker(page, ([picture], isSelectHeader) => {
      if (isSelectHeader !== false) void this.setHeadImg(picture?.imageMax);
    });
    this.cloudResume = new CloudResumeSync(page, {
      isAuthorize: options.isAuthorize,
      inStepText: "信息同步成功",
      onChanged: () => this.#takeSync(),
    });
    this.#fill(options.resume);
  }

  init(): void {
    for (const part of [this.avatarPicker, this.cloudResume]) {
      part.init();
      this.addRemover(() => part.dispose());
    }
    const reload = () => void this.requestResumeDetail({ hasNewIdentity: true });
    this.addRemover(NotificationCenter.addEventListener("realNameAuthSuccess", reload));
    void this.requestResumeDetail();
  }

  async setHeadImg(url: string | null | undefined): Promise<void> {
    const isNewest = this.beginLoad("avatar");
    if (!url || !(await saveAvatar(url, this.page)) || !isNewest()) return;
    this.headImg = url;
    this.headImgIsEmpty = false;
    this.safetyNotifyListeners();
    this.options.onSaved?.({ headImg: url, headImgIsEmpty: false });
    void this.requestResumeDetail();
  }

  #takeSync(): void {
    void this.requestResumeDetail({ hasNewIdentity: true });
    this.options.onSaved?.();
  }

  async requestResumeDetail({ hasNewIdentity = false } = {}): Promise<void> {
    const isNewest = this.beginLoad();
    try {
      const data = await ResumeService.getResumeDetail();
      if (!isNewest()) return;
      this.#fill(data, hasNewIdentity);
      this.headImg = data.headImg ?? "";
      this.safetyNotifyListeners();
    } catch (error) {
      reportError(error); // the form works without it
    }
  }

  #fill(resume: MyResumeDetailEntity, hasNewIdentity = false): void {
    this.form.fill(resume, hasNewIdentity);
    selectProfession(this.professionTags, this.form.values.professionName);
    this.authResume = resume.authResume ?? false;
    this.authResidueTime = resume.authResidueTime ?? 0;
    this.authResiduePrompt = resume.authResiduePrompt ?? this.authResiduePrompt;
    this.anonymSwitch = resume.anonymSwitch ?? false;
    this.headImgIsEmpty = resume.headImgIsEmpty ?? true;
    this.headImg = resume.headImg;
  }

  updateName(text: string, isComposing = false): void {
    if (!text && !isComposing) UKToast.show("姓名不能为空", this.page);
    this.form.values.name = text;
    this.safetyNotifyListeners();
  }

  updateSex(index: number): void {
    this.form.values.sexIndex = index;
    this.safetyNotifyListeners();
  }

  updateBirthday(text: string): void {
    this.form.values.birthday = text;
    this.safetyNotifyListeners();
  }

  updateAnonym(isOn: boolean): void {
    this.form.values.isAnonym = isOn ? 1 : 0;
    this.safetyNotifyListeners();
  }

  /** Chooses the identity at this index, or none when it was chosen already. */
  updateProfessionName(index: number): void {
    const tag = this.professionTags[index];
    if (!tag) return;
    if (tag.onTap) {
      tag.onTap();
      return;
    }
    this.#chooseProfession(tag.selected ? "" : tag.title);
    trackChoice(tag, index);
  }

  #chooseProfession(title: string): void {
    this.form.values.professionName = title;
    selectProfession(this.professionTags, title);
    this.safetyNotifyListeners();
  }

  async popAddAlert(): Promise<void> {
    const question = { title: "自定义职业", subject: "职业名称", maxLength: 6 };
    const title = await askForText(question, this.page);
    if (!title) return;
    const isKnown = this.professionTags.some((tag) => tag.title === title);
    if (isKnown) UKToast.show(`已经存在${title}`, this.page);
    else this.#chooseProfession(title);
  }

  /**
   * Whether a name, sex or birthday may be edited here: only as long as the server has none. Otherwise the user is
   * told the way to change it.
   */
  checkEditable(field: "name" | "sexIndex" | "birthday"): boolean {
    if (!this.form.isSettled(field)) return true;
    const message = this.authResiduePrompt;
    const alert =
      this.authResidueTime === 0
        ? { title: "更新信息提示", message, confirmTitle: "知道了" }
        : {
            title: "是否确认修改基础信息",
            message,
            confirmTitle: "确定",
            cancelTitle: "取消",
            onConfirm: () => openCertificationToModifyBaseInfo(this.page),
          };
    UKDialog.show(alert, this.page);
    return false;
  }

  /** Checks and saves the form, and tells whether the server has taken it. */
  async checkBaseInfoChange(): Promise<boolean> {
    const { form, page } = this;
    if (!form.isComplete) {
      UKToast.show("请填写完整基本信息~", page);
      return false;
    }
    const { name, sexIndex, birthday, professionName, isAnonym } = form.values;
    const sex = getSexKeyValue(sexIndex);
    const save = async () => {
      await ResumeService.saveBaseUserInfo(this.#formToSend());
      NotificationCenter.sendEvent("userResumeInfoDidChange");
      HostUserInfoPlugin.saveUserInfo(new AccountInfo({ name, sex }));
      this.options.onSaved?.({ name, sex, birthday, professionName, ...(this.anonymSwitch && { isAnonym }) });
    };
    const texts = {
      isCovered: true,
      lost: "保存失败",
      showRefusal: (message: string) => UKDialog.show({ title: "更新信息提示", message, confirmTitle: "知道了" }, page),
    };
    const outcome = await saveChecked(name, save, page, texts);
    if (outcome === "saved") await wait(closingDelay);
    if (outcome === "lost") this.options.onSaved?.();
    return outcome === "saved";
  }

  #formToSend(): JsonMap {
    const { professionName, isAnonym } = this.form.values;
    return {
      ...this.form.toJson(),
      profession: this.professionTags.find(({ title }) => title === professionName)?.answerId ?? "",
      ...(this.headImg !== null && { headImg: this.headImg }),
      ...(this.anonymSwitch && { isAnonym }),
    };
  }
}

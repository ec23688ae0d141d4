import { fetchModule, ModuleParam } from "#http/module_api";
import { DialogUtil } from "#kit/dialog_util";
import { reportError } from "#platform/errors";
import { aMoment, atMost, wait } from "#platform/time";
import { userResume } from "#profile/user_resume";
import { ApplySwitchEntity } from "../records";
import { ApplyResultTitleView } from "./apply_result_title_view";
import { ConnectImmediatelyDialog } from "./connect_immediately_dialog";
import { FollowUps } from "./follow_ups";
import { contactWays } from "./merchant_contact";
import { SuccessTitle } from "./success_title";

const switchesGroup = 1178;
const online = 1;

/** Time for the page to be seen before something comes up over it. */
const popUpDelay = 50;

/** What the views around the contact button say. */
export interface ContactTexts {
  /** Stands above the countdown. */
  hint?: string;
  countdown: string;
  button: string;
  /** The bubble at the button; none when empty. */
  tip: string;
}

/** The outcome of an ordinary application. */
export class ApplyResultTitleVm extends SuccessTitle {
  readonly followUps = new FollowUps(this.resultEntity, this.page);
  #firstLoad: Promise<void> | null = null;
  #helperQuery: Promise<unknown> | null = null;

  /** Whether the job is done online: then the user is urged to contact the employer within minutes. */
  get isOnline(): boolean {
    return this.resultEntity.mode === online;
  }

  get texts(): ContactTexts {
    return { countdown: "直聊倒计时", button: this.contact.getContactText(), tip: this.refundTip };
  }

  protected get refundTip(): string {
    const refundText = this.resultEntity.contactWay === contactWays.chat ? null : this.contact.getRefundText();
    return refundText ?? "报名成功率+41%";
  }

  override load(): Promise<void> {
    const load = this.#loadAll();
    this.#firstLoad ??= load;
    return load;
  }

  /** Which further steps there are is known before the jobs below them come, if it can be. */
  async #loadAll(): Promise<void> {
    this.#helperQuery = this.followUps.helper.refresh();
    const steps = Promise.all([this.#loadSwitches(), this.#helperQuery, userResume.refresh()]);
    try {
      await super.load();
    } finally {
      await atMost(aMoment, steps);
    }
  }

  async #loadSwitches(): Promise<void> {
    const { resultEntity } = this;
    const param = new ModuleParam(switchesGroup, ApplySwitchEntity, { partJobId: resultEntity.mainPartJobId });
    const switches = await fetchModule(param).catch(reportError);
    if (switches !== undefined) {
      resultEntity.successStyle = switches?.successStyle ?? null;
      resultEntity.cloudResume = switches?.cloudResume === 1;
      resultEntity.needComputer = switches?.needComputer === 1;
      this.safetyNotifyListeners();
    }
    if (resultEntity.cloudResume) await this.followUps.checkSesameAuth();
  }

  protected override firstUpdatedIndex(): void {
    this.addRemover(() => this.followUps.dispose());
    this.followUps.init();
    void this.#offerNextStep();
  }

  /** First the employer's form, if there is one, then the contact. */
  async #offerNextStep(): Promise<void> {
    await this.#helperQuery;
    await wait(popUpDelay);
    if (this.isDisposed) return;
    if (this.followUps.isVisibleHelper) await this.followUps.showHelper(false);
    await this.#firstLoad?.catch(() => {}); // whether the job is online, a slow server says after the page has come up
    if (this.isDisposed) return;
    if (this.isOnline) await DialogUtil.showCenterDialog(() => <ConnectImmediatelyDialog title={this} />, this.page);
  }

  protected override createChildWidget() {
    return <ApplyResultTitleView title={this} />;
  }
}

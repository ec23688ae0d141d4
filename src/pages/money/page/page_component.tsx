import type { ModuleAnswers } from "#http/module_api";
import { DateTransformationTool } from "#kit/date_transformation_tool";
import { isNotedToday, noteToday } from "#kit/day_notes";
import { isLogin, loginState } from "#kit/login";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import { ExitDialog } from "../dialogs/exit_dialog";
import { StayGuideDialog } from "../dialogs/stay_guide_dialog";
import { jobCoins, signGuideModule } from "../modules";
import { MoneyComponent } from "../money_component";
import { MakeMoneyService } from "../service";
import { DialogShowTaskQueue } from "./dialog_show_task_queue";
import { SignGuidance } from "./sign_guidance";

const stayGuideKey = "moduleMakeMoneyStayGuideTimeToday";
const exitDialogKey = "moduleMakeMoneyExitDialogTimeToday";
const dayText = DateTransformationTool.getTimeYMD;

/** Whether the user may still be asked today. A page learns it as it loads: who leaves waits for nothing. */
let mayAskToStay = false;

/** Looks after the page as a whole: its pop-ups, the user who does nothing, and the one who leaves. */
export class PageComponent extends MoneyComponent {
  readonly dialogShowTaskQueue = new DialogShowTaskQueue(this.provider.page);
  #stopCountdown: Remover = () => {};
  #isGuideUsed = false;
  #isLeaving = false;
  /** Set when a pop-up has sent the user to a job: back on the page, the user sees the jobs. */
  #isSentToJob = false;

  readonly #signGuidance = new SignGuidance(this.provider);

  override init(): void {
    this.addRemover(() => this.dialogShowTaskQueue.clear());
    this.addRemover(this.provider.page.observe({ onPageShow: () => this.#onPageShow() }));
    checkRisk().catch(() => {}); // the server's own affair
  }

  /** An invitation to log in that is open, or still to come, is for nobody any more. */
  observedLogin(): void {
    this.dialogShowTaskQueue.clear();
    this.provider.page.overlay.closeAll();
    checkRisk().catch(() => {});
  }

  /** The page has loaded. */
  update(answers: ModuleAnswers): void {
    this.#beginDay();
    const union = answers.getOrNull(signGuideModule);
    if (union) void this.#signGuidance.doSignInfoResolve(union);
  }

  /** What comes once a day may come again: the page may be there at midnight. */
  #beginDay(): void {
    this.#isGuideUsed = false;
    isNotedToday(exitDialogKey, dayText).then((isNoted) => {
      mayAskToStay = !isNoted;
    }, reportError);
  }

  #onPageShow(): void {
    if (this.#isSentToJob) this.provider.jobList.scrollToBrowseJobPosition();
    this.#isSentToJob = false;
  }

  /**
   * Begins to count the seconds after which the user is told of the coins for looking at jobs. It counts once a day:
   * any touch and any new load ends it for good.
   */
  async startTimingStayGuideDialog(): Promise<void> {
    this.#stopCountdown();
    const isNewest = this.beginLoad("stay guide");
    const coins = jobCoins.value;
    if (this.#isGuideUsed || !coins?.noticeSeconds || coins.noticeSeconds < 0) return;
    if (!coins.isExact || coins.remainingCoins === 0) return;
    try {
      this.#isGuideUsed = await isNotedToday(stayGuideKey, dayText);
      if (this.#isGuideUsed || !(await isLogin()) || !isNewest()) return;
    } catch (error) {
      return reportError(error);
    }
    this.#isGuideUsed = true;
    noteToday(stayGuideKey, dayText);
    this.#stopCountdown = this.addTimeout(() => {
      const amount = coins.remainingCoins;
      void this.dialogShowTaskQueue.show(() => <StayGuideDialog amount={amount} onCommit={this.#goViewJob} />);
    }, coins.noticeSeconds * 1000);
  }

  /** The user wants to leave. Once a day, whoever has earned nothing with jobs yet is asked to stay. */
  async showExitDialog(): Promise<void> {
    if (this.#isLeaving) return;
    this.#isLeaving = true;
    const mayClose = await this.#askToStay();
    this.#isLeaving = false;
    if (mayClose) await this.provider.page.pop().catch(reportError);
  }

  async #askToStay(): Promise<boolean> {
    const coins = jobCoins.value;
    if (!mayAskToStay || !loginState.value || coins?.currentCnt !== 0 || coins.remainingCoins === 0) return true;
    mayAskToStay = false;
    noteToday(exitDialogKey, dayText);
    const answer = await this.dialogShowTaskQueue.show<"leave">(() => (
      <ExitDialog amount={coins.remainingCoins} onCommit={this.#goViewJob} />
    ));
    return answer === "leave";
  }

  readonly #goViewJob = () => {
    this.#isSentToJob = true;
    return this.provider.hub.goViewJob();
  };
}

/** Lets the server look for users who cheat. */
async function checkRisk(): Promise<void> {
  if (await isLogin()) await MakeMoneyService.riskCheck();
}

import { DateTransformationTool } from "#kit/date_transformation_tool";
import { isNotedToday, noteToday } from "#kit/day_notes";
import { Known } from "#kit/known";
import { isLogin, loginState } from "#kit/login";
import type { Remover } from "#platform/change_notifier";
import { reportError } from "#platform/errors";
import { ExitDialog } from "../dialogs/exit_dialog";
import { StayGuideDialog } from "../dialogs/stay_guide_dialog";
import { jobCoins } from "../modules";
import { MoneyComponent } from "../money_component";
import { MakeMoneyService } from "../service";
import { surveys } from "../third_inquiry/surveys";

const stayGuideKey = "moduleMakeMoneyStayGuideTimeToday";
const exitDialogKey = "moduleMakeMoneyExitDialogTimeToday";
const dayText = DateTransformationTool.getTimeYMD;

/** Which of the pop-ups that come once a day have come. A page learns it as it loads: who leaves waits for nothing. */
export const cameToday = new Known(
  async () => {
    const keys = [stayGuideKey, exitDialogKey];
    const areNoted = await Promise.all(keys.map((key) => isNotedToday(key, dayText)));
    return keys.filter((_, index) => areNoted[index]);
  },
  { isOfUser: false },
);

/** Whether it may come now, and then not again today. */
function comesNow(key: string): boolean {
  const { value: came } = cameToday;
  if (!came || came.includes(key)) return false;
  cameToday.set([...came, key]);
  noteToday(key, dayText);
  return true;
}

/** Looks after the page as a whole: the user who is there, the one who does nothing, and the one who leaves. */
export class PageComponent extends MoneyComponent {
  #stopCountdown: Remover = () => {};
  #isLeaving = false;
  /** Set when a pop-up has sent the user to a job: back on the page, the user sees the jobs. */
  #isSentToJob = false;

  init(): void {
    surveys.forget(); // they may have been switched off since the last visit
    this.provider.addRemover(this.provider.page.observe({ onPageShow: () => this.#onPageShow() }));
    this.greetUser();
  }

  /** Begins for whoever is there now. The pop-ups that are open, or still to come, were meant for somebody else. */
  greetUser(): void {
    this.#stopCountdown();
    this.provider.popUps.clear();
    this.provider.page.overlay.closeAll();
    void surveys.refresh();
    checkRisk().catch(() => {}); // the server's own affair
  }

  #onPageShow(): void {
    if (this.#isSentToJob) this.provider.jobList.scrollToBrowseJobPosition();
    this.#isSentToJob = false;
  }

  /**
   * Begins to count the seconds after which the user is told of the coins for looking at jobs. It counts once a day:
   * any touch and any new load ends it for good.
   */
  startTimingStayGuideDialog(): void {
    this.#stopCountdown();
    const coins = jobCoins.value;
    const seconds = coins?.noticeSeconds ?? 0;
    if (!coins?.isExact || coins.remainingCoins === 0 || seconds <= 0) return;
    if (!loginState.value || this.provider.isDisposed || !comesNow(stayGuideKey)) return;
    const { remainingCoins: amount } = coins;
    this.#stopCountdown = this.provider.addTimeout(() => {
      void this.provider.popUps.show(() => <StayGuideDialog amount={amount} onCommit={this.#goViewJob} />);
    }, seconds * 1000);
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
    if (!loginState.value || coins?.currentCnt !== 0 || coins.remainingCoins === 0) return true;
    if (!comesNow(exitDialogKey)) return true;
    const answer = await this.provider.popUps.show<"leave">(() => (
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

import type { ComponentChildren } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { isLogin } from "#kit/login";
import { reportError } from "#platform/errors";
import { NewerWelfareSignInPromptDialog } from "../dialogs/newer_welfare_sign_in_prompt_dialog";
import { NewerWelfareSignInSuccessDialog } from "../dialogs/newer_welfare_sign_in_success_dialog";
import { OlderSignInPromptDialog } from "../dialogs/older_sign_in_prompt_dialog";
import { refreshAfterSignIn } from "../modules";
import { MoneyComponent } from "../money_component";
import type { AppSignGuideEntity, NewerUnionEntity, NewerWelfareGuideEntity } from "../records";
import { MakeMoneyService } from "../service";

/** Somebody who wasn't logged in was greeted as a newcomer, and may turn out to be none. It outlives the page. */
let wasGreetedAsNewcomer = false;

/** Leads the user to the day's sign-in: signs in whoever is logged in, and invites all others to log in. */
export class SignGuidance extends MoneyComponent {
  #isBusy = false;

  /** One at a time: a page that loads again and again neither signs in twice nor asks twice. */
  async doSignInfoResolve({ newComerEntranceVO: newcomer, appSignGuideVO: older }: NewerUnionEntity): Promise<void> {
    if (this.#isBusy) return;
    this.#isBusy = true;
    try {
      if (newcomer.newComer) await this.#guideNewcomer(newcomer);
      else await this.#guideOlder(older);
    } catch (error) {
      reportError(error);
    } finally {
      this.#isBusy = false;
    }
  }

  async #guideNewcomer(newcomer: NewerWelfareGuideEntity): Promise<void> {
    if (await isLogin()) {
      if (newcomer.sign) await this.#doNormalSign();
      else await this.#doNewerSign(newcomer.targetMoney);
      return;
    }
    wasGreetedAsNewcomer = true;
    await this.#invite(<NewerWelfareSignInPromptDialog amount={newcomer.signMoney} />);
  }

  async #guideOlder(guide: AppSignGuideEntity): Promise<void> {
    if (wasGreetedAsNewcomer) this.provider.toastMsg("你已经不是新用户了哦~");
    wasGreetedAsNewcomer = false;
    if (guide.sign) return;
    if (await isLogin()) await this.#doNormalSign();
    else await this.#invite(<OlderSignInPromptDialog data={guide} />);
  }

  /** The invitation closes with true when the user accepts. */
  async #invite(invitation: ComponentChildren): Promise<void> {
    const isAccepted = await this.provider.popUps.show<true>(() => invitation);
    if (isAccepted) void this.provider.toLogin();
  }

  async #doNormalSign(): Promise<void> {
    const { sign } = this.provider;
    if (!sign.isSigned) await sign.sign({ isAutoSign: true });
  }

  async #doNewerSign(targetMoney: string): Promise<void> {
    const { provider } = this;
    const signedIn = MakeMoneyService.doNewComerSign();
    const { money } = (await signedIn.finally(() => void refreshAfterSignIn())) ?? {};
    if (!money || !targetMoney) return;
    const goesOn = await provider.popUps.show<true>(() => (
      <NewerWelfareSignInSuccessDialog money={money} targetMoney={targetMoney} />
    ));
    if (goesOn) void MrvPageRouter.open(provider.page, "NEWER_WELFARE");
  }
}

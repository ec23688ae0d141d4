import type { MineAssetsModel } from "#activity/asset_records";
import { isLogin } from "#kit/login";
import { reportError } from "#platform/errors";
import { assetsModule, type MoneyAnswers } from "../modules";
import { MoneyComponent } from "../money_component";

/** Who the user is, as far as the page shows it: logged in or not, with so many coins and so much cash. */
export class NavigatorComponent extends MoneyComponent {
  notLogin = true;
  accountInfo: MineAssetsModel | null = null;

  async readLoginState(): Promise<void> {
    const isNewest = this.beginLoad("login");
    try {
      const notLogin = !(await isLogin());
      if (!isNewest() || notLogin === this.notLogin) return;
      this.notLogin = notLogin;
      this.accountInfo = null; // the next user must not see it, even if nothing new can be had
      this.safetyNotifyListeners();
    } catch (error) {
      reportError(error);
    }
  }

  override update(answers: MoneyAnswers): void {
    this.accountInfo = answers.get(assetsModule) ?? this.accountInfo;
    this.safetyNotifyListeners();
  }
}

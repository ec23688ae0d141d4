import { ChangeNotifier } from "#platform/change_notifier";

/** Whether a list has been scrolled so far that a button leads back to its top. */
export class SecondaryNotifier extends ChangeNotifier {
  #isVisible = false;

  get scrollToTopButtonVisible(): boolean {
    return this.#isVisible;
  }

  set scrollToTopButtonVisible(isVisible: boolean) {
    if (isVisible === this.#isVisible) return;
    this.#isVisible = isVisible;
    this.notifyListeners();
  }
}

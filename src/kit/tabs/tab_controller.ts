import { ChangeNotifier } from "#platform/change_notifier";

/** Which tab is selected: a bar and the pages that share it go together. */
export class TabController extends ChangeNotifier {
  #index: number;

  constructor(index = 0) {
    super();
    this.#index = index;
  }

  get index(): number {
    return this.#index;
  }

  set index(index: number) {
    if (index === this.#index) return;
    this.#index = index;
    this.notifyListeners();
  }
}

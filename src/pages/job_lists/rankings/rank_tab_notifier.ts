import type { UKListViewProvider } from "#kit/list/list_view_provider";
import { TabController } from "#kit/tabs/tab_controller";

/** Which ranking is selected, and the name of the label that all of them belong to. */
export class RankTabNotifier extends TabController {
  labelName: string | null = null;
  /** The jobs that were opened last; without tabs there are no others. */
  list: UKListViewProvider | null = null;

  /** The first list to know the name gives it. */
  setLabelName(name: string | null): void {
    if (!name || this.labelName) return;
    this.labelName = name;
    this.notifyListeners();
  }
}

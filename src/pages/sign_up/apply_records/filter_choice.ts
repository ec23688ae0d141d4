import { ChangeNotifier } from "#platform/change_notifier";

/** A request value and its label. */
type FilterOption = readonly [key: string, label: string];

/** One filter of the list: what can be chosen, and what is. */
export class FilterChoice extends ChangeNotifier {
  index = 0;
  /** Whether the user is choosing. */
  isOpen = false;

  constructor(
    readonly options: readonly FilterOption[],
    /** The tracking position of the options. */
    readonly positionId: string,
  ) {
    super();
  }

  get key(): string {
    return this.options[this.index]?.[0] ?? "";
  }

  get label(): string {
    return this.options[this.index]?.[1] ?? "";
  }

  open(): void {
    this.isOpen = true;
    this.notifyListeners();
  }

  /** Takes the user's choice, or that there was none, and tells whether it is a new one. */
  close(index: number | undefined): boolean {
    const isNew = index !== undefined && index !== this.index;
    if (isNew) this.index = index;
    this.isOpen = false;
    this.notifyListeners();
    return isNew;
  }
}

export const createJobTypeFilter = () =>
  new FilterChoice(
    [
      ["", "全部类型"],
      ["0", "兼职"],
      ["3", "实习"],
      ["1", "全职"],
    ],
    "MRV104913171002",
  );

export const createTimeFilter = () =>
  new FilterChoice(
    [
      ["", "全部时间"],
      ["7", "近7天"],
      ["30", "近30天"],
      ["60", "近60天"],
    ],
    "MRV104913181003",
  );

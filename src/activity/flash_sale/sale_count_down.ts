import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { CKTimeCountDowner } from "#kit/time_count_downer";

interface SaleTimes {
  /** Seconds from now. */
  beginExpireTime: number | null;
  endExpireTime: number | null;
}

export type SalePhase = "willBegin" | "going" | "finished";

/** How long after a beginning or an end the server surely knows of it, too, in ms: it counts whole seconds. */
export const serverDelay = 1000;

const captions: Record<SalePhase, string> = {
  willBegin: "距离开始还剩",
  going: "距离结束还剩",
  finished: "已结束",
};

/** Counts down to the beginning of a flash sale, then to its end. It notifies when the one or the other has come. */
export class SaleCountDown extends UKSafeChangeNotifier {
  readonly #begin: CKTimeCountDowner;
  readonly #end: CKTimeCountDowner;

  /** The function is called when the sale begins and when it ends, unless it had done so before. */
  constructor({ beginExpireTime, endExpireTime }: SaleTimes, onTimeout?: () => void) {
    super();
    const turn = () => {
      this.safetyNotifyListeners();
      onTimeout?.();
    };
    this.#begin = new CKTimeCountDowner(beginExpireTime ?? 0, turn);
    this.#end = new CKTimeCountDowner(endExpireTime ?? 0, turn);
    this.addRemover(() => this.#begin.dispose());
    this.addRemover(() => this.#end.dispose());
  }

  get phase(): SalePhase {
    if (!this.#begin.isExpired) return "willBegin";
    return this.#end.isExpired ? "finished" : "going";
  }

  get caption(): string {
    return captions[this.phase];
  }

  /** What counts down now. */
  get countDowner(): CKTimeCountDowner {
    return this.phase === "willBegin" ? this.#begin : this.#end;
  }
}

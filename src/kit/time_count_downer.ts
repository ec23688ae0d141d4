import { UKSafeChangeNotifier } from "./safe_change_notifier";

const second = 1000;

/**
 * Counts down by the clock, since the timers of a hidden page stand still: back in view it shows what is left now.
 * It runs from its construction until its end or its disposal.
 */
export class CKTimeCountDowner extends UKSafeChangeNotifier {
  readonly #endTime: number;
  /** What is shown as left, in milliseconds: a whole number of steps. */
  #remainTime = 0;

  constructor(
    seconds: number,
    /** Called once, when a countdown that had time left has none. */
    private readonly onTimeout?: (countDowner: CKTimeCountDowner) => void,
    /** Milliseconds between two values. */
    private readonly step = second,
  ) {
    super();
    this.#endTime = Date.now() + seconds * second;
    this.#count();
    if (!this.isExpired) this.#waitForNextStep();
  }

  get isExpired(): boolean {
    return this.#remainTime === 0;
  }

  /** Hours aren't wrapped: 100 of them are "100". */
  get hour(): string {
    return twoDigits(this.#remainTime / (3600 * second));
  }

  get minute(): string {
    return twoDigits((this.#remainTime / (60 * second)) % 60);
  }

  get sec(): string {
    return twoDigits((this.#remainTime / second) % 60);
  }

  /** For countdowns in steps shorter than a second. */
  get hundredth(): string {
    return twoDigits((this.#remainTime % second) / 10);
  }

  /** "01:02:05" */
  get text(): string {
    return `${this.hour}:${this.minute}:${this.sec}`;
  }

  #count(): void {
    this.#remainTime = Math.max(0, Math.ceil((this.#endTime - Date.now()) / this.step) * this.step);
  }

  #waitForNextStep(): void {
    const nextStepTime = this.#endTime - (this.#remainTime - this.step);
    this.addTimeout(() => this.#tick(), nextStepTime - Date.now());
  }

  #tick(): void {
    this.#count();
    if (this.isExpired) this.onTimeout?.(this);
    else this.#waitForNextStep();
    this.safetyNotifyListeners();
  }
}

const twoDigits = (value: number) => String(Math.trunc(value)).padStart(2, "0");

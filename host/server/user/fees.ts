export const payStatuses = { cancelled: 10, waiting: 20, paid: 30, refunded: 50 };

const minutes = 60_000;
const outOfTime = 4;

/** The order of an application's fee. */
export class Fee {
  payStatusV1 = payStatuses.waiting;
  secondStatus = 0;
  /** 1 WeChat Pay, 2 Alipay, 0 as long as nothing was paid. */
  payWay = 0;
  paidAt = 0;
  #closesAt = 0;
  #isBeingRefunded = false;

  constructor(private readonly timeToPay = 15 * minutes) {}

  static in(payStatusV1: number, others: Partial<Fee> = { payWay: 2 }): Fee {
    return Object.assign(new Fee(), { payStatusV1, ...others });
  }

  /** An unpaid order closes some time after it was first looked at. */
  lookAt(): this {
    this.#closesAt ||= Date.now() + this.timeToPay;
    if (this.payStatusV1 === payStatuses.waiting && this.secondsLeft === 0) {
      Object.assign(this, { payStatusV1: payStatuses.cancelled, secondStatus: outOfTime });
    }
    return this;
  }

  get secondsLeft(): number {
    return Math.max(0, Math.ceil((this.#closesAt - Date.now()) / 1000));
  }

  pay(payWay: number): void {
    Object.assign(this, { payStatusV1: payStatuses.paid, payWay, paidAt: Date.now() });
  }

  /** Who has paid gets the fee back. */
  cancel(): void {
    if (this.payStatusV1 === payStatuses.waiting) this.payStatusV1 = payStatuses.cancelled;
    if (this.payStatusV1 === payStatuses.paid) this.payStatusV1 = payStatuses.refunded;
  }

  refund(): void {
    this.#isBeingRefunded = true;
  }

  /** A refund takes a while: the first question comes too early. */
  findRefund(): number {
    const { payStatusV1 } = this;
    if (this.#isBeingRefunded) this.payStatusV1 = payStatuses.refunded;
    return payStatusV1;
  }
}

/** One order in each state, by application; 5101, 5104 and 5107 are among the user's own. */
export const sampleFees = (): Record<number, Fee> => ({
  5101: new Fee(),
  5102: new Fee(62 * minutes),
  5103: new Fee(5000),
  5104: Fee.in(payStatuses.paid),
  5105: Fee.in(payStatuses.cancelled),
  5106: Fee.in(payStatuses.cancelled, { secondStatus: outOfTime }),
  5107: Fee.in(payStatuses.refunded, { payWay: 1 }),
});

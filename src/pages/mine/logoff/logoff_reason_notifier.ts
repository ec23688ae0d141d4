import type { KeyValue } from "#json/key_value";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";

/** The reason that the user writes. */
export const otherReason = "0";

/** Why the user wants to go. */
export class LogoffReasonNotifier extends UKSafeChangeNotifier {
  /** Labels by code, in the order in which they were chosen. */
  readonly chosen = new Map<string, string>();
  otherReasonDes = "";

  choseReason({ key, value }: Pick<KeyValue, "key" | "value">): void {
    if (key === null) return;
    if (!this.chosen.delete(key)) this.chosen.set(key, value ?? "");
    this.safetyNotifyListeners();
  }

  /** Who writes a reason has chosen to; taking the text back doesn't take back the choice. */
  setOtherReasonDes(text: string): void {
    this.otherReasonDes = text;
    if (text && !this.chosen.has(otherReason)) this.chosen.set(otherReason, text);
    this.safetyNotifyListeners();
  }

  /** What is missing before the reasons can be sent; "" for nothing. */
  get objection(): string {
    if (this.chosen.size === 0) return "需要选择原因后提交";
    const lacksText = this.chosen.has(otherReason) && !this.otherReasonDes.trim();
    return lacksText ? "需要填写其他原因后提交" : "";
  }

  get reasonText(): string {
    return [...this.chosen].map(([key, label]) => (key === otherReason ? this.otherReasonDes : label)).join("；");
  }
}

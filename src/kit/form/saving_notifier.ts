import { UKSafeChangeNotifier } from "../safe_change_notifier";

/** State whose changes are each saved at once, one at a time for each thing that can change. */
export class SavingNotifier extends UKSafeChangeNotifier {
  readonly #saving = new Map<unknown, Promise<void>>();

  isSaving(thing: unknown): boolean {
    return this.#saving.has(thing);
  }

  /** Settles when the server has answered all changes that are under way. */
  async settled(): Promise<void> {
    await Promise.allSettled(this.#saving.values());
  }

  /** Runs a change, unless one of the same thing is under way. */
  protected async save(thing: unknown, change: () => Promise<void>): Promise<void> {
    if (this.isSaving(thing)) return;
    const saving = change();
    this.#saving.set(thing, saving);
    this.safetyNotifyListeners();
    try {
      await saving;
    } finally {
      this.#saving.delete(thing);
      this.safetyNotifyListeners();
    }
  }
}

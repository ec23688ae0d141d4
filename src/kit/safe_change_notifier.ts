import { ChangeNotifier, type Remover } from "#platform/change_notifier";

/**
 * State that may be filled after its page has closed: once disposed it notifies nobody. It ends what its owner
 * began: listeners, timers and requests hand their end to `addRemover`.
 */
export class UKSafeChangeNotifier extends ChangeNotifier {
  isDisposed = false;
  readonly #removers = new Set<Remover>();
  readonly #latestLoads = new Map<string, number>();

  safetyNotifyListeners(): void {
    if (!this.isDisposed) this.notifyListeners();
  }

  /** Runs the remover at the latest when this is disposed. The returned function runs it earlier. */
  addRemover(remover: Remover): Remover {
    const removeOnce = () => {
      if (this.#removers.delete(removeOnce)) remover();
    };
    this.#removers.add(removeOnce);
    if (this.isDisposed) removeOnce();
    return removeOnce;
  }

  /** Runs the action after a time, unless this is disposed before. */
  addTimeout(action: () => void, milliseconds: number): Remover {
    const timer = setTimeout(() => {
      remove();
      action();
    }, milliseconds);
    const remove = this.addRemover(() => clearTimeout(timer));
    return remove;
  }

  /**
   * Begins a load of its kind and tells, once its answer is there, whether it still is the newest: the answer of
   * a load that a newer one has replaced must be dropped.
   */
  beginLoad(kind = ""): () => boolean {
    const number = (this.#latestLoads.get(kind) ?? 0) + 1;
    this.#latestLoads.set(kind, number);
    return () => !this.isDisposed && this.#latestLoads.get(kind) === number;
  }

  dispose(): void {
    this.isDisposed = true;
    for (const remove of [...this.#removers]) remove();
  }
}

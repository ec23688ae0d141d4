import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { Remover } from "#platform/change_notifier";

const countUpDelay = 500;
const millisecondsPerTurn = 1000;
/** By how much a score of 100 turns the dial's pointer, in turns. */
const fullSweep = 226 / 360;

/** What moves on the resume page: the dial's pointer and the figures that it counts up. */
export class MyResumePageViewNotifier extends UKSafeChangeNotifier {
  /** Where the pointer stands, in turns from its rest. */
  pointerTurn = 0;
  animatePercent = 0;
  animateCompetitive = 0;
  #stopCounting: Remover = () => {};

  /** Turns the pointer to a score, and counts both figures along with it. */
  countTo(resumePercent: number, competitive: number): void {
    this.#stopCounting();
    this.#stopCounting = this.addTimeout(() => this.#count(resumePercent, competitive), countUpDelay);
  }

  #count(resumePercent: number, competitive: number): void {
    const from = this.pointerTurn;
    const target = (resumePercent / 100) * fullSweep;
    const duration = Math.abs(target - from) * millisecondsPerTurn;
    const start = performance.now();
    let frame = 0;
    const step = () => {
      const elapsed = performance.now() - start;
      const isDone = elapsed >= duration;
      this.pointerTurn = isDone ? target : from + ((target - from) * elapsed) / duration;
      const progress = isDone || target === 0 ? 1 : this.pointerTurn / target;
      this.animatePercent = Math.trunc(progress * resumePercent);
      this.animateCompetitive = Math.trunc(progress * competitive);
      this.safetyNotifyListeners();
      if (!isDone) frame = requestAnimationFrame(step);
    };
    this.#stopCounting = this.addRemover(() => cancelAnimationFrame(frame));
    step();
  }
}

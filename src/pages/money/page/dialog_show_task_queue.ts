import type { ComponentChildren } from "preact";
import { DialogUtil } from "#kit/dialog_util";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { wait } from "#platform/time";

/** Between two pop-ups the page is seen for a moment. */
const pause = 200;

interface Task {
  open(): Promise<void>;
  drop(): void;
}

/** Shows the pop-ups of a page one at a time, in the order in which they were asked for. */
export class DialogShowTaskQueue {
  #tasks: Task[] = [];
  #isShowing = false;

  constructor(private readonly page: PageContext) {}

  /** The promise brings what the pop-up closed with, however it was closed. */
  show<R>(view: (layer: Layer<R>) => ComponentChildren): Promise<R | undefined> {
    return new Promise((resolve) => {
      const open = async () => resolve(await DialogUtil.showCenterDialog(view, this.page));
      this.#tasks.push({ open, drop: () => resolve(undefined) });
      void this.#showAll();
    });
  }

  /** Drops the pop-ups that still wait: they were meant for another user. */
  clear(): void {
    for (const task of this.#tasks) task.drop();
    this.#tasks = [];
  }

  async #showAll(): Promise<void> {
    if (this.#isShowing) return;
    this.#isShowing = true;
    while (this.#tasks.length > 0) {
      await wait(pause);
      await this.page.comesBack(); // from the login, say, which drops what was meant for a guest
      await this.#tasks.shift()?.open();
    }
    this.#isShowing = false;
  }
}

import { useSingleAction } from "#kit/single_action";
import css from "./retry_row.module.css";

/** Stands where a part of a page couldn't be loaded, while the rest can be used. */
export function RetryRow({ what, onRetry }: { what: string; onRetry: () => unknown }) {
  const { run: retry } = useSingleAction(onRetry);
  return (
    <button type="button" class={css.row} onClick={() => void retry()}>
      {what}加载失败，<em>点击重试</em>
    </button>
  );
}

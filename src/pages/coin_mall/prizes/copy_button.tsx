/*
 * Draws a button that copies its text and tells the outcome in a toast. The tap is tracked under
 * the caller's position id, and the copy runs through useSingleAction.
 */
import { useSingleAction } from "#kit/single_action";
import { UKToast } from "#kit/toast";
import { copyText } from "#platform/clipboard";
import { reportError } from "#platform/errors";
import { usePageContext } from "#platform/page_context";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./award_order_detail_page.module.css";

/** Puts a code, a link or a number on the clipboard, and says whether that worked. */
export function CopyButton({ text, label, positionId }: { text: string; label: string; positionId: string }) {
  const page = usePageContext();
  const { run: copy } = useSingleAction(async () => {
    try {
      await copyText(text);
      UKToast.show("复制成功", page);
    } catch (error) {
      // The error ends here: it is reported, and the user still gets an answer on the page.
      reportError(error);
      UKToast.show("复制失败", page);
    }
  });
  return (
    <TrackedButton event={{ positionId }} onTap={copy} class={css.copy}>
      {label}
    </TrackedButton>
  );
}

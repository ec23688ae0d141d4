import { AssetImage } from "#kit/asset_image";
import { useClose } from "#kit/dialog_util";
import { TrackerContainer } from "#tracking/tracker_container";
import { CloseButton } from "./close_button";
import css from "./task_failed_dialog.module.css";

/** The user has left a video early. It closes with true when the user wants to try again. */
export function TaskFailedDialog({ coins }: { coins: number | null }) {
  const close = useClose();
  return (
    <div class={css.card}>
      <AssetImage name="images/makeMoney/make_money_guid_pop_regret.webp" class={css.mascot} />
      <CloseButton place="inside" event={{ positionId: "828019991768" }} />
      <h2>很遗憾</h2>
      <p>
        未观看完整视频
        <br />
        没有获得{coins}金币哦～
      </p>
      <TrackerContainer event={{ positionId: "828019991767" }} onTap={() => close(true)} class={css.button}>
        观看完整视频
      </TrackerContainer>
    </div>
  );
}

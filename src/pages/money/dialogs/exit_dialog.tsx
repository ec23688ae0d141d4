import packetPicture from "#images/makeMoney/make_money_pop_job_exit_bg.svg?inline";
import { useClose } from "#kit/dialog_util";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./dialogs.module.css";
import { GoToJobButton, type JobOffer } from "./go_to_job_button";

const ground = { backgroundImage: `url("${packetPicture}")` };

/** Asks whoever leaves to stay; it closes with "leave" when the user does so nevertheless. */
export function ExitDialog({ amount, onCommit }: JobOffer) {
  const close = useClose();
  return (
    <div class={css.exit} style={ground}>
      <h2>{amount}金币未领取</h2>
      确定退出吗?
      <p class={css.amount}>
        <b>{amount}</b>金币
      </p>
      可提现至微信/支付宝
      <GoToJobButton positionId="MRV101711711013" onCommit={onCommit} class={css.exit_button} />
      <TrackerContainer event={{ positionId: "MRV101711711014" }} onTap={() => close("leave")} class={css.give_up}>
        放弃金币
      </TrackerContainer>
    </div>
  );
}

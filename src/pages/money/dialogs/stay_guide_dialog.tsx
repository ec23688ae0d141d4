import packetPicture from "#images/makeMoney/make_money_pop_job_red_bag_bg.svg?inline";
import { CloseButton } from "./close_button";
import css from "./dialogs.module.css";
import { GoToJobButton, type JobOffer } from "./go_to_job_button";

const ground = { backgroundImage: `url("${packetPicture}")` };

/** Offers the coins for looking at jobs to a user who does nothing. */
export function StayGuideDialog({ amount, onCommit }: JobOffer) {
  return (
    <div class={css.stay_guide} style={ground}>
      <CloseButton place="corner" event={{ positionId: "828019961763" }} />
      <div class={css.offer}>
        恭喜你获得
        <p class={css.amount}>
          <b>{amount}</b>金币
        </p>
        可提现至微信/支付宝
      </div>
      <GoToJobButton positionId="MRV101711771024" onCommit={onCommit} class={css.stay_button} />
    </div>
  );
}

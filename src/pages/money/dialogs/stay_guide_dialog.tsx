import packetPicture from "#images/makeMoney/make_money_pop_job_red_bag_bg.svg?inline";
import type { JobEntity } from "#jobs/job_records";
import { CloseIcon } from "./close_icon";
import css from "./dialogs.module.css";
import { GoToJobButton } from "./go_to_job_button";

interface Props {
  /** The coins that jobs still pay today. */
  amount: number;
  onCommit: () => JobEntity | null;
}

const ground = { backgroundImage: `url("${packetPicture}")` };

/** Offers the coins for looking at jobs to a user who does nothing. */
export function StayGuideDialog({ amount, onCommit }: Props) {
  return (
    <div class={css.stay_guide} style={ground}>
      <CloseIcon positionId="828019961763" />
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

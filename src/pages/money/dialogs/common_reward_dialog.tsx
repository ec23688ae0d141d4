import { TrackerContainer } from "#tracking/tracker_container";
import { CoinNotice, CommonSuccessDialog } from "./common_success_dialog";

interface Props {
  coins: string;
  title: string;
  buttonText: string;
  /** Tracking positions of the content, the button and the cross. */
  positions?: { content: string; button: string; close: string };
}

/** Tells of coins that the user has just got. */
export function CommonRewardDialog({ coins, title, buttonText, positions }: Props) {
  return (
    <CommonSuccessDialog
      title={title}
      buttonText={buttonText}
      buttonEvent={{ positionId: positions?.button }}
      closeEvent={{ positionId: positions?.close }}
    >
      <TrackerContainer event={{ positionId: positions?.content }}>
        <CoinNotice coins={coins} />
      </TrackerContainer>
    </CommonSuccessDialog>
  );
}

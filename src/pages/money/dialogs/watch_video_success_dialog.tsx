import { AssetImage } from "#kit/asset_image";
import { CoinNotice, CommonSuccessDialog } from "./common_success_dialog";

interface Props {
  coins: number | null;
  isVideoDone: boolean;
  isJobDone: boolean;
}

/** Tells what a video has paid. It closes with the task that the user wants to go on with. */
export function WatchVideoSuccessDialog({ coins, isVideoDone, isJobDone }: Props) {
  const next = (!isVideoDone && "video") || (!isJobDone && "job") || undefined;
  return (
    <CommonSuccessDialog
      title="看视频成功"
      buttonText={next ? "继续赚金币" : "我知道了"}
      buttonEvent={{ positionId: "828019981775", remark: isVideoDone ? "2" : "1" }}
      closeEvent={{ positionId: "828019981766" }}
      result={next}
    >
      <CoinNotice coins={coins} />
      <AssetImage name="images/makeMoney/make_money_pop_sign_success_video.png" style={{ width: "30vw" }} />
    </CommonSuccessDialog>
  );
}

import { openWebPage } from "#activity/open_web_page";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { Amount } from "#kit/amount";
import { AssetImage } from "#kit/asset_image";
import { useFact } from "#kit/known";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { isAndroid } from "#platform/device";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import { welfare } from "../modules";
import { tiles } from "./tiles";
import css from "./tofu.module.css";

/** The tiles of the day's videos and of small tasks. */
export function TofuWidget() {
  const { hasVideo, hasTask } = useFact(tiles) ?? {};
  const showsTask = hasTask && isAndroid();
  if (!hasVideo && !showsTask) return null;
  return (
    <div class={css.tiles}>
      {hasVideo && <VideoTile />}
      {showsTask && <TaskTile />}
    </div>
  );
}

function VideoTile() {
  const provider = useProvided(MakeMoneyProvider);
  const videoTask = useNotifier(welfare).value?.videoTask;
  const goSeeVideo = useOpening(() => provider.afterLoginDoAction(provider.hub.goSeeVideo));
  const isDone = videoTask?.isDone;
  return (
    <section class={css.tile}>
      <h2 class={css.title}>
        <AssetImage name="images/makeMoney/tofu_video_icon.png" />
        看视频赚金币{videoTask?.progress}
      </h2>
      <div class={css.offer}>
        <b>
          <Amount text={videoTask?.coins ?? 0} room={54} />
        </b>
        金币
        <TrackerContainer
          event={{ positionId: "MRV101711670000" }}
          onTap={goSeeVideo}
          class={`${css.button} ${isDone ? css.done : ""}`}
        >
          {isDone ? "明日再来" : "去领取"}
        </TrackerContainer>
      </div>
    </section>
  );
}

function TaskTile() {
  const { page } = useProvided(MakeMoneyProvider);
  const goSmallTask = useOpening(() => openWebPage(HostMineInfoPlugin.getSmallTaskUrl(), page));
  return (
    <section class={`${css.tile} ${css.cash}`}>
      <h2 class={css.title}>
        <AssetImage name="images/makeMoney/tofu_task_icon.png" />
        做任务赚现金
      </h2>
      <div class={css.offer}>
        <b>99+</b>元
        <TrackerContainer event={{ positionId: "MRV101711680000" }} onTap={goSmallTask} class={css.button}>
          去赚钱
        </TrackerContainer>
      </div>
    </section>
  );
}

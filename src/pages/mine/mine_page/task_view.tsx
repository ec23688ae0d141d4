import { newcomer } from "#activity/accounts";
import type { MineTaskModel } from "#activity/asset_records";
import { openWebPage } from "#activity/open_web_page";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { Amount } from "#kit/amount";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { useFact } from "#kit/known";
import { usePlaceAbove } from "#kit/page/place_above";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { Entry } from "./entry";
import { switches, videoTask } from "./facts";
import card from "./mine_page.module.css";
import css from "./task_view.module.css";

/** Ways to earn something today. */
export function MineTaskView() {
  const page = usePageContext();
  const { hasVideoTask, hasCashTask } = useFact(switches) ?? {};
  const gift = useFact(newcomer);
  const isShown = Boolean(hasVideoTask || hasCashTask);
  const place = usePlaceAbove(isShown);
  if (!isShown) return null;
  return place.around(
    <section class={`${card.card} ${css.tasks}`}>
      <header class={css.header}>
        <h2 class={card.title}>Zelvo</h2>
        <Entry class={gift?.newComer ? css.gift : css.more} positionId="814211721139" jumpKey="USER_ZELVO_PAGE">
          {gift?.newComer ? (
            <>
              <AssetImage name="images/mine/mine_task_redCask_icon.png" />
              新人专享{gift.targetMoney ?? "0"}元红包
            </>
          ) : (
            "快速赚钱一元起提"
          )}
          <CustomIcon glyph={arrowGlyph} size={px(10)} />
        </Entry>
      </header>
      <div class={css.blocks}>
        {hasVideoTask && <VideoTask />}
        {hasCashTask && (
          <div class={css.block}>
            <p class={css.kind}>
              <AssetImage name="images/mine/mine_cashtask_icon.png" />
              做任务赚现金
            </p>
            <p class={css.cash}>
              <strong class={card.figure}>99+</strong>元
            </p>
            <Entry
              class={`${css.button} ${css.cashButton}`}
              positionId="814211721144"
              onOpen={() => openWebPage(HostMineInfoPlugin.getSmallTaskUrl(), page)}
            >
              做任务
            </Entry>
          </div>
        )}
      </div>
    </section>,
  );
}

function VideoTask() {
  const task = useFact(videoTask);
  const { isDone, coins } = videosToday(task);
  return (
    <div class={css.block}>
      <p class={css.kind}>
        <AssetImage name="images/mine/mine_videored_icon.png" />
        视频赚金币 {task === undefined ? "–" : `${task?.finishCnt ?? 0}/${task?.totalCnt ?? 0}`}
      </p>
      <p class={css.coins}>
        <strong class={card.figure}>
          <Amount text={task === undefined ? "–" : coins} room={64} />
        </strong>
        金币
      </p>
      <Entry
        class={`${css.button} ${isDone ? css.done : css.videoButton}`}
        positionId="814211721143"
        jumpKey="USER_ZELVO_PAGE"
      >
        {isDone ? "明日再来" : "去领取"}
      </Entry>
    </div>
  );
}

/** The coins that today's videos still bring; once all were watched, those that they have brought. */
export function videosToday(task?: Pick<MineTaskModel, "totalCnt" | "finishCnt" | "coinAmount"> | null) {
  const { totalCnt, finishCnt, coinAmount } = task ?? {};
  const total = totalCnt ?? 0;
  const finished = finishCnt ?? 0;
  const isDone = total !== 0 && finished >= total; // more when the operator has cut the day's videos since
  return { isDone, coins: Math.trunc((isDone ? total : total - finished) * (coinAmount ?? 0)) };
}

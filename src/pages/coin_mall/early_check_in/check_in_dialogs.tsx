/*
 * Builds the challenge's pop-ups: too few coins, applied, clocked in, and coins received. Each
 * exported function fills a frame with its picture, texts, button and tracking ids and hands it to
 * `show`, which opens the one shared dialog component and waits until it is gone. The component
 * closes its layer with true for the main button and with false for the close mark, and callers
 * decide by that boolean what comes next.
 */
import type { ComponentChildren } from "preact";
import closeGlyph from "#images/iconfont/58894_close_circle.svg?raw";
import { AssetImage, assetUrl } from "#kit/asset_image";
import { DialogUtil } from "#kit/dialog_util";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { TrackedButton, TrackerContainer } from "#tracking/tracker_container";
import css from "./check_in_dialogs.module.css";

/**
 * What sets one pop-up apart from another. The layout, the closing and the tracked elements are
 * the same for all and belong to the component.
 */
interface Frame {
  /**
   * Part of the picture's file name: "book" loads icon_dialog_book.webp, so a new value needs a
   * picture of that name.
   */
  picture: "coin" | "book";
  title?: ComponentChildren;
  children: ComponentChildren;
  button: string;
  /** Position ids of the dialog, its button and its close mark. */
  tracked: readonly [dialog: string, button: string, close: string];
  /**
   * Goes with the main button's event only, not with those of the dialog or the close mark.
   */
  remark?: string;
}

/** One of the challenge's pop-ups. Whether the user has tapped its button, once it is gone. */
async function show(frame: Frame, page: PageContext): Promise<boolean> {
  const view = (layer: Layer<boolean>) => <CheckInDialog {...frame} layer={layer} />;
  // Comparing with true makes a dialog that goes away without an answer count as not tapped, so
  // callers needn't handle a third case.
  return (await DialogUtil.showCenterDialog<boolean>(view, page, { barrierDismissible: false })) === true;
}

function CheckInDialog({
  picture,
  title,
  children,
  button,
  tracked,
  remark,
  layer,
}: Frame & { layer: Layer<boolean> }) {
  // The order counts here: swapping two ids would still compile but book the events on the wrong
  // element.
  const [dialogId, buttonId, closeId] = tracked;
  return (
    <TrackerContainer event={{ positionId: dialogId }} class={css.dialog}>
      <AssetImage class={css.picture} name={`images/activity/clock_early/icon_dialog_${picture}.webp`} />
      {title}
      <section class={css.card} style={{ backgroundImage: `url("${assetUrl(cardPicture)}")` }}>
        {children}
        <TrackedButton event={{ positionId: buttonId, remark }} onTap={() => layer.close(true)} class={css.button}>
          {button}
        </TrackedButton>
      </section>
      <TrackedButton
        event={{ positionId: closeId }}
        onTap={() => layer.close(false)}
        class={css.close}
        aria-label="关闭"
      >
        <CustomIcon glyph={closeGlyph} size={px(22)} color="var(--text-faint)" />
      </TrackedButton>
    </TrackerContainer>
  );
}

/**
 * Declared after the component that reads it. That works because the component's body first runs
 * when a dialog is drawn, long after the module has been evaluated.
 */
const cardPicture = "images/activity/clock_early/bg_dialog.webp";

/**
 * Each line is also its own key, so the lines of one pop-up must differ from each other.
 */
const words = (title: string, ...lines: string[]) => (
  <>
    <h2>{title}</h2>
    {lines.map((line) => (
      <p key={line}>{line}</p>
    ))}
  </>
);

/**
 * Tracking takes its remark as text, so the flag travels as JSON, such as
 * {"isFinishVideoTask":true}.
 */
const videoRemark = (isFinishVideoTask: boolean) => JSON.stringify({ isFinishVideoTask });

/** The user's coins don't cover the stake. */
export const showApplyFailPop = (stake: number, isFinishVideoTask: boolean, page: PageContext) =>
  show(
    {
      picture: "coin",
      button: isFinishVideoTask ? "继续赚金币" : "看视频，赚金币",
      tracked: ["827119010000", "827119011687", ""],
      remark: videoRemark(isFinishVideoTask),
      children: words("金币不足", `当前金币余额不足${stake}哦`),
    },
    page,
  );

/** The user takes part tomorrow. */
export const showAppliedPop = (lower: number | null, upper: number | null, page: PageContext) =>
  show(
    {
      picture: "book",
      button: "一定记得来",
      tracked: ["827119120000", "827119121701", "827119121702"],
      children: words("参与成功", "明天6-10点打卡", `最低领${lower ?? 1000}金币，最高领${upper ?? 6666}金币`),
    },
    page,
  );

/** The user has clocked in and may take part again. */
export const showClockedInPop = (page: PageContext) =>
  show(
    {
      picture: "book",
      button: "继续参与，明日领金币",
      tracked: ["", "827119130000", ""],
      children: words("打卡成功", "12点后开奖哦～", "空闲之余，继续参与明天的瓜分吧"),
    },
    page,
  );

interface Reward {
  amount: number;
  /** Whether a video has brought it, and not today's pool. */
  fromVideo: boolean;
  /**
   * Matters only for coins from a video; left out, it counts as false.
   */
  isFinishVideoTask?: boolean;
  isLuckiest?: boolean;
}

/** Coins have come in. */
export const showRewardPop = (reward: Reward, page: PageContext) => {
  // The defaults decide the button's text: a video's reward without isFinishVideoTask reads 继续赚金币,
  // the same reward with true reads 开心收下, and a share of the pool reads 开心收下 either way.
  const { amount, fromVideo, isFinishVideoTask = false, isLuckiest = false } = reward;
  return show(
    {
      picture: "coin",
      button: fromVideo && !isFinishVideoTask ? "继续赚金币" : "开心收下",
      tracked: fromVideo ? ["827119140000", "827119141704", "827119141703"] : ["", "827119150000", ""],
      remark: fromVideo ? videoRemark(isFinishVideoTask) : "",
      title: (
        <AssetImage
          class={css.rewardTitle}
          name={`images/activity/clock_early/${fromVideo ? "text_get_reward" : "text_finish"}.png`}
          alt={fromVideo ? "恭喜获得" : "瓜分成功"}
        />
      ),
      children: (
        <>
          <div class={css.amount}>
            <b>{amount}</b>金币
            {isLuckiest && <em>今日手气最佳</em>}
          </div>
          <p>请在「金币账户」中查看</p>
        </>
      ),
    },
    page,
  );
};

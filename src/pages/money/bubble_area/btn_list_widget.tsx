import { newcomer } from "#activity/accounts";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import badgePicture from "#images/makeMoney/make_money_btn_msg_count_bg.svg?inline";
import videoPicture from "#images/makeMoney/point_daily_earn_money_center_video.svg?inline";
import newerPicture from "#images/makeMoney/point_daily_earn_money_newer_bg.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { BtnAnimateTypeCWidget } from "#kit/btn_animate_type_c_widget";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { isAndroid } from "#platform/device";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { MakeMoneyProvider } from "../make_money_provider";
import { bubbles, welfare } from "../modules";
import { bubbleTaskTypes } from "../records";
import css from "./btn_list.module.css";

interface Item {
  btnType: string;
  icon: string;
  /** What the icon says. */
  words: string;
  isOnlyAndroid?: boolean;
  jump: (provider: MakeMoneyProvider) => unknown;
}

const clockIn: Item = {
  btnType: "CLOCK_IN",
  icon: "clock",
  words: "早起打卡",
  jump: ({ page }) => MrvPageRouter.open(page, "USER_EARLY_PUNCH"),
};
const answer: Item = {
  btnType: "ANSWER",
  icon: "answer",
  words: "答题赚钱",
  isOnlyAndroid: true,
  jump: ({ page }) => MrvPageRouter.open(page, "SHOP_ANSWER_HOME"),
};
const questionnaire: Item = {
  btnType: "QUESTIONNAIRE",
  icon: "questionnaire",
  words: "问卷调查",
  isOnlyAndroid: true,
  jump: (provider) => provider.afterLoginDoAction(() => MrvPageRouter.open(provider.page, "SPEED_TASK_MAIN")),
};
const browse: Item = {
  btnType: "BROWSE",
  icon: "browse",
  words: "浏览职位",
  jump: ({ jobList }) => jobList.scrollToBrowseJobPosition(),
};

const badge = { backgroundImage: `url("${badgePicture}")` };

/** The row of tasks along the lower edge of the picture. */
export function BtnListWidget() {
  return (
    <div class={css.row}>
      <ItemButton item={clockIn} />
      <ItemButton item={answer} />
      <CenterButton />
      <ItemButton item={questionnaire} />
      <ItemButton item={browse} />
    </div>
  );
}

/** The coins for checking in early. */
function coinsForCheckIn({ value }: typeof bubbles): string {
  return value ? (value.bubbleOf(bubbleTaskTypes.checkInEarly)?.rewardDesc ?? "0") : "6666";
}

function ItemButton({ item }: { item: Item }) {
  const provider = useProvided(MakeMoneyProvider);
  const earlyClockCount = useNotifier(bubbles, coinsForCheckIn);
  const jump = useOpening(() => item.jump(provider));
  if (item.isOnlyAndroid && !isAndroid()) return <span />;
  return (
    <TrackerContainer
      event={{ positionId: "MRV101711660000", distinctFields: { btnType: item.btnType } }}
      onTap={jump}
      class={css.item}
    >
      <AssetImage name={`images/makeMoney/point_daily_earn_money_${item.icon}.png`} alt={item.words} />
      {item === clockIn && (
        <span class={css.badge} style={badge}>
          {earlyClockCount}
        </span>
      )}
    </TrackerContainer>
  );
}

function CenterButton() {
  const { hub } = useProvided(MakeMoneyProvider);
  const packet = useNotifier(newcomer).value;
  const progress = useNotifier(welfare, ({ value }) => value?.videoTask?.progress ?? "0/5");
  const press = useOpening(() => hub.centerBtnPress());
  const isNewer = packet?.newComer === true;
  return (
    <BtnAnimateTypeCWidget class={css.center}>
      <TrackerContainer
        event={{ positionId: "MRV101711660000", distinctFields: { btnType: "VIDEO", isNewer } }}
        onTap={press}
        class={css.face}
        style={{ backgroundImage: `url("${isNewer ? newerPicture : videoPicture}")` }}
      >
        {isNewer ? (
          <>
            <p>
              <b>{packet.targetMoney}</b>元红包
            </p>
            {packet.canWithdraw ? "去提现" : "立即赚"}
          </>
        ) : (
          <span class={css.badge} style={badge}>
            {progress}
          </span>
        )}
      </TrackerContainer>
    </BtnAnimateTypeCWidget>
  );
}

import cardPicture from "#images/makeMoney/make_money_pop_sign_guide_bg.svg?inline";
import totalPicture from "#images/makeMoney/make_money_pop_sign_guide_content_bg.svg?inline";
import { AssetImage } from "#kit/asset_image";
import { BtnAnimateTypeCWidget } from "#kit/btn_animate_type_c_widget";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { useClose } from "#kit/dialog_util";
import { TrackerContainer } from "#tracking/tracker_container";
import type { AppSignGuideEntity } from "../records";
import { CloseButton } from "./close_button";
import css from "./older_sign_in_prompt_dialog.module.css";

const turnTime = 2000;

const backgroundOf = (picture: string) => ({ backgroundImage: `url("${picture}")` });

/** Invites to sign in for coins. It closes with true when the user accepts. */
export function OlderSignInPromptDialog({ data }: { data: AppSignGuideEntity }) {
  const close = useClose();
  const { users, totalSignCoin, signCoin } = data;
  return (
    <div class={css.prompt}>
      <div class={css.card} style={backgroundOf(cardPicture)}>
        <div class={css.users}>
          {users && users.length > 0 && (
            <Carousel axis="y" autoplayDelay={turnTime} turningTime={300} class={css.ticker}>
              {users.map(({ headImg, name, money }, index) => (
                <div key={index} class={css.user}>
                  <UKCachedNetworkImage url={headImg} class={css.head} eager />
                  {name}提现了<b>{money}元</b>红包
                </div>
              ))}
            </Carousel>
          )}
        </div>
        <AssetImage
          name="images/makeMoney/make_money_pop_sign_guide_tip.png"
          alt="登录签到 天天领金币"
          class={css.tip}
        />
        <AssetImage name="images/makeMoney/make_money_pop_sign_guide_gold.png" class={css.gold} />
        <span class={css.total} style={backgroundOf(totalPicture)}>
          每天发放超{totalSignCoin}万金币
        </span>
        <BtnAnimateTypeCWidget class={css.sign}>
          <TrackerContainer event={{ positionId: "828019951760" }} onTap={() => close(true)} class={css.button}>
            签到领{signCoin || ""}金币
            <i>新人专享</i>
          </TrackerContainer>
        </BtnAnimateTypeCWidget>
      </div>
      <CloseButton place="below" event={{ positionId: "828019951761" }} />
    </div>
  );
}

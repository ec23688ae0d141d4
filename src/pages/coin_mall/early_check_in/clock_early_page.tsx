/*
 * Lays out the challenge page: the pool with its falling coins, news of other users, the buttons,
 * the steps of the challenge and a list of jobs. UKPageView creates the challenge's provider, and
 * the content is drawn only once that holds data. The challenge forms the header of the job list,
 * while the jobs have a provider of their own, so they can be empty or fail without taking the
 * challenge away. Taps go back to the challenge's provider or open another page.
 */
import { useEffect, useState } from "preact/hooks";
import { AdManager } from "#bridge/media_plugins";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { mobileWeb } from "#bridge/operator_addresses";
import { AssetImage } from "#kit/asset_image";
import { BackButton } from "#kit/back_button";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { UKList } from "#kit/list/list_view";
import { LottieAnimation } from "#kit/lottie_animation";
import { LottieOfHost } from "#kit/lottie_of_host";
import { UKNavigationBar } from "#kit/navigation_bar";
import { UKPageView } from "#kit/page/page_view";
import { PictureFrame } from "#kit/page/picture_frame";
import { RollText } from "#kit/roll_text";
import { du, UKScreenUtil } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { isAndroid } from "#platform/device";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { TrackedButton } from "#tracking/tracker_container";
import { ActivityButton, stakeOf } from "./activity_button";
import css from "./clock_early_page.module.css";
import { ClockEarlyProvider } from "./clock_early_provider";
import { RecommendedJobsProvider } from "./recommended_jobs_provider";
import type { ClockDetailEntity, PunchUserBean } from "./records";

/**
 * Vite fills this in when the app is built, so another rules page takes a new build and not just a
 * changed environment.
 */
const rulesPage = import.meta.env.VITE_CHECK_IN_RULES_PAGE ?? "clock-early";
const back = { positionId: "827100000000" };

/** The early check-in challenge, with jobs for those who are up. */
export function ClockEarlyPage() {
  // The empty list of dependencies ties this to the mounting of the page; later renders, such as
  // those after a reload, don't start the ads again.
  useEffect(() => {
    if (isAndroid()) AdManager.initAd();
  }, []);
  return (
    <UKPageView
      create={(page) => new ClockEarlyProvider(page)}
      frame={(content, provider) => (
        <PictureFrame
          provider={provider}
          bar={<UKNavigationBar title="早起打卡" titleFadesIn leading={<BackButton event={back} />} />}
          background="#fff9eb"
          fadeDistance={UKScreenUtil.navigationBarHeight + 40}
        >
          {content}
        </PictureFrame>
      )}
    >
      {(provider) => provider.data && <ClockEarlyPageView provider={provider} detail={provider.data} />}
    </UKPageView>
  );
}

interface Props {
  provider: ClockEarlyProvider;
  /**
   * The provider's data, already checked for null by the page, so the views below can read its
   * fields directly. Single fields may still be null and need their own fallbacks.
   */
  detail: ClockDetailEntity;
}

function ClockEarlyPageView({ provider, detail }: Props) {
  const jobs = useOwned((page) => new RecommendedJobsProvider(page));
  // The header below reads jobs.state, so this component has to render again when the jobs change;
  // otherwise the empty text or the retry button would appear late or stay too long.
  useNotifier(jobs);
  // The challenge scrolls with the jobs because it is their header. The messages under the title
  // concern the jobs alone, and the retry button loads only them again, leaving the challenge as
  // it stands.
  return (
    <UKList
      provider={jobs}
      rowsClass={css.jobs}
      header={() => (
        <>
          <TopView provider={provider} detail={detail} />
          <h2 class={css.jobsTitle}>职位推荐</h2>
          {jobs.state === "onEmpty" && <p class={css.noJobs}>暂无数据</p>}
          {(jobs.state === "onServiceError" || jobs.state === "onNetWorkError") && (
            <button type="button" class={css.noJobs} onClick={() => void jobs.beginLoading()}>
              加载失败,点击重试
            </button>
          )}
        </>
      )}
    />
  );
}

/** How long the coins fall, and the figures of the pool roll. */
const rollTime = 2400;

function TopView({ provider, detail }: Props) {
  const page = usePageContext();
  // False until the coin animation reports that it is ready. Until then RollText gets no rollTime,
  // so the figures begin to roll together with the falling coins and not while the animation is
  // still loading.
  const [isRolling, setRolling] = useState(false);
  const openRecord = useOpening(() => provider.jumpToMyRecord());
  const openRules = useOpening(() =>
    MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl: `${mobileWeb}/app/talvor/${rulesPage}?authorizedKey=` }),
  );
  const earn = useOpening(() => provider.earnMoney());
  return (
    <div class={css.top}>
      <p class={css.headline}>早起打卡 瓜分金币</p>
      <LottieOfHost name="lottie_clock_early_background" class={css.animation} />
      <RollText
        class={css.pool}
        text={String(detail.rewardPoolAmount ?? 0)}
        rollTime={isRolling ? rollTime : undefined}
        width={du(25)}
        height={du(47)}
      />
      <LottieAnimation
        url="images/lottie/lottie_clock_early_coin.json"
        loop={false}
        class={css.animation}
        onReady={() => setRolling(true)}
      />
      <BulletList bullets={detail.bulletList ?? []} />
      <TrackedButton event={{ positionId: "827119100000" }} onTap={openRecord} class={css.record}>
        <span>我的战绩</span>
      </TrackedButton>
      <TrackedButton event={{ positionId: "827119110000" }} onTap={openRules} class={css.rules}>
        <span>打卡规则</span>
      </TrackedButton>
      <ActivityButton provider={provider} detail={detail} />
      <TrackedButton event={{ positionId: "827119090000" }} onTap={earn} class={css.earn}>
        <AssetImage name="images/activity/clock_early/earn_coin.png" alt="赚金币" />
      </TrackedButton>
      <Steps detail={detail} />
    </div>
  );
}

function Steps({ detail }: { detail: ClockDetailEntity }) {
  // Only the price follows the data, such as 消耗500金币 when no amount is known; the other subtitles
  // are fixed texts. The titles serve as keys and must stay distinct.
  const steps = [
    ["报名挑战", `消耗${stakeOf(detail)}金币`],
    ["早起打卡", "次日6-10点"],
    ["瓜分金币", "12点开奖"],
  ];
  // The index counts from 0 and the pictures from 1, giving step1.png to step3.png. A triangle
  // precedes each step but the first, so three steps have two triangles between them.
  return (
    <ol class={css.steps}>
      {steps.map(([title, subtitle], index) => (
        <li key={title}>
          {index > 0 && <AssetImage class={css.triangle} name="images/activity/clock_early/icon_triangle.png" />}
          <AssetImage name={`images/activity/clock_early/step${index + 1}.png`} />
          <b>{title}</b>
          <small>{subtitle}</small>
        </li>
      ))}
    </ol>
  );
}

/** What others have just done, one after the other. */
function BulletList({ bullets }: { bullets: PunchUserBean[] }) {
  // TopView turns a missing list into an empty one, and either way no carousel is set up, as there
  // would be nothing to turn.
  if (bullets.length === 0) return null;
  // Two users may have done the same thing, so texts can repeat and the position serves as the
  // key.
  return (
    <Carousel class={css.bullets} axis="y" autoplayDelay={3000} turningTime={1000}>
      {bullets.map(({ bulletContent, headImg }, index) => (
        <p key={index} class={css.bullet}>
          <UKCachedNetworkImage url={headImg} eager />
          <span>{bulletContent}</span>
        </p>
      ))}
    </Carousel>
  );
}

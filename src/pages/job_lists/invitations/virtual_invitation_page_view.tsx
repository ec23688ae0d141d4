import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { UKCardSwiper } from "#kit/card_swiper";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useApplyOutcome } from "./apply_outcome";
import { BottomCardView } from "./bottom_card_view";
import { JobCardView } from "./job_card_view";
import type { VirtualInvitationNotifier } from "./virtual_invitation_notifier";
import type { VirtualInvitationPageProvider } from "./virtual_invitation_page_provider";
import css from "./virtual_invitation_page_view.module.css";

interface Props {
  notifier: VirtualInvitationNotifier;
}

/** The deck with its title, its tip and the button to apply. Each part follows only what it shows. */
export function VirtualInvitationPageView({ provider }: { provider: VirtualInvitationPageProvider }) {
  const { notifier } = provider;
  useApplyOutcome(notifier);
  return (
    <div class={css.view}>
      <Tip notifier={notifier} />
      <Title notifier={notifier} />
      <div class={css.deck}>
        <Deck provider={provider} />
      </div>
      <ApplyButton notifier={notifier} />
      <AgreementLine notifier={notifier} />
    </div>
  );
}

function Title({ notifier }: Props) {
  return <h1 class={css.title}>{useNotifier(notifier, ({ title }) => title)}</h1>;
}

/** What the whole deck is, however many of its cards are left. */
function Tip({ notifier }: Props) {
  const { length } = useNotifier(notifier, ({ jobList }) => jobList);
  const { isSimilar, isInvitationUsedUp } = notifier;
  if (isSimilar) return <p class={css.recommend_tip}>邀约职位已看完，为你推荐以下相似职位</p>;
  if (length === 0 && !isInvitationUsedUp) return null;
  return (
    <div class={css.invitation_tip}>
      <AssetImage name="images/partJob/virtual_invitation/icon_nobbin.png" />
      <p class={css.bubble}>
        {isInvitationUsedUp ? "今天的邀约职位已看完～" : `嗨~ 有${length}个商户邀请你哦，快去报名吧！`}
      </p>
    </div>
  );
}

/** Drawn anew only for new cards: while the user swipes, the swiper alone is at work. */
function Deck({ provider }: { provider: VirtualInvitationPageProvider }) {
  const { notifier } = provider;
  const controller = useNotifier(notifier, (deck) => deck.controller);
  const { jobList } = notifier;
  const cards = [
    <BottomCardView key="bottom" provider={provider} />,
    ...jobList.map((job, index) => <JobCardView key={job.partJobId} job={job} index={index} notifier={notifier} />),
  ];
  return (
    <UKCardSwiper
      key={controller}
      cards={cards}
      controller={controller}
      onDragStart={(index) => {
        const job = jobList[index - 1];
        if (job) notifier.onDragStart(job.partJobId);
      }}
      onSwipe={() => notifier.onScrolled()}
    />
  );
}

function ApplyButton({ notifier }: Props) {
  const page = usePageContext();
  const hasCards = useNotifier(notifier, (deck) => deck.hasCards);
  const apply = useOpening(() => notifier.apply(page));
  return (
    <div class={css.apply_place}>
      {hasCards && <UKButton title="立即报名" class={css.apply} onTap={() => void apply()} />}
    </div>
  );
}

function AgreementLine({ notifier }: Props) {
  const page = usePageContext();
  const agreement = useNotifier(notifier, (deck) => deck.cardOf(deck.currentPartJobId).agreement);
  const title = agreement?.title ?? "用户协议";
  const open = useOpening(() =>
    MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl: agreement?.protocolLink ?? "", title }),
  );
  return (
    <div class={css.agreement}>
      {agreement && (
        <>
          Nobnob提醒你阅读
          <span class={css.agreement_title} data-tap="" onClick={() => void open()}>
            《{title}》
          </span>
        </>
      )}
    </div>
  );
}

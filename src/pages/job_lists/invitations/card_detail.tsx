import type { ComponentChildren } from "preact";
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { mobileWeb } from "#bridge/operator_addresses";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import verifiedGlyph from "#images/iconfont/58903_verified.svg?raw";
import { getNewLabelList } from "#jobs/label_records";
import { LabelViewV2 } from "#jobs/label_view";
import { phrases } from "#jobs/phrases";
import type { Id } from "#json/json_safety";
import { AssetImage, assetUrl } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { du, px } from "#kit/screen_util";
import { useHostAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./card_detail.module.css";
import type { CardJobEntity, CompanyBean } from "./records";
import { requireContent } from "./require_content";
import type { VirtualInvitationNotifier } from "./virtual_invitation_notifier";
import { WorkContent } from "./work_content";

/** What the platform guarantees, for jobs without an address of their own. */
const guaranteePage = `${mobileWeb}/app/talvor?pageCode=546d7bb2`;
const personal = 2;
/** `jobLineType` of work at a place. */
const offline = 2;

interface Props {
  card: CardJobEntity;
  partJobId: Id;
  /** The card's place in the deck, such as "1/5"; empty for similar jobs. */
  place: string;
  titleEvent: TrackerEventOptions;
  isInFront: boolean;
  notifier: VirtualInvitationNotifier;
}

/** The job on an invitation, from its publisher down to the way there. */
export function CardDetail({ card, partJobId, place, titleEvent, isInFront, notifier }: Props) {
  const page = usePageContext();
  const openJob = () => void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId });
  const openGuarantee = () =>
    void MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl: card.velquinProctionUrl ?? guaranteePage });
  /** A part that is reported once its card is in front. */
  const part = (
    positionId: string,
    look: string | undefined,
    onTap: (() => void) | undefined,
    view: ComponentChildren,
  ) => (
    <TrackerContainer event={{ positionId }} canExpose={() => isInFront} class={look} onTap={onTap}>
      {view}
    </TrackerContainer>
  );
  return (
    <div class={css.detail}>
      {card.company && <Company company={card.company} place={place} />}
      {part(
        "829521381921",
        css.guarantee,
        openGuarantee,
        <>
          <AssetImage
            name="images/partJob/virtual_invitation/icon_security.png"
            alt="求职保障"
            class={css.guarantee_mark}
          />
          <span class={css.guarantee_text}>已参加求职者保障计划{"  "}安心赚钱</span>
          <CustomIcon glyph={arrowGlyph} size={px(14)} color="#00c583" />
        </>,
      )}
      <TrackerContainer event={titleEvent} canExpose={() => isInFront} class={css.title}>
        {card.title}
      </TrackerContainer>
      <div class={css.salary}>{card.salaryRange}</div>
      <Labels card={card} />
      <h2 class={css.heading}>工作要求</h2>
      {part("829521381922", css.requirements, openJob, <Requirements card={card} />)}
      {part("829521381923", css.content, undefined, <WorkContent text={card.jobDesc ?? ""} openJob={openJob} />)}
      <h2 class={css.heading}>工作地址</h2>
      <Address card={card} partJobId={partJobId} isInFront={isInFront} notifier={notifier} />
    </div>
  );
}

function Company({ company, place }: { company: CompanyBean; place: string }) {
  const mark = markOf(company);
  return (
    <div class={css.company}>
      <UKCachedNetworkImage
        url={company.companyType === personal ? company.headImg : company.logo}
        class={css.logo}
        eager
      />
      <div class={css.company_texts}>
        <div class={css.company_name}>{company.name}</div>
        {mark && (
          <div class={css.company_mark}>
            {mark.text} <CustomIcon glyph={verifiedGlyph} size={px(10)} color={mark.color} />
          </div>
        )}
      </div>
      <span class={css.place}>{place}</span>
    </div>
  );
}

const marks: Record<number, { text: string; color: string }> = {
  1: { text: "企业认证", color: "#1277ff" },
  2: { text: "个人认证", color: "#ff8000" },
};

function markOf({ isOfficialAccount, companyType }: CompanyBean) {
  return isOfficialAccount ? { text: "Morvi官方", color: "#00e699" } : marks[companyType ?? 0];
}

/** The newer labels win, even when there are none of them. */
function Labels({ card: { labelInfoList, labels } }: { card: CardJobEntity }) {
  if (labelInfoList) {
    if (labelInfoList.length === 0) return null;
    return (
      <MaxLineWrap maxLine={3} spacing={du(4)} runSpacing={du(6)} class={css.labels}>
        {getNewLabelList(labelInfoList).map((label, index) => (
          <LabelViewV2 key={index} label={label} isCanJump={false} textSize={px(10)} />
        ))}
      </MaxLineWrap>
    );
  }
  if (!labels?.length) return null;
  return (
    <MaxLineWrap spacing={du(8)} class={css.labels}>
      {labels.map(({ labelName, labelStyleData }, index) => (
        <span
          key={index}
          class={css.label}
          style={{
            background: labelStyleData?.parsedBackground ?? undefined,
            borderColor: labelStyleData?.parsedBorderColor ?? undefined,
            color: labelStyleData?.parsedColor ?? undefined,
          }}
        >
          {labelName}
        </span>
      ))}
    </MaxLineWrap>
  );
}

const requirementIcon = (name: string) =>
  `url("${assetUrl(`images/partJob/virtual_invitation/work_detail_${name}_icon.png`)}")`;

function Requirements({ card }: { card: CardJobEntity }) {
  const parts: [icon: string, text: string | null][] = [
    ["date", card.jobDateDesc],
    ["time", card.jobTime],
    ["require", requireContent(card)],
  ];
  return parts.map(
    ([icon, text]) =>
      text && (
        <span key={icon} class={css.requirement} style={{ backgroundImage: requirementIcon(icon) }}>
          {phrases(text.split(" | "))}
        </span>
      ),
  );
}

function Address({
  card,
  partJobId,
  isInFront,
  notifier,
}: Pick<Props, "card" | "partJobId" | "isInFront" | "notifier">) {
  const page = usePageContext();
  const isOpenLocation = useNotifier(notifier, ({ hasLocationPermission }) => hasLocationPermission);
  const routePlan = useNotifier(notifier, (deck) => deck.cardOf(partJobId).routePlan);
  const { run: askForLocation } = useHostAction(() => HostLocationPlugin.openLocationPermission(page));
  const { place, distance } = card;
  const leadsToMap = place !== null && isOpenLocation;
  const openMap = () => {
    if (!leadsToMap) return;
    void MrvPageRouter.open(page, "WORK_MAP_PAGE", {
      ...place,
      jobTitle: card.title ?? "",
      destinationAddress: card.addressDetail,
      distance: distance?.distance ?? null,
    });
  };
  return (
    <TrackerContainer
      event={{ positionId: "829521381924" }}
      canExpose={() => isInFront}
      class={css.address}
      onTap={openMap}
    >
      <AssetImage name="images/partJob/virtual_invitation/icon_address.png" class={css.address_icon} />
      <div class={css.address_texts}>
        <div class={css.address_text}>{card.dynamicAddr ?? card.addressDetail}</div>
        <div class={css.way}>
          {leadsToMap && distance?.distance && <span class={css.distance}>{distance.distance}</span>}
          {place && routePlan && <span class={css.route}>{routePlan}</span>}
        </div>
      </div>
      {leadsToMap && <CustomIcon glyph={arrowGlyph} size={px(14)} color="#b0b5bf" />}
      {place && !isOpenLocation && card.jobLineType === offline && (
        <TrackerContainer class={css.location} onTap={askForLocation}>
          开启定位
        </TrackerContainer>
      )}
    </TrackerContainer>
  );
}

/*
 * Draws the card for a successful application, with either one wide chat entry or a set of contact
 * tiles. The choice hangs on the `contactWay` of the application. Tiles and chat entry alike hand
 * their taps to the shared `MerchantContact`, which opens the chat or copies a number. `Channels`
 * picks the look of a tile from a table and adds a telephone tile when the company has a number
 * that the main tile doesn't stand for.
 */
import arrowGlyph from "#images/iconfont/58962_arrow_right_small.svg?raw";
import successGlyph from "#images/iconfont/58975_success.svg?raw";
import { ApplyResultEntity } from "#jobs/application_records";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { TrackerContainer } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { ResultHeading } from "../result_heading";
import { contactWays, type MerchantContact } from "./merchant_contact";
import css from "./offline_title_card.module.css";
import type { SuccessTitle } from "./success_title";

interface Channel {
  title: string;
  icon: string;
  /**
   * Background of the whole tile. `ChatOnly` takes just the icon of its channel and leaves title
   * and color unused.
   */
  color: string;
}

const chat: Channel = { title: "立即沟通", icon: "images/apply/apply_contact_im_icon.png", color: "#f6f7fb" };
const qq: Channel = { title: "QQ联系", icon: "images/apply/apply_contact_qq_icon.png", color: "#f6f7fb" };
const wechat: Channel = { title: "微信联系", icon: "images/apply/apply_contact_wechat_icon.png", color: "#ebfff8" };
const phone: Channel = { title: "电话联系", icon: "images/apply/apply_contact_phone_icon.png", color: "#e3efff" };
const ding: Channel = { title: "钉钉联系", icon: "images/apply/apply_contact_ding_icon.png", color: "#e3efff" };

/** How an employer can be reached beside the chat, by `contactWay`. */
const channels: Record<number, Channel> = { 1: qq, 2: wechat, 3: qq, 4: wechat, 5: phone, 6: ding, 7: phone };

/** The outcome of an application for a job at the employer's place, with every way to reach the employer. */
export function ApplyOfflineTitleNewUiWidget({ title }: { title: SuccessTitle }) {
  // `SuccessTitle.loadDetail` writes the server's answer into this same object, so `contactWay`
  // has to be read at each drawing. It can change between two of them and swap the tiles for the
  // single chat entry.
  const { contact, resultEntity } = title;
  useNotifier(contact);
  return (
    <ResultHeading
      glyph={successGlyph}
      title="报名成功"
      line={<span class={css.line}>请主动联系商家确认上班时间</span>}
      isLarge
    >
      <div class={css.contacts}>
        {resultEntity.contactWay === contactWays.chat ? <ChatOnly contact={contact} /> : <Channels contact={contact} />}
      </div>
    </ResultHeading>
  );
}

function ChatOnly({ contact }: { contact: MerchantContact }) {
  const open = useOpening(() => contact.imOnline());
  return (
    <TrackerContainer
      event={{ positionId: "101010011003", moduleData: contact.resultEntity }}
      onTap={open}
      class={css.chatOnly}
    >
      <AssetImage name={chat.icon} />
      在线联系商家
      <CustomIcon glyph={arrowGlyph} size={du(12)} />
      <span class={css.tag}>快速上岗</span>
    </TrackerContainer>
  );
}

function Channels({ contact }: { contact: MerchantContact }) {
  const { resultEntity } = contact;
  const { contactWay, companyTelephone } = resultEntity;
  // A number without an entry gives undefined, and then there is no second tile. TypeScript
  // doesn't show this, as the type of the table promises a channel for any number.
  const channel = channels[contactWay ?? contactWays.chat];
  // Compares the channel object, not the number, because 5 and 7 both map to `phone`. With a
  // company telephone, way 2 gives chat, WeChat and telephone, while way 5 gives chat and
  // telephone without a second telephone tile.
  const hasFurtherPhone = channel && channel !== phone && companyTelephone;
  return (
    <>
      <ContactTile channel={chat} event={contact.getTrackerEvent({ isIm: true })} open={() => contact.imOnline()} />
      {channel && (
        <ContactTile
          channel={channel}
          event={contact.getTrackerEvent()}
          open={() => contact.copyContactNo()}
          tag={contact.getRefundText() ?? "快速上岗"}
        />
      )}
      {hasFurtherPhone && (
        <ContactTile
          channel={phone}
          event={{
            positionId: "814629310000",
            moduleData: resultEntity,
            distinctFields: { contactWay: String(contactWay), extraContactWay: String(contactWays.phone) },
          }}
          open={() => contact.copyContactNo(byPhone(resultEntity))}
        />
      )}
    </>
  );
}

/** The application with the company's telephone as the employer's contact. */
function byPhone(application: ApplyResultEntity): ApplyResultEntity {
  // Builds a new record instead of changing the given one, which the other tiles and the page
  // still read. For an application by WeChat, `contactNo` becomes the telephone and the former
  // `contactNo` moves to `client_p_companyWechatNo`; for other ways that field is null.
  const { mainPartJobApplyId, mainPartJobId, contactWay, contactNo, companyTelephone } = application;
  return new ApplyResultEntity({
    mainPartJobApplyId,
    mainPartJobId,
    contactWay: contactWays.phone,
    contactNo: companyTelephone,
    client_p_companyWechatNo: contactWay === contactWays.wechat ? contactNo : null,
  });
}

interface TileProps {
  channel: Channel;
  event: TrackerEventOptions;
  open: () => Promise<unknown>;
  /**
   * An empty text leaves the tag out just like a missing one. The fallback in `Channels` uses
   * `??`, so it steps in for null or undefined but not for an empty text.
   */
  tag?: string;
}

function ContactTile({ channel: { title, icon, color }, event, open, tag }: TileProps) {
  const tap = useOpening(open);
  return (
    <TrackerContainer event={event} onTap={tap} class={css.tile} style={{ background: color }}>
      <AssetImage name={icon} />
      <span>
        {title}
        <CustomIcon glyph={arrowGlyph} size={du(12)} />
      </span>
      {tag && <span class={css.tag}>{tag}</span>}
    </TrackerContainer>
  );
}

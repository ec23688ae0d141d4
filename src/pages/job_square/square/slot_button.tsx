import { remindOfSale } from "#activity/flash_sale/sale_reminder";
import remindIcon from "#images/jobSquare/job_square_seckill_remind_icon.svg?raw";
import { CustomIcon } from "#kit/icon";
import { useHostAction } from "#kit/single_action";
import { UKToast } from "#kit/toast";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { type JobSquareSeckillEntity, seckillStatus } from "./seckill_records";
import css from "./slot_button.module.css";
import { openSeckill } from "./title_limit_time_view_model";

const reminderTexts = { done: "您已经预约成功啦", noCalendar: "请在设置页面打开日历权限哦～" };

interface Props {
  slot: JobSquareSeckillEntity;
  refresh: () => void;
}

/** What the user can do about a slot of the flash sale now. */
export function SlotButton({ slot, refresh }: Props) {
  const page = usePageContext();
  const { status, hasGoods, left } = slot;
  if (status === seckillStatus.willBegin) return <RemindButton slot={slot} refresh={refresh} />;
  if (status === seckillStatus.going && left > 0) {
    return (
      <TrackerContainer
        event={{ positionId: "811915741357", moduleData: slot, listTag: hasGoods ? 0 : 1 }}
        onTap={() => openSeckill(page, slot)}
        class={css.button}
      >
        {hasGoods ? "抢购" : "抢名额"}
      </TrackerContainer>
    );
  }
  if (status !== seckillStatus.going && status !== seckillStatus.over) return null;
  return (
    <TrackerContainer event={{ positionId: "811915741505", moduleData: slot }} class={`${css.button} ${css.end}`}>
      已抢完
    </TrackerContainer>
  );
}

function RemindButton({ slot, refresh }: Props) {
  const page = usePageContext();
  const { run: remind } = useHostAction(async () => {
    const { id, title, beginTime, seckillContent } = slot;
    if (id === null || title === null || beginTime === null || seckillContent === null) return;
    await remindOfSale(slot, slot.hasGoods ? "goods" : "job", reminderTexts, page, () => {
      slot.setNotice = true;
      refresh();
    });
  });
  const isSet = slot.setNotice === true;
  return (
    <TrackerContainer
      event={{ positionId: isSet ? "811915741506" : "811915741356", moduleData: slot }}
      onTap={isSet ? () => UKToast.show(reminderTexts.done, page) : remind}
      class={`${css.button} ${isSet ? css.isSet : css.remind}`}
    >
      {!isSet && <CustomIcon glyph={remindIcon} />}
      {isSet ? "已预约" : "提醒我"}
    </TrackerContainer>
  );
}

import { UKSwitch } from "#kit/switch";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import type { PlatformMsgNotifier } from "./platform_msg_notifier";
import type { PushGuides } from "./push_guides";
import css from "./push_msg_manager_page.module.css";
import { type MsgDataNet, type MsgItemData, switchTitles } from "./records";

interface Props {
  notifier: PlatformMsgNotifier;
  group: MsgDataNet;
  item: MsgItemData;
  guides: PushGuides;
}

/** One switch of the server's. */
export function MsgItemWidget({ notifier, group, item, guides }: Props) {
  const title = item.title ?? "";
  const isOn = item.value === true;
  const isPersonalized = title === switchTitles.personalized;
  const event = {
    positionId: isPersonalized ? "815511880000" : "815511890000",
    distinctFields: { title, status: isOn },
  };
  const change = (isOpen: boolean) => {
    HostTrackerPlugin.addClick(event);
    return notifier.changeItemState(group, item, isOpen);
  };
  return (
    <TrackerContainer event={event} class={css.row}>
      <div class={css.texts}>
        <b>{title}</b>
        <small>{item.desc}</small>
      </div>
      <span ref={isPersonalized ? guides.anchors.personalized : undefined}>
        <UKSwitch isOn={isOn} label={title} onChange={change} />
      </span>
    </TrackerContainer>
  );
}

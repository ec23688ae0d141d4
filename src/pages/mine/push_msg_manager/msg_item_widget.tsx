/*
 * Draws one switch of a group with its title and description, and turns a tap into a tracked click
 * followed by changeItemState. It keeps no state: what it shows is read from the item at each
 * render.
 */
import { UKSwitch } from "#kit/switch";
import { usePageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import { changeItemState } from "./message_settings";
import type { PushGuides } from "./push_guides";
import css from "./push_msg_manager_page.module.css";
import { type MsgDataNet, type MsgItemData, switchTitles } from "./records";

interface Props {
  group: MsgDataNet;
  item: MsgItemData;
  guides: PushGuides;
}

/** One switch of the server's. */
export function MsgItemWidget({ group, item, guides }: Props) {
  const page = usePageContext();
  const title = item.title ?? "";
  const isOn = item.value === true;
  const isPersonalized = title === switchTitles.personalized;
  // The status is the one drawn before the tap, so switching on an item that is off records false.
  // A null value counts as off.
  const event = {
    positionId: isPersonalized ? "815511880000" : "815511890000",
    distinctFields: { title, status: isOn },
  };
  // The click is recorded before the change starts, so it counts even if saving is refused.
  const change = (isOpen: boolean) => {
    HostTrackerPlugin.addClick(event);
    return changeItemState(group, item, isOpen, page);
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

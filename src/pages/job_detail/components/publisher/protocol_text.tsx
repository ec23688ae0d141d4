import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import css from "./publisher_card.module.css";

export function ProtocolText() {
  const protocolText = useNotifier(useProvided(WorkDetailPageNotifier), (job) => job.protocolText);
  return protocolText ? <p class={css.protocol}>{protocolText}</p> : null;
}

import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { WorkDetailPageProvider } from "../../work_detail_page_provider";
import css from "./publisher_card.module.css";

/** What the host has to say of the agreement with the job's publisher. */
export function ProtocolText() {
  const { partJobId } = useProvided(WorkDetailPageNotifier);
  const protocolText = useNotifier(useProvided(WorkDetailPageProvider), (page) => page.protocolTexts.get(partJobId));
  return protocolText ? <p class={css.protocol}>{protocolText}</p> : null;
}

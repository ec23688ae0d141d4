import { useNotifier } from "#platform/change_notifier";
import { ApplyResultRecommendTitle1, ApplyResultRecommendTitle2 } from "../recommend_titles";
import { ActionCards } from "./action_cards";
import type { ApplyResultTitleVm } from "./apply_result_title_vm";
import { ApplyOfflineTitleNewUiWidget } from "./offline_title_card";
import { ApplyOnlineTitleNewUiWidget } from "./online_title_card";

/** The outcome of an application, what the user can still do, and the heading of the further jobs. */
export function ApplyResultTitleView({ title }: { title: ApplyResultTitleVm }) {
  useNotifier(title);
  return (
    <>
      {title.isOnline ? <ApplyOnlineTitleNewUiWidget title={title} /> : <ApplyOfflineTitleNewUiWidget title={title} />}
      <ActionCards followUps={title.followUps} />
      {title.isOnline ? <ApplyResultRecommendTitle1 text="相关兼职" /> : <ApplyResultRecommendTitle2 />}
    </>
  );
}

import type { ComponentChildren } from "preact";
import { AssetImage } from "#kit/asset_image";
import { useFact } from "#kit/known";
import { usePlaceAbove } from "#kit/page/place_above";
import { useHostAction, useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { authorization } from "#profile/cloud_resume/authorization";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import { userResume } from "#profile/user_resume";
import { TrackedButton } from "#tracking/tracker_container";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import css from "./action_cards.module.css";
import type { FollowUps } from "./follow_ups";
import { merchantWord } from "./success_title";

interface Props {
  followUps: FollowUps;
}

/** One card for each further step that raises the chance of being hired. */
export function ActionCards({ followUps }: Props) {
  useNotifier(followUps);
  useNotifier(followUps.helper);
  const { needPicture, needComputer, cloudResume } = followUps.resultEntity;
  const isAuthorized = useFact(authorization) === true;
  const canImprove = cloudResume === true && followUps.hasAliPay && !isAuthorized;
  return (
    <>
      <Place isNeeded={needPicture === true}>
        <ApplyResultUploadImgWidget followUps={followUps} />
      </Place>
      <Place isNeeded={followUps.isVisibleHelper}>
        <ApplyResultHelperWidget followUps={followUps} />
      </Place>
      <Place isNeeded={needComputer === true}>
        <ApplyHaveComputerWidget followUps={followUps} />
      </Place>
      <Place isNeeded={canImprove}>
        <ApplyImproveResumeWidget followUps={followUps} />
      </Place>
    </>
  );
}

function Place({ isNeeded, children }: { isNeeded: boolean; children: ComponentChildren }) {
  const place = usePlaceAbove(isNeeded);
  return isNeeded && place.around(children);
}

function ApplyResultUploadImgWidget({ followUps }: Props) {
  const pictureCount = useFact(userResume)?.userImages?.length ?? 0;
  const isDone = pictureCount > 0;
  const card = isDone
    ? { title: `已上传${pictureCount}张照片`, text: `${merchantWord}会优先录取您哦~` }
    : { title: "推荐上传照片", badge: "+12%录取率", text: `${merchantWord}会优先联系有照片的候选人哦~` };
  return (
    <ActionCard
      {...card}
      button={isDone ? "去查看" : "去上传"}
      isDone={isDone}
      event={{ positionId: "101010011006", moduleData: followUps.resultEntity }}
      onTap={() => followUps.goUploadImg()}
    />
  );
}

function ApplyResultHelperWidget({ followUps }: Props) {
  return (
    <ActionCard
      title={`${merchantWord}邀您填写`}
      badge="+25%录取率"
      text="完成填写后会提高录取率哦~"
      button="去填写"
      event={{ positionId: "101010011005", moduleData: followUps.resultEntity }}
      onTap={() => followUps.showHelper(true)}
    />
  );
}

function ApplyHaveComputerWidget({ followUps }: Props) {
  const page = usePageContext();
  const isAnswered = followUps.hasComputer !== null;
  const ask = async () => {
    const { ApplyNeedComputerDialog } = await import("./apply_need_computer_dialog");
    await ApplyNeedComputerDialog.showDialog(followUps, page);
  };
  return (
    <ActionCard
      title={`${merchantWord}需要了解您`}
      badge="+12%录取率"
      text="完成填写后会提高录取率哦~"
      button={isAnswered ? "去查看" : "去提交"}
      isDone={isAnswered}
      event={{ positionId: "101010011004", moduleData: followUps.resultEntity }}
      onTap={ask}
    />
  );
}

function ApplyImproveResumeWidget({ followUps }: Props) {
  const authorise = useOpening(() => followUps.startAuthorize());
  return (
    <ActionCard
      title="一键完善简历"
      badge="+25%录取率"
      text="授权自动完善简历后更有可能被录取哦！"
      button={
        <>
          <AssetImage name="images/mine/resume_alipay_icon.png" />
          一键完善
        </>
      }
      event={{
        positionId: "814618260000",
        remark: JSON.stringify({ cloudResumeScene: cloudResumeScenes.applicationSent }),
      }}
      onTap={authorise}
    />
  );
}

interface CardProps {
  title: string;
  badge?: string;
  text: string;
  button: ComponentChildren;
  isDone?: boolean;
  event: TrackerEventOptions;
  onTap: () => unknown;
}

function ActionCard({ title, badge, text, button, isDone = false, event, onTap }: CardProps) {
  const { run: tap } = useHostAction(onTap);
  return (
    <section class={css.card}>
      <div class={css.texts}>
        <h2>
          {title}
          {badge && <small>{badge}</small>}
        </h2>
        <p>{text}</p>
      </div>
      <TrackedButton event={event} onTap={tap} class={css.action} data-done={isDone || undefined}>
        {button}
      </TrackedButton>
    </section>
  );
}

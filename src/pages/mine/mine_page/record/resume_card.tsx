import type { AccountInfo } from "#bridge/account_info";
import { HostBridgePlugin } from "#bridge/host_bridge_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { useFact } from "#kit/known";
import { px } from "#kit/screen_util";
import { isIOS } from "#platform/device";
import { type PageContext, usePageContext } from "#platform/page_context";
import { authorization } from "#profile/cloud_resume/authorization";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import { isBaseInfoComplete } from "../account_texts";
import { Entry } from "../entry";
import { MineCircularProgress } from "./circular_progress";
import css from "./resume_card.module.css";

interface Props {
  account: AccountInfo;
  resumePercent: number;
}

/** The resume's score. As long as something is missing, the card says what to do next. */
export function ResumeCard({ account, resumePercent }: Props) {
  const isComplete = resumePercent === 100;
  return (
    <div class={css.resume} data-complete={isComplete || undefined}>
      <div class={css.badge}>
        <MineCircularProgress percent={resumePercent} />
      </div>
      {isComplete ? <Shortcuts account={account} /> : <NextSteps account={account} />}
    </div>
  );
}

/** Keeps the place of a card that takes long to come. */
export function ResumeCardRoom() {
  return <div class={css.resume} />;
}

const openIntention = (page: PageContext, { preferenceCityId }: AccountInfo) =>
  MrvPageRouter.open(page, "SELECT_JOB_INTENTION", { preferenceCityId: preferenceCityId ?? 0 });

function Shortcuts({ account }: { account: AccountInfo }) {
  const page = usePageContext();
  return (
    <div class={css.shortcuts}>
      <Entry positionId="814215991404" onOpen={() => openIntention(page, account)}>
        <AssetImage name="images/mine/mine_resume_qz_icon.png" />
        求职意向
      </Entry>
      <Entry positionId="814215991409" jumpKey="USER_MINE_RESUME_PAGE">
        <AssetImage name="images/mine/mine_resume_jl_icon.png" />
        我的简历
      </Entry>
    </div>
  );
}

function NextSteps({ account }: { account: AccountInfo }) {
  const page = usePageContext();
  const isAuthorize = useFact(authorization) === true;
  const isComplete = isBaseInfoComplete(account);
  const baseInfo = baseInfoStep(isComplete, isAuthorize);
  const hasIntention = Boolean(account.userPreferences?.length);
  return (
    <>
      <div class={css.heading}>
        <div>
          <p class={css.rank}>
            竞争力超过<em>{account.competitive ?? 0}%</em>求职者
          </p>
          <p class={css.advice}>完善简历，录取率更高！</p>
        </div>
        <Entry class={css.link} positionId="814215981408" jumpKey="USER_MINE_RESUME_PAGE">
          我的简历
          <CustomIcon glyph={arrowGlyph} size={px(10)} />
        </Entry>
      </div>
      <div class={css.steps}>
        <AssetImage class={css.headline} name="images/mine/mine_resume_speedtext.png" alt="求职加速" />
        <Entry
          class={css.step}
          positionId={baseInfo.positionId}
          jumpKey="USER_MINE_RESUME_PAGE"
          onOpen={isComplete ? undefined : () => openBaseInfoPrompt(page, account, isAuthorize)}
        >
          <AssetImage name="images/mine/mine_resume_edit.png" />
          <b>{baseInfo.title}</b>
          <span class={css.action}>{baseInfo.action}</span>
        </Entry>
        <Entry class={css.step} positionId="814215981449" onOpen={() => openIntention(page, account)}>
          <AssetImage name="images/mine/mine_resume_preference.png" />
          <b>{hasIntention ? "求职意向" : "填写求职意向"}</b>
          <span class={css.action}>{hasIntention ? "去修改" : "去填写"}</span>
        </Entry>
      </div>
    </>
  );
}

function baseInfoStep(isComplete: boolean, isAuthorize: boolean) {
  if (isComplete) return { title: "继续完善简历", action: "去完善", positionId: "814215981448" };
  if (isAuthorize) return { title: "完善基础信息", action: "去完善", positionId: "814215981461" };
  return { title: "使用芝麻工作证完善简历", action: "一键完善", positionId: "814215981447" };
}

/** Shows the prompt for basic information over the tab, with what the account has. */
function openBaseInfoPrompt(page: PageContext, account: AccountInfo, isAuthorize: boolean): void {
  const { sex, name, birthday, professionName } = account;
  const { authResume, anonymSwitch, isAnonym, authResidueTime, authResiduePrompt } = account;
  const prompt = {
    sex: sex?.key ?? "OTHER",
    name: name ?? "",
    birthday: birthday ?? "",
    professionName: professionName ?? "",
    isAuthorize,
    cloudResumeScene: cloudResumeScenes.mineCard,
    authResume,
    anonymSwitch,
    isAnonym,
    authResidueTime,
    authResiduePrompt,
    moduleUrl: "mine/base_info_dialog_page",
  };
  const opened = isIOS()
    ? page.askOnce("baseInfoDialog", () => HostBridgePlugin.invokeMethod("baseInfoDialog", prompt))
    : MrvPageRouter.open(page, "BASE_INFO_DIALOG_PAGE", prompt);
  void opened;
}

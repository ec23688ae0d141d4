import { AssetImage } from "#kit/asset_image";
import { UKBaseButton } from "#kit/button";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { DialogUtil, type PopUpOptions } from "#kit/dialog_util";
import { CustomizeSwitchButton } from "#kit/form/customize_switch_button";
import { Fields } from "#kit/form/fields";
import type { SaveOutcome } from "#kit/form/save_and_tell";
import { CloseGlyph, hideKeyboardOnFreeGround } from "#kit/form/sheet_frame";
import { useFinish } from "#kit/form/use_finish";
import { useFact } from "#kit/known";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { hideKeyboard } from "#kit/text_field";
import { useNotifier } from "#platform/change_notifier";
import type { PageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { authorization } from "#profile/cloud_resume/authorization";
import { TrackerContainer } from "#tracking/tracker_container";
import { InformationCard } from "./information_card";
import {
  type BaseInformationAlertOptions,
  ResumeBaseInformationAlertProvider,
} from "./resume_base_information_alert_provider";
import css from "./resume_base_information_alert_view.module.css";

/** The operator may show a banner of its own. */
const cloudResumeBanner = import.meta.env.VITE_CLOUD_RESUME_BANNER ?? "images/mine/zm_entry_bg_new.svg";

/** Asks for the basic information of the resume. The promise brings what came of the save, once there was one. */
export function showBaseInformationAlert(
  page: PageContext,
  options: BaseInformationAlertOptions,
  { needPop }: Pick<PopUpOptions, "needPop"> = {},
): Promise<SaveOutcome | undefined> {
  return DialogUtil.showBottomDialog<SaveOutcome>(() => <ResumeBaseInformationAlertView options={options} />, page, {
    barrierDismissible: false,
    needPop,
    form: "base information",
  });
}

function ResumeBaseInformationAlertView({ options }: { options: BaseInformationAlertOptions }) {
  const finish = useFinish();
  const provider = useOwned((page) => new ResumeBaseInformationAlertProvider(options, page));
  useNotifier(provider);
  const isAuthorize = useFact(authorization) || options.isAuthorize;
  const save = () => {
    hideKeyboard(); // what an input method still composes becomes part of the name
    return finish(() => provider.checkBaseInfoChange());
  };

  return (
    <section class={css.sheet} onClick={hideKeyboardOnFreeGround}>
      <AssetImage
        class={isAuthorize ? css.headerWithoutOffer : css.header}
        name={isAuthorize ? "images/mine/information_no_tip_image.png" : "images/mine/information_tip_image.png"}
        alt="完善基本信息"
      />
      <CloseGlyph class={css.close} positionId="822316091426" />
      <Fields>
        <InformationCard provider={provider} />
      </Fields>
      {!isAuthorize && <CloudResumeBanner provider={provider} />}
      <p class={css.note}>出生日期不会展示给商家，仅用于劳务合同</p>
      {provider.resume.anonymSwitch && (
        <div class={css.anonym}>
          <AssetImage name="images/mine/resume_anonym_icon.png" />
          <span>开启匿名报名</span>
          <Fields>
            <CustomizeSwitchButton
              value={provider.form.values.isAnonym === 1}
              onChanged={(isOn) => provider.change({ isAnonym: isOn ? 1 : 0 })}
              height={px(24)}
              label="开启匿名报名"
            />
          </Fields>
        </div>
      )}
      <div class={css.footer}>
        <UKBaseButton
          event={{ positionId: "822316091428" }}
          onTap={save}
          class={`${css.save} ${provider.form.isComplete ? "" : css.incomplete}`}
        >
          保存
        </UKBaseButton>
      </div>
    </section>
  );
}

function CloudResumeBanner({ provider }: { provider: ResumeBaseInformationAlertProvider }) {
  const { cloudResumeScene } = provider.options;
  const event = { positionId: "814216061416", remark: JSON.stringify({ cloudResumeScene }) };
  const start = useOpening(() => provider.cloudResume.startAuthorize(cloudResumeScene));
  return (
    <TrackerContainer event={event} onTap={start} class={css.banner}>
      <UKCachedNetworkImage url={cloudResumeBanner} fit="contain" eager />
    </TrackerContainer>
  );
}

/*
 * Draws the form for real-name certification and closes itself after success. The typed text lives
 * in the notifier, which the page owns: each field writes its own part through `change`, and the
 * notification brings the new value back in the next render. The button starts `certification`,
 * which never closes the page directly but sends an event that the page listens for.
 */
import { useEffect } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { pictureServer } from "#bridge/operator_addresses";
import { bool, record } from "#json/record";
import { assetUrl } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { BoxedTextField, FieldRow } from "#kit/form/field_row";
import { FinishedButton } from "#kit/form/finished_button";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { CertificationNotifier } from "./certification_notifier";
import css from "./certification_page.module.css";

/**
 * The flag decides only which heading is shown and whether the note about the résumé appears. What
 * is submitted stays the same.
 */
class CertificationArguments extends record({ isModifyBaseInfo: bool }) {}

/** Real-name certification; it closes once anybody has heard that it has succeeded. */
export function CertificationPage() {
  const page = usePageContext();
  const { isModifyBaseInfo } = usePageArguments(CertificationArguments);
  // `useOwned` ties the notifier to this page, and `useNotifier` redraws the page on each change.
  // Without the latter the fields would keep showing their old values.
  const notifier = useNotifier(useOwned((page) => new CertificationNotifier(page)));
  // The arrow function returns what `addEventListener` gives back, and the effect uses that as its
  // cleanup when the page goes. Any sender of the event closes the page, not just this form. The
  // empty dependency list keeps it to one subscription per mounted page.
  useEffect(() => NotificationCenter.addEventListener("realNameAuthSuccess", () => void page.pop()), []);
  return (
    <PageFrame bar={<UKNavigationBar title="实名认证" />} background="linear-gradient(#3b82f6, #a9cbff)" icons="light">
      <section class={css.card} style={{ backgroundImage: `url("${assetUrl("images/mine/bg_certification.png")}")` }}>
        <OperatorPicture class={css.picture} name="image_user_certification" />
        <OperatorPicture class={css.tip} name="ic_certification_security_tip" />
        <h2>{isModifyBaseInfo ? "实名认证" : "完善个人实名信息，解除账号风险"}</h2>
        {isModifyBaseInfo && <p class={css.note}>请完成实名认证，您的实名信息将同步至简历</p>}
        <div class={css.fields}>
          <FieldRow label="真实姓名">
            <BoxedTextField
              value={notifier.name}
              onChange={(name) => notifier.change({ name })}
              maxLength={10}
              placeholder="请输入"
              label="真实姓名"
            />
          </FieldRow>
          <FieldRow label="身份证号">
            <BoxedTextField
              value={notifier.identityCardNO}
              onChange={(identityCardNO) => notifier.change({ identityCardNO })}
              maxLength={18}
              placeholder="请输入"
              label="身份证号"
            />
          </FieldRow>
        </div>
        <FinishedButton text="提交认证" onTap={() => notifier.certification()} positionId="813910730000" />
      </section>
    </PageFrame>
  );
}

/** The operator's own picture, where there is one; the module's until then. */
function OperatorPicture({ name, class: extra }: { name: string; class?: string }) {
  // One name serves both sources: "ic_certification_security_tip" is looked for as a PNG on the
  // picture server and under `images/mine/`. A new picture therefore needs a bundled file of the
  // same name to have a placeholder.
  return (
    <UKCachedNetworkImage
      class={extra}
      url={`${pictureServer}/${name}.png`}
      useDefaultPlaceholder={false}
      placeholderImage={`images/mine/${name}.png`}
      fit="contain"
    />
  );
}

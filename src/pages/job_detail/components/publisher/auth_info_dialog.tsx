/*
 * Opens a dialog that explains the certificate of an enterprise or a person, with a picture, a
 * title and a text chosen by the publisher's type.
 */
import { AssetImage } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { DialogUtil } from "#kit/dialog_util";
import type { PageContext } from "#platform/page_context";
import css from "./auth_info_dialog.module.css";
import { enterprise, person } from "./publish_company_entity";

/** What a publisher's certificate means, by `publisherType`. */
const explanations: Record<number, { picture: string; title: string; text: string }> = {
  [enterprise]: {
    picture: "images/job_detail/jobs_ic_company_publish.png",
    title: "什么是企业认证",
    text: "企业认证是商家注册Morvi时，提供营业执照、身份证等相关信息并且认证通过的企业，企业认证的商家更加安全可靠",
  },
  [person]: {
    picture: "images/job_detail/jobs_ic_person_publish.png",
    title: "什么是个人认证",
    text: "个人认证是商家注册Morvi时，提供身份证、芝麻信用等相关信息并且实名认证通过的商家",
  },
};

/**
 * Callers may pass any type: one without an entry above, such as 3, resolves at once and opens
 * nothing. `PublishCompanyView` relies on this, as it passes `publisherType` on unchecked.
 */
export async function showAuthInfoDialog(publisherType: number, page: PageContext): Promise<void> {
  const explanation = explanations[publisherType];
  if (!explanation) return;
  // The layer handed to the builder is the dialog itself, which is how the button can close it.
  await DialogUtil.showCenterDialog(
    (layer) => (
      <div class={css.dialog}>
        <AssetImage name={explanation.picture} />
        <h2>{explanation.title}</h2>
        <p>{explanation.text}</p>
        <UKButton title="我知道了" class={css.button} onTap={() => layer.close()} />
      </div>
    ),
    page,
  );
}

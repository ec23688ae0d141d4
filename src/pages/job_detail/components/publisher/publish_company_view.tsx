/*
 * Puts a certificate, and sometimes a label picture, under the publisher's name in `PublisherRow`.
 * Text and icon come from `certificateOf`, the label from `labelUrlOf`. The certificate has its
 * own tap, which opens the explanation and must not reach the row around it.
 */
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { usePageContext } from "#platform/page_context";
import { showAuthInfoDialog } from "./auth_info_dialog";
import { enterprise, type PublishCompanyEntity, person } from "./publish_company_entity";
import css from "./publish_company_view.module.css";
import { PublisherRow } from "./publisher_row";

/** The publisher with a certificate; a tap on that explains it. */
export function PublishCompanyView({ publisher }: { publisher: PublishCompanyEntity }) {
  const page = usePageContext();
  const certificate = certificateOf(publisher);
  const labelUrl = labelUrlOf(publisher);
  const explain = (event: MouseEvent) => {
    event.stopPropagation(); // it isn't a tap on the row
    // The dialog goes by `publisherType` alone, so an official account of type 1 gets the
    // enterprise explanation.
    void showAuthInfoDialog(publisher.publisherType, page);
  };
  return (
    <PublisherRow publisher={publisher}>
      <div data-tap class={css.certificate} onClick={explain}>
        <SmallPicture url={certificate.icon} width={px(12)} height={px(12)} />
        {certificate.text}
        {labelUrl && <img src={labelUrl} alt="" />}
      </div>
    </PublisherRow>
  );
}

/**
 * The order matters: an official account also has a type, and testing the type first would show
 * the ordinary certificate. An unknown type yields an empty text and no icon.
 */
function certificateOf({ isOfficialAccount, publisherType, ...icons }: PublishCompanyEntity) {
  if (isOfficialAccount) return { text: "Morvi官方", icon: icons.officialIcon };
  if (publisherType === enterprise) return { text: "企业认证", icon: icons.orgIcon };
  if (publisherType === person) return { text: "个人认证", icon: icons.personalIcon };
  return { text: "", icon: null };
}

/**
 * Types 1 and 2 each have their own picture; any other value gives null, and no image is drawn.
 */
function labelUrlOf({ companyLabelType, logoDescUrlType1, logoDescUrlType2 }: PublishCompanyEntity): string | null {
  if (companyLabelType === 1) return logoDescUrlType1;
  return companyLabelType === 2 ? logoDescUrlType2 : null;
}

/*
 * Reads and draws the component that presents a job's famous brand. The kind at the end joins the
 * two halves: its read turns the server's widgetInfo into an entity or turns it down, and the view
 * draws the media, the brand's names and the certificate from that entity. A tap on the card leads
 * to the company's home page where there is one.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { intOrNull, list, listOf, object, record, text, textOrNull } from "#json/record";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { ImageEntity } from "../image_entity";
import { JobTracker } from "../job_tracker";
import { ImagePageView } from "../pictures/image_page_view";
import css from "./job_famous_brand_info.module.css";

export class BrandDetailInfoEntity extends record({
  logoUrl: textOrNull,
  title: textOrNull,
  subTitle: textOrNull,
  desc: textOrNull,
  famousCompanyId: textOrNull,
  companyType: intOrNull,
  /** How lately the brand was there. */
  active: textOrNull,
  authUrl: textOrNull,
  mediaList: list(ImageEntity),
  videoInfo: object(ImageEntity),
  imageList: listOf(text),
}) {
  /** The brand's video and pictures; where the server sends none apart, its list of both. */
  get media(): ImageEntity[] {
    const { videoInfo, imageList, mediaList } = this;
    // An empty imageList counts as none: without a videoInfo too, the mixed mediaList is used as
    // the server sent it, or an empty list when that is missing as well.
    if (!videoInfo && !imageList?.length) return mediaList ?? [];
    // A video needs both imageUrl and videoUrl; with one of them missing it is left out and the
    // pictures stand alone.
    const video = videoInfo?.imageUrl && videoInfo.videoUrl ? [videoInfo] : [];
    // The video comes first, then the pictures in the server's order: one complete video and two
    // URLs give three entities. The bare URLs are wrapped so that ImagePageView gets a single
    // type.
    return [...video, ...(imageList ?? []).map((imageUrl) => new ImageEntity({ imageUrl }))];
  }
}

const positionId = "822516350000";
/** A company of this type has no page of its own. */
const withoutHomePage = 2;

function BrandDetailInfoComponentsView({ entity: brand }: ComponentAnalyzeEntity<BrandDetailInfoEntity>) {
  const page = usePageContext();
  const { famousCompanyId, companyType, authUrl } = brand;
  const openHomePage = () => {
    // The tap handler is set for all brands, so the decision falls here. A company of type 2 opens
    // nothing even if it has an id; one without a type opens its page as long as the id is there.
    if (companyType === withoutHomePage || !famousCompanyId) return;
    void MrvPageRouter.open(page, "COMPANY_FAMOUS_HOME_PAGE", { famousCompanyId });
  };
  return (
    <JobTracker positionId={positionId} onTap={openHomePage} class={css.card}>
      <ImagePageView mediaList={brand.media} class={css.media} />
      <div class={css.brand}>
        <UKCachedNetworkImage url={brand.logoUrl} width={px(48)} height={px(48)} class={css.logo} />
        <div class={css.names}>
          <h3>{brand.title}</h3>
          <p>{brand.subTitle}</p>
        </div>
        <span class={css.active}>{brand.active}</span>
        {famousCompanyId && <CustomIcon glyph={arrowGlyph} size={px(14)} class={css.arrow} />}
      </div>
      <p class={css.description}>{brand.desc}</p>
      {authUrl && <UKCachedNetworkImage url={authUrl} fit="fill" class={css.certificate} />}
    </JobTracker>
  );
}

export const jobFamousBrandInfo: ComponentKind<BrandDetailInfoEntity> = {
  read(widgetInfo) {
    const brand = BrandDetailInfoEntity.fromJson(widgetInfo);
    // Null keeps the whole component off the page, so a brand without a title isn't drawn. A
    // logoUrl or desc that is null doesn't count against it.
    return brand.title && brand.logoUrl !== "" && brand.desc !== "" ? brand : null;
  },
  view: BrandDetailInfoComponentsView,
  // FramedView spreads this over the server's titleInfo. As no title is set here, one from the
  // server still shows.
  frame: () => ({ background: "white", innerSpace: px(8) }),
};

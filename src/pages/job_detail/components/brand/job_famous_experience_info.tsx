/*
 * Reads and draws the component that tells of an experience with a brand: media, title, likes,
 * labels and description. The kind at the end lets read decide whether there is enough to show,
 * and the view then fills in the optional parts only where they have data. A link from the server
 * adds a button that opens it in the static page.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { LabelsBean } from "#jobs/label_records";
import { LabelView } from "#jobs/label_view";
import { list, listOf, record, text, textOrNull } from "#json/record";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { ImageEntity } from "../image_entity";
import { JobTracker } from "../job_tracker";
import { ImagePageView } from "../pictures/image_page_view";
import css from "./job_famous_experience_info.module.css";

export class BrandExperienceDetailInfoEntity extends record({
  title: textOrNull,
  desc: textOrNull,
  /** The server spells its labels so. */
  lables: listOf(text),
  mediaList: list(ImageEntity),
  likeNumberStr: textOrNull,
  moreClickUrl: textOrNull,
}) {}

const positionId = "822516341457";

/**
 * Relies on read for a title, a description and at least one medium. Labels and the link are not
 * checked there, so the view tests them itself and leaves out the row or the button. Unlike the
 * brand's card, this one takes no tap as a whole: only the button leads on.
 */
function BrandExperienceDetailInfoComponentsView({
  entity: experience,
}: ComponentAnalyzeEntity<BrandExperienceDetailInfoEntity>) {
  const page = usePageContext();
  const { mediaList, title, likeNumberStr, lables, desc, moreClickUrl } = experience;
  return (
    <div class={css.card}>
      <ImagePageView mediaList={mediaList ?? []} class={css.media} />
      <h3>{title}</h3>
      <div class={css.likes}>
        <AssetImage name="images/job_detail/like_icon_ orange.png" />
        {likeNumberStr}
      </div>
      {lables && lables.length > 0 && (
        <MaxLineWrap spacing={px(8)} class={css.labels}>
          {lables.map((labelName, index) => (
            <LabelView key={index} label={new LabelsBean({ labelName })} />
          ))}
        </MaxLineWrap>
      )}
      <p class={css.description}>{desc}</p>
      {moreClickUrl && (
        <JobTracker positionId={positionId} class={css.more}>
          <button
            type="button"
            onClick={() => void MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl: moreClickUrl })}
          >
            查看详情
            <CustomIcon glyph={arrowGlyph} size={px(14)} />
          </button>
        </JobTracker>
      )}
    </div>
  );
}

export const jobFamousExperienceInfo: ComponentKind<BrandExperienceDetailInfoEntity> = {
  read(widgetInfo) {
    const experience = BrandExperienceDetailInfoEntity.fromJson(widgetInfo);
    // One entry with either URL is enough: a video with a null imageUrl counts. A missing list
    // gives undefined and an empty one false, and both turn the component down below.
    const hasMedia = experience.mediaList?.some(({ imageUrl, videoUrl }) => imageUrl !== null || videoUrl !== null);
    // Title and description are only compared with null. A missing like count, label list or link
    // doesn't keep the component off the page.
    return hasMedia && experience.title !== null && experience.desc !== null ? experience : null;
  },
  view: BrandExperienceDetailInfoComponentsView,
  // Only the background is set, so the padding stays that of the container's own style, and a
  // title from the server is kept.
  frame: () => ({ background: "white" }),
};

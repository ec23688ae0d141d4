import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import { AddPicture } from "#profile/pictures/add_picture";
import type { MyResumeDetailEntity } from "#profile/records";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./base_info_card.module.css";
import { MissingTags } from "./missing_tags";
import { resumeSheets } from "./resume_sheets";
import { assembleString, baseInfoRate } from "./resume_texts";

interface Props {
  resume: MyResumeDetailEntity;
}

/** The user's pictures, name, sex, age and identity. */
export function BaseInfoCard({ resume }: Props) {
  return (
    <section class={css.card}>
      <PictureRow resume={resume} />
      <NameRow resume={resume} />
    </section>
  );
}

const mostThumbnails = 5;

function PictureRow({ resume }: Props) {
  const page = usePageContext();
  const { headImg } = resume;
  const userImages = resume.userImages ?? [];
  const room = headImg ? mostThumbnails - 1 : mostThumbnails;
  const open = () => void resumeSheets.pictures.open(page);
  return (
    <div class={css.pictures}>
      {headImg && (
        <span class={css.avatar}>
          <UKCachedNetworkImage class={css.picture} url={headImg} eager />
          <small>头像</small>
        </span>
      )}
      {userImages.slice(0, room).map(({ userImageId, imageMin }, index) => (
        <UKCachedNetworkImage key={userImageId ?? index} class={css.picture} url={imageMin} eager />
      ))}
      {userImages.length < room ? (
        <AddPicture class={css.picture} positionId="822316070000" onTap={open} />
      ) : (
        <button type="button" class={css.more} onClick={open}>
          ...更多
        </button>
      )}
    </div>
  );
}

function NameRow({ resume }: Props) {
  const page = usePageContext();
  const open = () => {
    void resumeSheets.baseInformation.open(page, { cloudResumeScene: cloudResumeScenes.promptOnRequest });
  };
  return (
    <TrackedButton event={{ positionId: "822316100000" }} onTap={open} class={css.nameRow}>
      <span class={css.nameLine}>
        <strong class={css.name}>{resume.name || resume.displayName || "Nobbin"}</strong>
        <MissingTags resume={resume} rate={baseInfoRate(resume)} isImportant />
      </span>
      <span class={css.summary}>{assembleString(resume) || "填写基础信息 开始兼职"}</span>
      <CustomIcon class={css.arrow} glyph={arrowGlyph} size={px(14)} />
    </TrackedButton>
  );
}
